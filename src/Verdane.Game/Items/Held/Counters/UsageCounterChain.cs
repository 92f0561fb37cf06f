namespace Verdane.Game.Items;

/// <summary>
/// Several stocks counted as one and spent in order, as a gun spends the rounds that were found before those bought for it.
/// </summary>
public sealed class UsageCounterChain(params IUsageCounter[] counters) : IUsageCounter
{
    public int GetItemUsageCount(ItemSaveData record)
    {
        var count = 0;
        foreach (var counter in counters)
            count += counter.GetItemUsageCount(record);
        return count;
    }

    public void DecreaseItemUsage(ItemSaveData record) =>
        Array.Find(counters, counter => counter.GetItemUsageCount(record) > 0)?.DecreaseItemUsage(record);
}
