/*
 * Measures as large as the largest child in each direction and places each child on its own within
 * the same room. WidthOf settles the width first, in measuring and arranging alike, because a
 * child's preferred height depends on it.
 */
namespace Verdane.Engine.UI;

/// <summary>Lays its children over one another. Each fills the room, unless it has a size or an alignment of its own.</summary>
public class LayerLayout : Layout
{
    protected override float ContentWidth(List<UiRect> children)
    {
        float widest = 0;
        foreach (var child in children)
            widest = MathF.Max(widest, child.PreferredWidth);

        return widest;
    }

    protected override float ContentHeight(List<UiRect> children, float width)
    {
        float tallest = 0;
        foreach (var child in children)
            tallest = MathF.Max(tallest, child.PreferredHeight(WidthOf(child, width)));

        return tallest;
    }

    protected override void Arrange(List<UiRect> children)
    {
        var room = Room;
        foreach (var child in children)
        {
            var width = WidthOf(child, room.X);
            var height = Fills(child, Axis.Vertical) ? child.Sizing.Limit(Axis.Vertical, room.Y) : child.PreferredHeight(width);
            var size = new Vector2(width, MathF.Min(height, room.Y));
            // With a Max of 60 in a room 100 wide, a child with no alignment gets a left of 20,
            // while one with Fill gets 0.
            var align = child.Sizing.Align ?? Align.Center;
            Put(child, new Vector2(align.Lead(room.X - size.X), align.Lead(room.Y - size.Y)), size);
        }
    }

    /// <summary>
    /// Decided for each axis, so a fixed width stops a child from filling sideways but leaves it
    /// free to fill the height.
    /// </summary>
    private static bool Fills(UiRect child, Axis axis) => child.Sizing.Align is null or Align.Fill && child.Sizing.Fixed(axis) is null;

    private static float WidthOf(UiRect child, float room) =>
        MathF.Min(room, Fills(child, Axis.Horizontal) ? child.Sizing.Limit(Axis.Horizontal, room) : child.PreferredWidth);
}
