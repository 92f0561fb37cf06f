namespace Verdane.Game.Items;

/// <summary>Each use takes one of another item from the backpack, as a bow takes arrows.</summary>
public sealed class UsageCounterByOtherItem(Item itemToUse) : IUsageCounter
{
    public int GetItemUsageCount(ItemSaveData record) => BackpackController.Current?.GetAmountOfItem(itemToUse.Id) ?? 0;

    public void DecreaseItemUsage(ItemSaveData record) => BackpackController.Current?.RemoveItem(itemToUse, 1);
}
