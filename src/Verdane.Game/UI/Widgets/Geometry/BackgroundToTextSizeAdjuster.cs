/*
 * Sets the background, and the parent if there is one, to the text's own width plus
 * minBackgroundWidth, which thus acts as a margin.
 */
namespace Verdane.Game.UI;

/// <summary>Fits a background to its text, up to a greatest width.</summary>
public sealed class BackgroundToTextSizeAdjuster : Component
{
    internal Vector2 anchorCenter = new(0.5f);
    [Wired] internal UiRect backgroundRect;
    [Wired] internal Label text;
    internal UiRect? parent;
    internal float minBackgroundWidth;
    internal float maxBackgroundWidth;
    internal float textWidthAfterMax;

    public void AdjustBackgroundWidthToText()
    {
        CenterEverything();
        text.AdjustWidth();
        var width = minBackgroundWidth + text.Rect.Width;
        // With a minimum of 40 and a maximum of 300, a text of 200 gives 240, while one of 280
        // would give 320 and is held to 300.
        if (width > maxBackgroundWidth)
        {
            text.Rect.Width = maxBackgroundWidth + textWidthAfterMax;
            width = maxBackgroundWidth;
        }

        backgroundRect.Width = width;
        parent?.Width = width;
    }

    public void CenterEverything() =>
        text.Rect.AnchorMin = text.Rect.AnchorMax = backgroundRect.AnchorMin = backgroundRect.AnchorMax = anchorCenter;
}
