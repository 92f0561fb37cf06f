namespace Verdane.Game.UI;

/// <summary>A line through points of its own rectangle, such as a link of a skill tree.</summary>
public sealed class LineRendererUI : Component
{
    internal float width = 3;

    private UiLine Line => field ??= Object.GetOrAdd<UiLine>();

    public void SetPositions(IEnumerable<Vector2> positions)
    {
        Line.Width = width;
        Line.SetPoints([.. positions]);
    }

    public void SetColor(Color color) => Line.Color = color;

    public void ResetLine() => Line.SetPoints();
}
