/*
 * Shapes and colours one line of the tree. AssignLineColors must run before SetLineRendererColor,
 * which otherwise paints with unset colours; the cell that owns the line calls them in that order.
 */
namespace Verdane.Game.UI;

/// <summary>A line of a skill tree, from this object through some others.</summary>
public sealed class LineRendererCreator : Component
{
    internal List<Transform> lineEndPositions = [];
    internal LineRendererUI? lineRenderer;
    internal Image? lineRendererDot;
    [Wired] internal ColorPalette colorPalette;

    private Color activeColor;
    private Color possibleToActiveColor;
    private Color impossibleToActiveColor;

    public void InitializeLines()
    {
        // The line starts at this object's own origin, and each end is converted from world to
        // local space. With no ends, the renderer keeps its points.
        if (lineEndPositions.Count > 0)
            lineRenderer?.SetPositions([Vector2.Zero, .. lineEndPositions.Select(end => Transform.ToLocalPoint(end.Position).XY)]);
    }

    public void AssignLineColors() =>
        (activeColor, possibleToActiveColor, impossibleToActiveColor) = (colorPalette.White, colorPalette.GrayLighter, colorPalette.Gray);

    public void SetLineRendererColor(bool isActive, bool isUnlockable)
    {
        // Active wins over unlockable when both are true.
        var color = isActive ? activeColor : isUnlockable ? possibleToActiveColor : impossibleToActiveColor;
        lineRenderer?.SetColor(color);
        lineRendererDot?.Color = color;
    }
}
