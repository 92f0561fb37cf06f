/*
 * Builds a UiQuad for each box, atlas shape or picture, carries it into canvas space through the
 * current placement, and adds it to the QuadList. Begin has to come first, as it sets the
 * placement, shows the whole turn again and decides whether edges snap to pixels. ClipTo and
 * Sector then affect the quads that follow, until the next Begin. A copy of this struct has its
 * own placement and sector but fills the same list, which is how Image.Paint uses it.
 */
namespace Verdane.Engine.UI;

/// <summary>Turns boxes, shapes and pictures in one rectangle's space into quads of its canvas.</summary>
/// <param name="pixelScale">Pixels for each unit, or zero on a world canvas, where nothing snaps to pixels.</param>
/// <param name="endsAtWindow">Whether nothing is seen of what reaches beyond the window.</param>
internal struct Painter(QuadList quads, float pixelScale, Vector2 pixelOrigin, bool endsAtWindow)
{
    /// <summary>
    /// How far, in units, the quad of a cut-out extends beyond its box on every side.
    /// </summary>
    private const float CutOutReach = 4000;

    /// <summary>
    /// Starts at 0 and lasts one turn. QuadList.Add counts a quad as whole only if that length is
    /// at least 1.
    /// </summary>
    private static readonly Vector4 WholeTurn = new(0, 1, 0, 0);

    private Placement placement;
    private bool snaps;

    /// <summary>The part of the following quads that shows; see <see cref="UiQuad.Sector"/>.</summary>
    public Vector4 Sector { get; set; }

    public void Begin(in Placement next)
    {
        (placement, Sector) = (next, WholeTurn);
        // A scaled or turned rectangle does not snap. The test for a positive scale also keeps
        // Snap from dividing by zero.
        snaps = pixelScale > 0 && next.ToCanvas is { M11: 1, M22: 1, M12: 0, M21: 0 };
    }

    /// <summary>The nearest point that lies on a pixel's corner.</summary>
    public readonly Vector2 Snap(Vector2 point)
    {
        if (!snaps)
            return point;

        var pixel = (point + new Vector2(placement.ToCanvas.M41, placement.ToCanvas.M42)) * pixelScale + pixelOrigin;
        // Round takes halves to the even number, so 2.5 would go down and 3.5 up. The small nudge
        // sends both up. At two pixels a unit, with no offset, 1.3 is pixel 2.6 and moves to 1.5,
        // which is pixel 3.
        return point + (Vector2.Round(pixel + new Vector2(0.01f)) - pixel) / pixelScale;
    }

    public readonly void Box(Vector2 min, Vector2 max, in BoxStyle style)
    {
        (min, max) = (Snap(min), Snap(max));
        // Has to happen before the box is added, since BeginOpaque empties the list.
        if (CoversScreen(min, max, style))
            quads.BeginOpaque();

        // Snapping can bring both edges of a thin box together, and then nothing is added.
        if (max.X > min.X && max.Y > min.Y)
            TurnedBox((min + max) / 2, (max - min) / 2, Vector2.UnitX, style);
    }

    /// <summary>
    /// The direction must have length 1, because it is multiplied by the reach to give the sides of
    /// the quad.
    /// </summary>
    public readonly void TurnedBox(Vector2 center, Vector2 half, Vector2 direction, in BoxStyle style)
    {
        // The quad is larger than the box, which leaves room for the blur. Half a size of (10, 5)
        // without softness gives a source from (-11, -6) to (11, 6), measured from the middle.
        var reach = half + new Vector2(style.IsCutOut ? CutOutReach : style.Softness + 1);
        var (across, up) = (direction * reach.X, new Vector2(-direction.Y, direction.X) * reach.Y);
        var border = style.BorderWidth;
        // A border that snaps is a whole number of pixels and at least one: 0.2 units at two
        // pixels a unit becomes 0.5 units.
        border = snaps && border > 0 ? MathF.Max(1, MathF.Round(border * pixelScale)) / pixelScale : border;
        var quad = Quad(UiQuad.Box, center - across - up, across * 2, up * 2, style.Top, style.Bottom);
        quad.Source = new Vector4(-reach, reach.X, reach.Y);
        // The radius is capped at half the shorter side, so a larger one gives fully round ends.
        quad.Form = new Vector4(half, MathF.Min(style.Radius, MathF.Min(half.X, half.Y)), border);
        (quad.Border, quad.Softness, quad.Sector.Z) = (Faded(style.Border), style.Softness, style.IsCutOut ? 1 : 0);
        quads.Add(quad, null);
    }

