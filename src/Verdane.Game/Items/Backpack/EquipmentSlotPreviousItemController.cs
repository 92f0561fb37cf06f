/*
 * Fills emptied equipment slots from the backpack's add event, which it follows from start to
 * destruction. Each gain goes through the slots and hangs a matching loose record in those that
 * are empty and last held the same item id.
 */
namespace Verdane.Game.Items;

/// <summary>Puts an item back into the slot it ran out of, as soon as the player has some again.</summary>
public sealed class EquipmentSlotPreviousItemController : Component
{
    protected override void OnStart() => BackpackController.Instance.OnItemAdd += Refill;

    protected override void OnDestroy() => BackpackController.Current?.OnItemAdd -= Refill;

    private static ItemSaveData? FindLoose(Item item, RarityType rarity) => PlayerSaveController.GetAllItemsWithId(item.Id)
        .Find(owned => owned.Rarity == rarity && !PlayerSaveController.IsItemInEquipmentSlot(owned.Pointer));

    private static void Refill(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        foreach (var slot in PlayerSaveController.GetEquipmentSlotsNumbers())
        {
            var isEmpty = PlayerSaveController.GetPointerFromEquipmentSlot(slot) < 0;
            // The loose record is looked up anew for each slot, because one just hung up is no
            // longer loose.
            if (isEmpty && PlayerSaveController.GetIdFromPreviousItemInSlot(slot) == item.Id && FindLoose(item, rarity) is { } loose)
                PlayerSaveController.SetItemToEquipmentSlot(slot, loose.Pointer);
        }
    }
}
