namespace Verdane.Engine.Physics;

/// <summary>A sphere. Under an uneven scale it takes the largest.</summary>
public sealed class SphereCollider : PrimitiveCollider
{
    public float Radius { get; set => Resize(ref field, value); } = 0.5f;

    private protected override Convex BuildSolid(Vector3 center, Quaternion rotation, Vector3 scale) =>
        Convex.Sphere(center, Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
}