    /// <summary>Paints a shape of the atlas; <paramref name="swell"/> and <paramref name="softness"/> are in its texels.</summary>
    public readonly void Shape(
        in AtlasEntry entry, Vector2 origin, float size, Color color, float swell = 0, float softness = 0, float slant = 0)
    {
        if (entry.IsBlank)
            return;

        var extent = entry.Extent * size;
        var height = extent.W - extent.Y;
        // The slant shifts each height in proportion to its distance from the origin, so points
        // level with the origin stay put.
        var corner = origin + new Vector2(extent.X + extent.Y * slant, extent.Y);
        var quad = Quad(UiQuad.Shape, corner, new Vector2(extent.Z - extent.X, 0), new Vector2(height * slant, height), color, color);
        (quad.Source, quad.Form.W, quad.Softness) = (entry.Texels, swell, softness);
        quads.Add(quad, null);
    }

    public readonly void Picture(Texture texture, Vector2 min, Vector2 max, Vector4 source, Color color)
    {
        // The texture goes to Add along with the quad, as a different texture there starts a new
        // batch.
        var quad = Quad(UiQuad.Picture, min, new Vector2(max.X - min.X, 0), new Vector2(0, max.Y - min.Y), color, color);
        quad.Source = source;
        quads.Add(quad, texture);
    }

    /// <summary>Hides what following quads draw outside a box.</summary>
    public void ClipTo(Vector2 min, Vector2 max, float radius = 0)
    {
        // The corners are sorted again after the transform, since a mirrored canvas swaps them.
        var (first, second) = (Vector2.Transform(min, placement.ToCanvas), Vector2.Transform(max, placement.ToCanvas));
        (min, max) = (Vector2.Min(first, second), Vector2.Max(first, second));
        placement = placement.ClippedTo(new Vector4(min, max.X, max.Y), radius);
    }

    private readonly bool CoversScreen(Vector2 min, Vector2 max, in BoxStyle style)
    {
        // The origin is taken as the middle of the screen. With 960 pixels to each side, the edges
        // must lie beyond -959.5 and 959.5. Every other condition matters too, because a yes
        // discards all that was painted before.
        var (shift, half) = (new Vector2(placement.ToCanvas.M41, placement.ToCanvas.M42), pixelOrigin - new Vector2(0.5f));
        return endsAtWindow && snaps
            && Vector2.LessThanAll((min + shift) * pixelScale, -half) && Vector2.GreaterThanAll((max + shift) * pixelScale, half)
            && style is { Top.A: >= 1, Bottom.A: >= 1, Radius: 0, Softness: 0, IsCutOut: false }
            && placement.Alpha >= 1 && placement.Clip == Placement.Unclipped && Sector == WholeTurn;
    }

    /// <summary>
    /// Only the origin is moved by the placement; the sides are directions, so they are turned and
    /// scaled but not shifted.
    /// </summary>
    private readonly UiQuad Quad(float kind, Vector2 origin, Vector2 across, Vector2 up, Color top, Color bottom) => new()
    {
        Kind = kind,
        Origin = Vector3.Transform(new Vector3(origin, 0), placement.ToCanvas),
        Across = Vector3.TransformNormal(new Vector3(across, 0), placement.ToCanvas),
        Up = Vector3.TransformNormal(new Vector3(up, 0), placement.ToCanvas),
        Top = Faded(top),
        Bottom = Faded(bottom),
        Clip = placement.Clip,
        ClipRadius = placement.ClipRadius,
        Sector = Sector,
    };

    private readonly Color Faded(Color color) => color with { A = color.A * placement.Alpha };
}
