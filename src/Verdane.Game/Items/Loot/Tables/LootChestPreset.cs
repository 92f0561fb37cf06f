/*
 * Fills a list through repeated calls to Draw, which shares the number of draws left and the
 * remaining candidates with GetItems. Merge then adds each drawn item to the list or to a matching
 * stack.
 */
namespace Verdane.Game.Items;

/// <summary>A number of draws: first one from each guaranteed category, then the rest from categories chosen by weight.</summary>
public sealed class LootChestPreset
{
    internal MinMax<int> itemsAmount;
    internal List<LootCategoryInfo> CategoriesInfo = [];

    public List<NetworkItemData> GetItems()
    {
        var items = new List<NetworkItemData>();
        var drawsLeft = Rng.Range(itemsAmount.Min, itemsAmount.Max + 1);
        var candidates = CategoriesInfo.FindAll(category => category.Weight >= 1);

        foreach (var category in CategoriesInfo.Where(category => category.IsGuaranteed))
        {
            // The draw comes before the check, so a roll of 0 still draws once from the first
            // guaranteed category.
            Draw(category);
            if (drawsLeft <= 0)
                break;
        }

        // The weights are rebuilt for each draw because Draw may have shortened candidates.
        while (drawsLeft > 0 && candidates.Count > 0)
            Draw(candidates[new WeightedRandom(candidates.ConvertAll(category => category.Weight)).GetRandom()]);
        return items;

        void Draw(LootCategoryInfo category)
        {
            // A draw is spent even when the pool yields nothing, so the weighted loop still ends.
            drawsLeft--;
            if (category.PreventDuplicates)
                candidates.Remove(category);
            if (category.ItemsPool.GetRandomItem() is var (item, isStackable))
                Merge(items, item, isStackable);
        }
    }

    private static void Merge(List<NetworkItemData> items, NetworkItemData drawn, bool isStackable)
    {
        // Only the same id and rarity stack: 3 and then 2 of one kind become a single entry of 5.
        var stack = isStackable ? items.FindIndex(item => item.Id == drawn.Id && item.Rarity == drawn.Rarity) : -1;
        if (stack < 0)
            items.Add(drawn);
        else
            items[stack] = drawn with { Amount = items[stack].Amount + drawn.Amount };
    }
}
