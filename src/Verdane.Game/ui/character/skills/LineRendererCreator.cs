/*
 * Draws a line from this object through the given ends, and colours it and its dot by a skill's
 * state.
 */
namespace Verdane.Game.UI;

/// <summary>A line of a skill tree, from this object through some others.</summary>
public sealed class LineRendererCreator : Component
{
    internal List<Transform> lineEndPositions = [];
    internal LineRendererUI? lineRenderer;
    internal Image? lineRendererDot;
    [Wired] internal ColorPalette colorPalette;

    public void InitializeLines()
    {
        // The ends are converted to local space, where this object itself is at zero. Without ends
        // the line keeps its positions.
        if (lineEndPositions.Count > 0)
            lineRenderer?.SetPositions([Vector2.Zero, .. lineEndPositions.Select(end => Transform.ToLocalPoint(end.Position).XY)]);
    }

    public void SetLineRendererColor(bool isActive, bool isUnlockable)
    {
        // Active is tested first, so a skill that is both active and unlockable gets White.
        var color = isActive ? colorPalette.White : isUnlockable ? colorPalette.GrayLighter : colorPalette.Gray;
        lineRenderer?.SetColor(color);
        lineRendererDot?.Color = color;
    }
}
