/*
 * Writes the figures it is given into one card and works out none, so both cards of the window can
 * share it.
 */
namespace Verdane.Game.Combat;

/// <summary>A card of the rank-up window: the weapon before or after.</summary>
public sealed class WeaponUpgradeDisplay : Component
{
    [Wired] internal Label itemName;
    [Wired] internal Image modelRender;
    [Wired] internal RankIconController rankIconController;
    [Wired] internal Label rankLevel;
    [Wired] internal Label levelValue;
    [Wired] internal Label dpsValue;

    public Texture? ModelTexture
    {
        get => modelRender.Texture;
        set => modelRender.Texture = value;
    }

    public void SetValues(int rank, int maxRank, int lvl, float dps)
    {
        rankIconController.SetRank(rank, maxRank);
        rankLevel.Text = $"{rank}";
        levelValue.Text = $"{lvl}";
        // 7.126 is shown as 7.13 and 12.5 stays 12.5, with the separators of the game's own number
        // format.
        dpsValue.Text = string.Create(LocalizationController.Numbers, $"{MathF.Round(dps, 2)}");
    }
}
