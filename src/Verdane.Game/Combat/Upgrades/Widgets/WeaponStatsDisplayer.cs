/*
 * Fills the damage, rank and level views from one save and its item, which have to belong
 * together.
 */
namespace Verdane.Game.Combat;

/// <summary>An owned weapon's figures, rank and level.</summary>
public sealed class WeaponStatsDisplayer : Component
{
    [Wired] internal StatsView damagePerSecond;
    [Wired] internal SceneObject upgradeProgressionView;
    internal bool shouldDisplayUpgradeProgression = true;
    [Wired] internal RankIconController rank;
    [Wired] internal LocalizedLabelFormatted level;

    public void DisplayStats((ItemSaveData Save, Item Item) selectedItem)
    {
        var (save, item) = selectedItem;
        damagePerSecond.DisplayStats(item.WeaponData, save.Rank, save.Lvl, save.Rarity);
        upgradeProgressionView.SetActive(shouldDisplayUpgradeProgression);
        // The limit comes from the pattern for the save's rarity, so the same weapon may show a
        // different number of icons at another rarity.
        rank.SetRank(save.Rank, item.PatternFor(save.Rarity).MaxRank);
        level.SetInTextValues(save.Lvl);
    }
}
