namespace Verdane.Game.Items;

/// <summary>Spends the uses that the character's save keeps for the item and its rarity.</summary>
public sealed class UsageCounterByAmmo : IUsageCounter
{
    public int GetItemUsageCount(ItemSaveData record) => PlayerSaveController.HasPlayerCharacterLoaded
        ? PlayerSaveController.CurrentPlayerSave.GetUseQuantityOfUsableItem(record.Id, record.Rarity)
        : 0;

    public void DecreaseItemUsage(ItemSaveData record)
    {
        if (PlayerSaveController.HasPlayerCharacterLoaded)
            PlayerSaveController.CurrentPlayerSave.DecreaseUsableItemUseQuantity(record.Id, record.Rarity, 1);
    }
}
