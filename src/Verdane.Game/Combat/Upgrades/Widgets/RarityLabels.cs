/*
 * Fetches the rarity's shared data, from which the font controller gets its material and the label
 * its text.
 */
namespace Verdane.Game.Combat;

/// <summary>Writes a rarity's name in its colour.</summary>
public static class RarityLabels
{
    public static void ShowRarity(this Label label, RarityType rarity, FontController font)
    {
        var data = UIPredefinedDataController.Instance.GetRarityData(rarity);
        font.MaterialId = data.fontMaterialId;
        label.Text = data.Name;
    }
}
