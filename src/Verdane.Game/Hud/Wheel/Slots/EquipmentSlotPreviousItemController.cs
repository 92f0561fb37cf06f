/*
 * Listens to the backpack while enabled and, for each added item, writes it back to every empty
 * slot whose previous item has the same id. The backpack stores the item before raising the event,
 * so its pointer can be looked up.
 */
namespace Verdane.Game.Hud;

/// <summary>Puts an item back into the slot it ran out of, as soon as the player has some again.</summary>
public sealed class EquipmentSlotPreviousItemController : Component
{
    private List<EquipmentSlotButton> slotButtons = [];

    /// <summary>
    /// Collected once, inactive buttons included, so hidden slots are refilled too.
    /// </summary>
    protected override void OnCreate() => slotButtons = Object.GetAllInChildren<EquipmentSlotButton>(includeInactive: true);

    protected override void OnEnable() => BackpackController.Instance.OnItemAdd += Refill;

    protected override void OnDisable() => BackpackController.Current?.OnItemAdd -= Refill;

    private void Refill(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        foreach (var button in slotButtons)
        {
            if (button.GetPointers() is { CurrentItemPointer: < 0, PreviousItemId: var previous } && previous == item.Id)
            {
                PlayerSaveController.SetItemToEquipmentSlot(
                    button.EquipmentSlotNr,
                    PlayerSaveController.GetItemPointer(item.Id, item.Rarity));
            }
        }
    }
}
