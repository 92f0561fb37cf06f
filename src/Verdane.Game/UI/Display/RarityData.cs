/*
 * Ties a rarity to a text key and a font material, and looks the name up on each read.
 */
namespace Verdane.Game.UI;

/// <summary>The name and text style of a rarity.</summary>
public readonly struct RarityData(RarityType type, string localizationKey, FontMaterialId fontMaterialId)
{
    public readonly RarityType type = type;
    public readonly string localizationKey = localizationKey;
    public readonly FontMaterialId fontMaterialId = fontMaterialId;

    public string Name => LocalizationController.Text(localizationKey);
}
