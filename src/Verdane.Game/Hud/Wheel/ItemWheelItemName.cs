/*
 * Fills the text beside the wheel in stages: the name for any item, the rarity only for a wielded
 * weapon, and the stats only where they are switched on and a display exists.
 */
namespace Verdane.Game.Hud;

/// <summary>The name, rarity and stats of the item that a wheel is pointed at.</summary>
public sealed class ItemWheelItemName : Component
{
    [Wired] internal Label nameText;
    [Wired] internal Label rarityText;
    [Wired] internal FontController rarityTextFontController;
    internal bool showItemStats;
    internal WeaponStats? statsDisplay;

    public void SetItemFromEquipmentSlot(int itemPointer, Item? itemData, RarityType rarity)
    {
        // Each early return below leaves the later parts as they are, so they must be blank by
        // then or they would still describe the previous item.
        ResetVisibility();
        if (itemPointer < 0 || itemData is null)
            return;

        nameText.Text = itemData.GetName();
        if (!EquipmentSlotButton.IsWieldedWeapon(itemData))
            return;

        var rarityData = UIPredefinedDataController.Instance.GetRarityData(rarity);
        rarityText.Text = rarityData.Name;
        rarityTextFontController.MaterialId = rarityData.fontMaterialId;
        if (!showItemStats || statsDisplay is null)
            return;
        statsDisplay.Object.SetActive(true);
        statsDisplay.DisplayItemInfo(itemPointer);
    }

    public void ResetVisibility()
    {
        nameText.Text = "";
        rarityText.Text = "";
        statsDisplay?.Object.SetActive(false);
    }

    protected override void OnCreate() => ResetVisibility();
}
