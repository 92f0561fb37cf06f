/*
 * Looks the rarity's colour up in the wired palette and applies it to the image.
 */
namespace Verdane.Game.Combat;

/// <summary>Tints an image by rarity.</summary>
public sealed class RarityColorChanger : Component
{
    [Wired] internal ColorPalette colorPalette;
    [Wired] internal Image rarityImage;

    public void SetRarity(RarityType newRarity) => rarityImage.Color = colorPalette.GetRarityColor(newRarity);
}
