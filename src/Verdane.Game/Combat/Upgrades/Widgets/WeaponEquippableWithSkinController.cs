/*
 * Shows the skin and slot controls for a weapon. The equip buttons are passed on through OnEquip,
 * while both skin arrows go through TryOn and act directly on currentSkinController. SetSkin
 * points that field at the model of the weapon on show.
 */
namespace Verdane.Game.Combat;

/// <summary>The skin arrows and the buttons under a weapon that put it in an equipment slot and take it out.</summary>
public sealed class WeaponEquippableWithSkinController : Component
{
    private const string EquipKey = "Weapons_Equip";

    [Wired] internal Image skinIcon;
    [Wired] internal SceneObject skinButtonsContainer;
    [Wired] internal SceneObject equipButton;
    [Wired] internal Label equipText;
    [Wired] internal SceneObject unequipButton;
    internal WeaponSkinsController? currentSkinController;

    /// <summary>
    /// True asks to equip the weapon, false to take it out.
    /// </summary>
    public event Action<bool>? OnEquip;

    public void ShowItemSkin(WeaponSkinsController weaponSkinsController)
    {
        // With a single skin there is nothing to switch to, so the arrows are hidden.
        skinButtonsContainer.SetActive(weaponSkinsController.Skins.Count > 1);
        skinIcon.Sprite = weaponSkinsController.CurrentEquippedSkin.SkinImage;
    }

    public void SetupActionButtons(ItemSaveData? itemSaveData)
    {
        equipButton.SetActive(itemSaveData is not null);
        if (itemSaveData is not null)
            equipText.ShowSlotOf(itemSaveData, EquipKey);
        // A weapon without a save shows neither button; one with a save can be taken out only
        // while it sits in a slot.
        unequipButton.SetActive(itemSaveData is not null && PlayerSaveController.IsItemInEquipmentSlot(itemSaveData.Pointer));
    }

    public void OnNextSkinButton() => TryOn(static skins => skins.EquipNextSkin());

    public void OnPrevSkinButton() => TryOn(static skins => skins.EquipSkinBeforePresent());

    public void OnEquipButton() => OnEquip?.Invoke(true);

    public void OnUnequipButton() => OnEquip?.Invoke(false);

    public void SetSkin(ItemSaveData? itemSaveData, Item shopWeapon)
    {
        if (currentSkinController is null)
            return;

        // A weapon with a save is found by the id in it, one without by the id of the shop item.
        var id = itemSaveData?.Id ?? shopWeapon.itemId;
        var models = MenuModelsController.Instance.weaponModel;
        models.EnableWeaponModel(id, Vector3.Zero);
        currentSkinController = models.GetWeaponObject(id).Get<WeaponSkinsController>();
        currentSkinController?.SkinsEquipper.EquipSkinFromSaveOrDefault();
    }

    private void TryOn(Action<WeaponSkinsEquipper> step)
    {
        if (currentSkinController is not { } skins)
            return;

        // The step goes first, because ShowItemSkin reads the skin that is equipped by then.
        step(skins.SkinsEquipper);
        ShowItemSkin(skins);
    }
}
