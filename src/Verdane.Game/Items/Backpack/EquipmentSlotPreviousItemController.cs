namespace Verdane.Game.Items;

/// <summary>Puts an item back into the slot it ran out of, as soon as the player has some again.</summary>
public sealed class EquipmentSlotPreviousItemController : Component
{
    protected override void OnStart() => BackpackController.Instance.OnItemAdd += Refill;

    protected override void OnDestroy() => BackpackController.Current?.OnItemAdd -= Refill;

    private static void Refill(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        foreach (var slot in PlayerSaveController.GetEquipmentSlotsNumbers())
        {
            var isEmpty = PlayerSaveController.GetPointerFromEquipmentSlot(slot) < 0;
            if (isEmpty && PlayerSaveController.GetIdFromPreviousItemInSlot(slot) == item.Id)
                PlayerSaveController.SetItemToEquipmentSlot(slot, PlayerSaveController.GetItemPointer(item.Id, item.Rarity));
        }
    }
}
