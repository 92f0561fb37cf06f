namespace Verdane.Game.Items;

/// <summary>For items that never run out.</summary>
public sealed class UsageCounterInfinite : IUsageCounter
{
    public int GetItemUsageCount(ItemSaveData record) => int.MaxValue;

    public void DecreaseItemUsage(ItemSaveData record)
    {
    }
}
