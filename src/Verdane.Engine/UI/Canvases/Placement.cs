namespace Verdane.Engine.UI;

/// <summary>What a rectangle inherits from those above it.</summary>
/// <param name="Clip">Left, bottom, right and top of what masks let through, in the canvas's space.</param>
internal readonly record struct Placement(Matrix4x4 ToCanvas, float Alpha, Vector4 Clip, float ClipRadius, bool BlocksPointer)
{
    public static readonly Vector4 Unclipped = new(-1e6f, -1e6f, 1e6f, 1e6f);

    public static Placement Root => new(Matrix4x4.Identity, 1, Unclipped, 0, true);

    public bool Shows(Vector2 point) => point.X >= Clip.X && point.Y >= Clip.Y && point.X <= Clip.Z && point.Y <= Clip.W;

    /// <summary>Left, bottom, right and top of the box around a rectangle placed like this.</summary>
    public Vector4 BoundsOf(UiNode node)
    {
        var size = node.KnownSize;
        var center = Vector2.Transform(node.KnownCorner + size / 2, ToCanvas);
        var across = Vector2.Abs(new Vector2(ToCanvas.M11, ToCanvas.M12));
        var half = (across * size.X + Vector2.Abs(new Vector2(ToCanvas.M21, ToCanvas.M22)) * size.Y) / 2;
        return new Vector4(center - half, center.X + half.X, center.Y + half.Y);
    }

    public Placement ClippedTo(Vector4 box, float radius) => this with
    {
        Clip = new Vector4(MathF.Max(box.X, Clip.X), MathF.Max(box.Y, Clip.Y), MathF.Min(box.Z, Clip.Z), MathF.Min(box.W, Clip.W)),
        ClipRadius = radius,
    };
}
