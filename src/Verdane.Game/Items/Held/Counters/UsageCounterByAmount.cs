namespace Verdane.Game.Items;

/// <summary>Each use takes one of the item itself from the backpack.</summary>
public sealed class UsageCounterByAmount : IUsageCounter
{
    public int GetItemUsageCount(ItemSaveData record) => BackpackController.Current?.GetAmountOfItem(record.Id) ?? 0;

    public void DecreaseItemUsage(ItemSaveData record) => BackpackController.Current?.RemoveItem(record, 1);
}
