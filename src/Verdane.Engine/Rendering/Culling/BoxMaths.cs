/*
 * Computes axis-aligned boxes that enclose a transformed box or two boxes together.
 */
namespace Verdane.Engine.Rendering;

/// <summary>The box arithmetic that culling needs.</summary>
internal static class BoxMaths
{
    public static Bounds Transformed(in Bounds box, in Matrix4x4 matrix)
    {
        var size = box.Size;
        // Absolute values stop the axes' shares from cancelling: a unit cube turned 45 degrees
        // about Y becomes about 1.41 wide.
        var turned = Vector4.Abs(matrix.X) * size.X + Vector4.Abs(matrix.Y) * size.Y + Vector4.Abs(matrix.Z) * size.Z;
        return new Bounds(Vector3.Transform(box.Center, matrix), turned.AsVector3());
    }

    public static Bounds Union(in Bounds a, in Bounds b) => Bounds.FromMinMax(Vector3.Min(a.Min, b.Min), Vector3.Max(a.Max, b.Max));
}
