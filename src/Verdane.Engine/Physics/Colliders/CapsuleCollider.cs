namespace Verdane.Engine.Physics;

/// <summary>A cylinder with round ends.</summary>
public sealed class CapsuleCollider : PrimitiveCollider
{
    public float Radius { get; set => Resize(ref field, value); } = 0.5f;

    /// <summary>From tip to tip. At twice the radius or less, the capsule is a sphere.</summary>
    public float Height { get; set => Resize(ref field, value); } = 2;

    /// <summary>The direction of its length in the object's space.</summary>
    public Vector3 Axis { get; set => Resize(ref field, value.Normalized); } = Vector3.UnitY;

    private protected override Convex BuildSolid(Vector3 center, Quaternion rotation, Vector3 scale)
    {
        var across = scale * Vector3.SquareRoot(Vector3.Abs(Vector3.One - Axis * Axis));
        var radius = Radius * MathF.Max(across.X, MathF.Max(across.Y, across.Z));
        var halfLength = MathF.Max(0, Height * (Axis * scale).Length() / 2 - radius);
        return Convex.Capsule(center, rotation * Axis * halfLength, radius);
    }
}
