/*
 * Paints each step between neighbouring points as a turned box; fewer than two points paint
 * nothing.
 */
namespace Verdane.Engine.UI;

/// <summary>A line with round ends through points in its rectangle's own space.</summary>
public sealed class UiLine : UiVisual
{
    private readonly List<Vector2> points = [];

    public float Width { get; set => Restyle(ref field, value); } = 2;

    public void SetPoints(params ReadOnlySpan<Vector2> newPoints)
    {
        points.Clear();
        points.AddRange(newPoints);
        // The list changes in place, without Restyle, so the repaint is requested here.
        Rect.Node.Repaint();
    }

    internal override void Paint(ref Painter painter)
    {
        var style = new BoxStyle(Color * Tint, Color * Tint, Width);
        for (var i = 1; i < points.Count; i++)
        {
            var step = points[i] - points[i - 1];
            // The box reaches half a Width past both points, so neighbours overlap at the joint. A
            // step of 10 with Width 2 gives half sizes of 6 and 1.
            painter.TurnedBox(points[i] - step / 2, new Vector2(step.Length() + Width, Width) / 2, step.Normalized, style);
        }
    }
}
