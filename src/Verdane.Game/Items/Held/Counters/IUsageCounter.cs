namespace Verdane.Game.Items;

/// <summary>How a held item counts and spends its uses or its ammunition.</summary>
public interface IUsageCounter
{
    int GetItemUsageCount(ItemSaveData record);

    void DecreaseItemUsage(ItemSaveData record);
}
