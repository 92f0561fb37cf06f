namespace Verdane.Engine.UI;

/// <summary>What a rectangle inherits from those above it.</summary>
/// <param name="Clip">Left, bottom, right and top of what masks let through, in the canvas's space.</param>
internal readonly record struct Placement(Matrix4x4 ToCanvas, float Alpha, Vector4 Clip, float ClipRadius, bool BlocksPointer)
{
    public static readonly Vector4 Unclipped = new(-1e6f, -1e6f, 1e6f, 1e6f);

    public static Placement Root => new(Matrix4x4.Identity, 1, Unclipped, 0, true);

    public bool Shows(Vector2 point) => point.X >= Clip.X && point.Y >= Clip.Y && point.X <= Clip.Z && point.Y <= Clip.W;

    /// <summary>The box around a box that is placed like this. Boxes are left, bottom, right and top.</summary>
    public Vector4 BoundsOf(Vector4 box) => Transformed(box, ToCanvas);

    /// <summary>Whether the masks let nothing through of a box, nor of the shadow or outline that may hang over it.</summary>
    public bool Hides(Vector4 box)
    {
        const float Overhang = 32;
        box = BoundsOf(box);
        return box.X > Clip.Z + Overhang || box.Z < Clip.X - Overhang || box.Y > Clip.W + Overhang || box.W < Clip.Y - Overhang;
    }

    public static Vector4 Transformed(Vector4 box, in Matrix4x4 matrix)
    {
        var size = new Vector2(box.Z - box.X, box.W - box.Y);
        var center = Vector2.Transform(box.AsVector2() + size / 2, matrix);
        var half = (Vector2.Abs(matrix.X.AsVector2()) * size.X + Vector2.Abs(matrix.Y.AsVector2()) * size.Y) / 2;
        return new Vector4(center - half, center.X + half.X, center.Y + half.Y);
    }

    public Placement ClippedTo(Vector4 box, float radius) => this with
    {
        Clip = new Vector4(MathF.Max(box.X, Clip.X), MathF.Max(box.Y, Clip.Y), MathF.Min(box.Z, Clip.Z), MathF.Min(box.W, Clip.W)),
        ClipRadius = radius,
    };
}
