/*
 * Prepares the equipment slots for a lesson, so that the slot it highlights contains the item to
 * pick. An item found in another slot is preferred; failing that, the first owned copy is used.
 */
namespace Verdane.Game.Quests;

/// <summary>Puts a lesson's item into the wheel slot that the lesson points at.</summary>
public sealed class TutorialItemSlotEquipper : Component
{
    [Wired] internal Item itemToEquipp;
    [Wired] internal EquipmentSlotButton equipmentSlotButton;
    [Wired] internal TutorialController tutorialController;

    public void CheckAndAdjustTutorialConditions()
    {
        // Ends the lesson for a player who holds the item, but the slot is still arranged below.
        if (TutorialProgress.IsHolding(itemToEquipp))
            tutorialController.ForceComplete();

        var slot = equipmentSlotButton.EquipmentSlotNr;
        foreach (var other in PlayerSaveController.GetEquipmentSlotsNumbers())
        {
            if (other == slot || !HoldsItem(other))
                continue;

            // With the lesson on slot 3 and the item in slot 1, slot 1's pointer is given to slot
            // 3, and the search stops at this first match.
            PlayerSaveController.TrySetItemToEquipmentSlot(slot, PlayerSaveController.GetPointerFromEquipmentSlot(other));
            return;
        }

        if (!HoldsItem(slot) && PlayerSaveController.GetFirstItemSaveDataById(itemToEquipp.itemId) is { } owned)
            PlayerSaveController.SetItemToEquipmentSlot(slot, owned.Pointer);
    }

    private bool HoldsItem(int slot) => PlayerSaveController.GetItemFromEquipmentSlot(slot)?.Id == itemToEquipp.itemId;
}
