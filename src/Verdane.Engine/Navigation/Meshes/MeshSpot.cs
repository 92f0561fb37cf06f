namespace Verdane.Engine.Navigation;

/// <summary>A point on the mesh together with its patch, which tells floors apart.</summary>
internal readonly record struct MeshSpot(int Patch, Vector3 Position)
{
    public Vector2 InPlan => Position.XZ;
}
