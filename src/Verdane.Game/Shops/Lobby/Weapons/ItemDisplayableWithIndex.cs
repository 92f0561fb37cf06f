namespace Verdane.Game.Shops;

/// <summary>An entry of the weapon shop's lists, with its place in the catalogue.</summary>
internal readonly record struct ItemDisplayableWithIndex(IListItemDisplayable Item, int Index)
{
    /// <summary>The larger index first, and the rarer first among equals.</summary>
    public static List<IListItemDisplayable> Sort(IEnumerable<ItemDisplayableWithIndex> entries) =>
        [.. entries.OrderByDescending(entry => entry.Index).ThenByDescending(entry => entry.Item.Rarity).Select(entry => entry.Item)];
}
