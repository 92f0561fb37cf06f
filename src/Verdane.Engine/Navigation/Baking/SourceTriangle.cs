namespace Verdane.Engine.Navigation;

/// <summary>A world-space triangle to bake. Those of one convex solid share a number above zero.</summary>
internal readonly record struct SourceTriangle(Vector3 A, Vector3 B, Vector3 C, int Solid)
{
    public Vector3 Min => Vector3.Min(A, Vector3.Min(B, C));

    public Vector3 Max => Vector3.Max(A, Vector3.Max(B, C));
}
