/*
 * Picks an entry by weight and rolls its amount; the weights are read at the first draw only, so
 * later changes to ItemsData do not affect them.
 */
namespace Verdane.Game.Items;

/// <summary>Items that are drawn by weight.</summary>
public sealed class LootItemsPool : DataAsset
{
    internal List<PoolItemData> ItemsData = [];

    private WeightedRandom? itemsRandom;

    /// <summary>Null when no entry has any weight.</summary>
    public (NetworkItemData Item, bool IsStackable)? GetRandomItem()
    {
        itemsRandom ??= new WeightedRandom(ItemsData.ConvertAll(entry => entry.Weight));
        if (ItemsData.ElementAtOrDefault(itemsRandom.GetRandom()) is not { } drawn)
            return null;
        // A range of 1 to 3 with a multiplier of 10 gives 10, 20 or 30.
        var amount = Rng.Range(drawn.AmountRange.Min, drawn.AmountRange.Max + 1) * drawn.AmountMultiplier;
        return (new NetworkItemData(drawn.Item.Id, amount, drawn.Rarity), drawn.Item.Stackable);
    }
}
