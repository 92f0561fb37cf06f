namespace Verdane.Engine.UI;

/// <summary>Fills rows from the left and wraps: in equal columns, in cells of one size, or with each child at its own width.</summary>
public class GridLayout : Layout
{
    /// <summary>How many equal columns share the width; zero for as many children as fit.</summary>
    public int Columns { get; set => Reshape(ref field, value); }

    public Vector2? CellSize { get; set => Reshape(ref field, value); }

    public Vector2 Gap { get; set => Reshape(ref field, value); }

    /// <summary>Where a row that is not full sits.</summary>
    public Align Along { get; set => Reshape(ref field, value); }

    protected override float ContentWidth(List<UiRect> children)
    {
        var (widest, total) = (0f, 0f);
        foreach (var child in children)
        {
            var width = CellSize?.X ?? child.PreferredWidth;
            (widest, total) = (MathF.Max(widest, width), total + width + Gap.X);
        }

        return MathF.Max(0, (Columns > 0 ? Columns * (widest + Gap.X) : total) - Gap.X);
    }

    protected override float ContentHeight(List<UiRect> children, float width) => Flow(children, width, places: false);

    protected override void Arrange(List<UiRect> children) => Flow(children, Room.X, places: true);

    private float Flow(List<UiRect> children, float room, bool places)
    {
        float top = 0;
        for (int first = 0, end; first < children.Count; first = end)
        {
            var row = new Vector2(-Gap.X, 0);
            for (end = first; end < children.Count; end++)
            {
                var width = WidthOf(children[end], room);
                if (end > first && row.X + Gap.X + width > room + 0.01f)
                    break;

                row = new Vector2(row.X + Gap.X + width, MathF.Max(row.Y, CellSize?.Y ?? children[end].PreferredHeight(width)));
            }

            var left = Along.Lead(room - row.X);
            for (var i = first; places && i < end; i++)
            {
                Put(children[i], new Vector2(left, top), new Vector2(WidthOf(children[i], room), row.Y));
                left += children[i].Width + Gap.X;
            }

            top += row.Y + Gap.Y;
        }

        return MathF.Max(0, top - Gap.Y);
    }

    private float WidthOf(UiRect child, float room) =>
        Columns > 0 ? MathF.Max(0, (room + Gap.X) / Columns - Gap.X) : MathF.Min(room, CellSize?.X ?? child.PreferredWidth);
}
