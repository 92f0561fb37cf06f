namespace Verdane.Engine.Physics;

/// <summary>A box, sphere or capsule. Its dimensions are in the object's space and grow with its scale.</summary>
public abstract class PrimitiveCollider : Collider
{
    private readonly PlacedConvex shape = new();

    private protected PrimitiveCollider()
    {
    }

    public Vector3 Center { get; set => Resize(ref field, value); }

    private protected sealed override PlacedShape BuildShape() =>
        shape.Become(BuildSolid(Transform.ToWorldPoint(Center), Transform.Rotation, Vector3.Abs(Transform.WorldScale)));

    private protected abstract Convex BuildSolid(Vector3 center, Quaternion rotation, Vector3 scale);
}
