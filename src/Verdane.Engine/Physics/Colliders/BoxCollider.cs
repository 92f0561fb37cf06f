/*
 * Builds a convex box from a size that accepts only finite values.
 */
namespace Verdane.Engine.Physics;

/// <summary>A box that turns with its object.</summary>
public sealed class BoxCollider : PrimitiveCollider
{
    public Vector3 Size { get; set => Resize(ref field, value); } = Vector3.One;

    /// <summary>
    /// Passes half extents: size 2 at scale 3 gives 3.
    /// </summary>
    private protected override Convex BuildSolid(Vector3 center, Quaternion rotation, Vector3 scale) =>
        Convex.Box(center, Size * scale / 2, rotation);
}
