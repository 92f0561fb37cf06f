/*
 * Turns the children's preferred lengths into actual ones, then places them one after another
 * along Axis. Widths are settled before heights, since a child's preferred height depends on the
 * width it gets. FindWidths does this for measuring and arranging alike, so a height measured for
 * some width holds when the stack is given that width. Resolve shares out the room along the
 * stack, but fits each child separately across it.
 */
namespace Verdane.Engine.UI;

/// <summary>A row or a column. Growing children share the spare room; when there is too little, the largest give way first.</summary>
public class StackLayout : Layout
{
    public Axis Axis { get; set => Reshape(ref field, value); }

    public float Gap { get; set => Reshape(ref field, value); }

    /// <summary>Where the children gather along the stack when none of them grows.</summary>
    public Align Along { get; set => Reshape(ref field, value); }

    /// <summary>Where the children sit across the stack.</summary>
    public Align Across { get; set => Reshape(ref field, value); } = Align.Fill;

    protected override float ContentWidth(List<UiRect> children)
    {
        var (widest, total, shares, largestShare) = (0f, Gaps(children), 0f, 0f);
        foreach (var child in children)
        {
            var (width, grow) = (child.PreferredWidth, LengthClaim.GrowthOf(child.Sizing, Axis.Horizontal));
            widest = MathF.Max(widest, width);
            total += grow > 0 ? 0 : width;
            shares += width > 0 ? grow : 0;
            largestShare = grow > 0 ? MathF.Max(largestShare, width / grow) : largestShare;
        }

        // A row asks for enough that each growing child gets at least its preferred width once the
        // room is split by weight. Widths of 30 and 40 with Grow 1 and 2 need 30 and 20 per share,
        // so the larger counts for all three shares: 90, split into 30 and 60.
        return Axis == Axis.Vertical ? widest : total + shares * largestShare;
    }

    protected override float ContentHeight(List<UiRect> children, float width)
    {
        Span<float> widths = stackalloc float[children.Count];
        FindWidths(children, width, widths);
        var (tallest, total) = (0f, Gaps(children));
        for (var i = 0; i < children.Count; i++)
        {
            var height = children[i].PreferredHeight(widths[i]);
            (tallest, total) = (MathF.Max(tallest, height), total + height);
        }

        return Axis == Axis.Vertical ? total : tallest;
    }

    protected override void Arrange(List<UiRect> children)
    {
        var room = Room;
        Span<float> widths = stackalloc float[children.Count];
        Span<float> heights = stackalloc float[children.Count];
        FindWidths(children, room.X, widths);
        for (var i = 0; i < children.Count; i++)
            heights[i] = children[i].PreferredHeight(widths[i]);

        // Needs the final widths, as the heights passed in were measured for them.
        Resolve(children, Axis.Vertical, room.Y, heights);
        var isRow = Axis == Axis.Horizontal;
        var spare = room[(int)Axis] - Gaps(children);
        foreach (var length in isRow ? widths : heights)
            spare -= length;

        // Fill spreads the spare room over the gaps: three children of 20 in a room of 100 with a
        // Gap of 5 leave 30, so each gap becomes 20. Negative spare room never narrows a gap below
        // Gap.
        var gap = Gap + (Along == Align.Fill && children.Count > 1 ? MathF.Max(0, spare) / (children.Count - 1) : 0);
        var along = Along.Lead(spare);
        for (var i = 0; i < children.Count; i++)
        {
            var size = new Vector2(widths[i], heights[i]);
            var align = children[i].Sizing.Align ?? Across;
            var topLeft = isRow ? new Vector2(along, align.Lead(room.Y - size.Y)) : new Vector2(align.Lead(room.X - size.X), along);
            Put(children[i], topLeft, size);
            along += size[(int)Axis] + gap;
        }
    }

    private float Gaps(List<UiRect> children) => Gap * Math.Max(0, children.Count - 1);

    private void FindWidths(List<UiRect> children, float room, Span<float> widths)
    {
        for (var i = 0; i < children.Count; i++)
            widths[i] = children[i].PreferredWidth;

        Resolve(children, Axis.Horizontal, room, widths);
    }

    /// <summary>Turns preferred lengths into actual ones.</summary>
    private void Resolve(List<UiRect> children, Axis axis, float room, Span<float> lengths)
    {
        if (axis == Axis)
        {
            // Gaps keep their full size in a crowded stack; only the children give way.
            LengthClaim.Share(children, axis, MathF.Max(0, room - Gaps(children)), lengths);
            return;
        }

        for (var i = 0; i < children.Count; i++)
        {
            var sizing = children[i].Sizing;
            var fills = (sizing.Align ?? Across) == Align.Fill && sizing.Fixed(axis) is null
                && !(sizing.KeepsWidth && axis == Axis.Horizontal);
            // The room has the last word, cutting down even a fixed size or a Min that exceeds it.
            lengths[i] = MathF.Min(room, fills ? sizing.Limit(axis, room) : lengths[i]);
        }
    }
}
