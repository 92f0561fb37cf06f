/*
 * Steps through the weapons of one category, one for each press of the bound action. The wheel
 * tells which slot is pointed at, CategoryOf tells which weapons suit it, and the next one is
 * written to that slot in the player's save.
 */
namespace Verdane.Development;

/// <summary>While the item wheel is open, a key puts the next weapon of its kind into the slot that is pointed at.</summary>
public sealed class DevWeaponChanger : Component
{
    private const int Uses = 999;

    [Wired] internal ItemWheelViewController itemWheelViewController;
    [Wired] internal ActionReference onWeaponSwitch;
    [Wired] internal ItemsCollection weaponList;

    public void SwitchWeaponInCategory(BoundAction action)
    {
        if (!itemWheelViewController.Object.IsActiveInHierarchy
            || itemWheelViewController.ChosenWeaponButtonForDevTool is not { } weaponButton)
        {
            return;
        }

        var weapons = weaponList.GetItemsByAdditionalType(CategoryOf(weaponButton));
        if (weapons.Count == 0)
            return;

        var held = PlayerSaveController.GetItemFromEquipmentSlot(weaponButton.EquipmentSlotNr);
        // The step wraps round: in a list of three, index 2 leads to 3 % 3 = 0. An empty slot or
        // an unlisted weapon gives -1, and so also starts at 0.
        var next = weapons[(weapons.FindIndex(weapon => weapon.Id == held?.Id) + 1) % weapons.Count];
        // A weapon the player already owns is reused, so going round the list does not pile up
        // copies.
        var record = PlayerSaveController.GetFirstItemSaveDataById(next.Id) ?? PlayerSaveController.AddUsableItem(next.Id, Uses);
        PlayerSaveController.SetItemToEquipmentSlot(weaponButton.EquipmentSlotNr, record.Pointer);
        DevReport.Say($"Slot {weaponButton.EquipmentSlotNr + 1} holds a {next.GetName()}.");
    }

    protected override void OnStart()
    {
        if (App.IsDevelopmentBuild)
            onWeaponSwitch.Action?.Performed += SwitchWeaponInCategory;
    }

    /// <summary>
    /// Removing a handler that was not added does nothing, so this needs no check of the build.
    /// </summary>
    protected override void OnDestroy() => onWeaponSwitch.Action?.Performed -= SwitchWeaponInCategory;

    /// <summary>Slots that take anything go by what they hold.</summary>
    private WeaponTypes CategoryOf(EquipmentSlotButton button) =>
        PlayerSaveController.GetItemFromEquipmentSlot(button.EquipmentSlotNr) is { } held && weaponList.GetItem(held.Id, out var item)
            ? item.AdditionalType
            : button.Category;
}
