/*
 * Writes the titles and values of an item's stats into a fixed set of entries. The overloads for a
 * saved item lead to the one taking rank, level and rarity, which formats the numbers, fills the
 * entries and hides the spare ones.
 */
namespace Verdane.Game.UI;

/// <summary>A list of an item's stats.</summary>
public sealed class StatsView : Component
{
    internal List<StatEntry> statEntries = [];

    /// <summary>
    /// At most one decimal, and none if it is zero: 12.34 gives 12.3 and 12 gives 12.
    /// </summary>
    public static string CreateStringToDisplayFromFloat(float value) => string.Create(LocalizationController.Numbers, $"{value:0.#}");

    public void DisplayStats(IItemStatDisplayable weapon, int rank, int lvl, RarityType rarity)
    {
        var stats = weapon.GetStatTitlesAndValues(rank, lvl, rarity);
        DisplayStats(stats.Select(stat => (stat.Title, CreateStringToDisplayFromFloat(stat.Value))));
        // With 6 entries and 4 stats, the last two are hidden; entries hidden earlier come back
        // when an item has more stats.
        foreach (var (index, entry) in statEntries.Index())
            entry.SetActive(index < stats.Count);
    }

    public void DisplayStats(ItemSaveData itemSaveData, Item item) =>
        DisplayStats(item.WeaponData, itemSaveData.Rank, itemSaveData.Lvl, itemSaveData.Rarity);

    /// <summary>Fills the entries without showing or hiding any.</summary>
    public void DisplayStats(IEnumerable<(string TitleKey, string Value)> statsList)
    {
        // Pairing stops at the shorter side: stats beyond the last entry are dropped, and spare
        // entries keep their old text.
        foreach (var (entry, stat) in statEntries.Zip(statsList))
            entry.SetStat(stat.TitleKey, stat.Value);
    }

    /// <summary>
    /// Previews the item one rank higher at level 0, whatever level it has now.
    /// </summary>
    public void DisplayNextRankStats(ItemSaveData itemSaveData, Item item) =>
        DisplayStats(item.WeaponData, itemSaveData.Rank + 1, 0, itemSaveData.Rarity);

    /// <summary>A row: the parent of its title.</summary>
    public sealed record StatEntry(Label StatTitle, Label StatValue)
    {
        public void SetStat(string titleLocalizationKey, string value)
        {
            StatTitle.ShowKey(titleLocalizationKey);
            StatValue.Text = value;
        }

        public void SetActive(bool active) => StatTitle.Object.Parent!.SetActive(active);
    }
}
