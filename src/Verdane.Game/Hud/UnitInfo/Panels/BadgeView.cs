/*
 * Applies one colour to the outline and, where there is one, the additional indicator, and sets
 * the font material of the level text with it.
 */
namespace Verdane.Game.Hud;

/// <summary>The ring around an enemy's level.</summary>
public sealed class BadgeView : Component
{
    [Wired] internal Image outline;
    [Wired] internal FontController levelTextFontController;
    internal Image? additionalIndicator;

    public void SetOuterColor(Color outlineColor, FontMaterialId levelFontMaterialId)
    {
        outline.Color = outlineColor;
        additionalIndicator?.Color = outlineColor;
        levelTextFontController.MaterialId = levelFontMaterialId;
    }
}
