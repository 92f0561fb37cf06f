/*
 * Shows one weapon in the shop and turns clicks on its buttons into events. DisplayWeapon stores
 * the weapon and its save record, and the skin, level, ammo and dismantle methods read that pair,
 * so it has to run before them. The buttons for upgrades, skins and rounds only raise events; a
 * subscriber does the work and calls back to redraw. Dismantling goes through the dismantle
 * controller here, and its event follows.
 */
namespace Verdane.Game.Shops;

/// <summary>The shop's view of one weapon: its figures, rounds and skin, and the way to dismantle or sell it.</summary>
public sealed class ShopWeaponView : Component
{
    [Wired] internal ItemsCollection weaponList;
    [Wired] internal ItemDisplayPanel itemDisplay;
    [Wired] internal Label descriptionText;
    [Wired] internal StatsView statsView;
    [Wired] internal WeaponFacts facts;

    /// <summary>Takes the model's place while no weapon is shown.</summary>
    [Wired] internal SceneObject emptyNote;

    [Wired] internal SceneObject upgradeButtons;
    [Wired] internal Label levelDigit;
    [Wired] internal Label ammoCostText;
    [Wired] internal Label ammoAmountText;
    [Wired] internal Label dismantleButtonText;
    [Wired] internal SceneObject ammoPanel;
    [Wired] internal SceneObject buyAmmoWithCostPanel;
    [Wired] internal SceneObject skinPanel;
    [Wired] internal SceneObject skinBuyButton;
    [Wired] internal ButtonWithCost skinCost;
    [Wired] internal SceneObject skinEquipPanel;
    [Wired] internal SceneObject skinIsEquippedPanel;
    [Wired] internal Image currentSkinIcon;
    [Wired] internal Sprite placeholderImage;
    [Wired] internal WeaponDismantleController weaponDismantleController;
    [Wired] internal WeaponUpgradeNotification weaponUpgradeNotification;
    [Wired] internal SceneObject weaponDismantleButton;
    internal string dismantleTextKey = "";
    internal string sellTextKey = "";

    private Item currentWeapon = null!;
    /// <summary>
    /// Null while the shown weapon is not owned.
    /// </summary>
    private ItemSaveData? currentWeaponSave;

    public event Action? OnUpgradeButtonClickEvent;

    public event Action? OnBuySkinButtonClick;

    public event Action? OnBuyAmmoButtonClickEvent;

    public event Action? OnNextSkinButtonClick;

    public event Action? OnPreviouSkinButtonClick;

    public event Action? OnEquipSkinButtonClick;

    public event Action? OnDismantleItem;

    public void DisplayWeapon(Item shopWeapon, ItemSaveData? owned)
    {
        currentWeapon = shopWeapon;
        currentWeaponSave = owned;
        itemDisplay.Init(shopWeapon, -1, shopWeapon.Rarity);
        descriptionText.Text = shopWeapon.GetDescription();
        // A weapon that is not owned is shown at rank 0, level 0 and its default rarity, which is
        // the rarity a purchase gives it.
        statsView.DisplayStats(shopWeapon.WeaponData, owned?.Rank ?? 0, owned?.Lvl ?? 0, owned?.Rarity ?? shopWeapon.defaultRarity);
        facts.Show(shopWeapon);
        upgradeButtons.SetActive(owned is not null);
        var isRefundable = WeaponRefund.IsWeaponRefundable(owned);
        // Needs an owned weapon that is not special and is either refundable or not free. The null
        // test on the left keeps the IsFree call from reading a missing record.
        weaponDismantleButton.SetActive(owned is { IsSpecial: false } && (isRefundable || !weaponList.IsFree(owned.Id, owned.Rarity)));
        // OnDismantleActivePanel picks its panel by the same refund test. Change both together, or
        // the label will promise one thing and the panel do another.
        dismantleButtonText.Text = LocalizationController.Text(isRefundable ? dismantleTextKey : sellTextKey);
        DisplayAmmo();
        RefreshUpgradeInfoWeaponLevel();
    }

    /// <summary>
    /// An owned weapon gets exactly one of the buy, equip and equipped controls, and one that is
    /// not owned gets none of them. A bought skin that the save does not have equipped, for
    /// example, shows only the equip panel.
    /// </summary>
    public void DisplaySkinUi(WeaponSkinsController skins)
    {
        var isOwned = currentWeaponSave is not null;
        var isBought = skins.IsCurrentSkinBoughtInSave;
        var isEquipped = currentWeaponSave is { } owned && skins.IsCurrentSkinEquipedInSave(owned);
        skinPanel.SetActive(skins.Skins.Count > 1);
        skinBuyButton.SetActive(isOwned && !isBought);
        skinEquipPanel.SetActive(isOwned && isBought && !isEquipped);
        skinIsEquippedPanel.SetActive(isOwned && isBought && isEquipped);
        // The current skin is the one on the model, which the player may just be browsing, so it
        // can differ from the one equipped in the save.
        skinCost.SetCost(skins.CurrentEquippedSkin.Price, skins.CurrentEquippedSkin.PurchaseType);
        currentSkinIcon.Sprite = skins.CurrentEquippedSkin.SkinImage ?? placeholderImage;
    }

    public void RefreshUpgradeInfoWeaponLevel()
    {
        levelDigit.Text = $"{currentWeaponSave?.Lvl ?? 0}";
        weaponUpgradeNotification.CheckForNotification(currentWeapon, currentWeaponSave);
    }

    public void OnUpgradeButtonClick() => OnUpgradeButtonClickEvent?.Invoke();

    public void OnBuySkinButton() => OnBuySkinButtonClick?.Invoke();

    public void OnNextSkinButton() => OnNextSkinButtonClick?.Invoke();

    public void OnPreviouSkinButton() => OnPreviouSkinButtonClick?.Invoke();

    public void OnEquipSkinButton() => OnEquipSkinButtonClick?.Invoke();

    public void OnBuyAmmoButtonClick() => OnBuyAmmoButtonClickEvent?.Invoke();

    public void OnDismantleActivePanel()
    {
        if (currentWeaponSave is null)
            return;

        // The materials are created before either panel opens, for a sale as well as for a refund.
        weaponDismantleController.CreateMaterials(currentWeaponSave, currentWeapon);
        if (WeaponRefund.IsWeaponRefundable(currentWeaponSave))
            weaponDismantleController.ShowMaterials();
        else
            weaponDismantleController.ShowSellWeapon();
    }

    public void OnDismantleWeaponButton()
    {
        weaponDismantleController.Dismantle();
        // Raised after the dismantling call returns, because the subscriber redraws the view from
        // the state that it leaves.
        OnDismantleItem?.Invoke();
    }

    protected override void OnEnable() => emptyNote.SetActive(false);

    protected override void OnDisable() => emptyNote.SetActive(true);

    private void DisplayAmmo()
    {
        ammoPanel.SetActive(currentWeaponSave is not null && currentWeapon.WeaponData.HasAmmo);
        // Hidden only for an owned special weapon; that one still shows its rounds if it uses
        // ammo.
        buyAmmoWithCostPanel.SetActive(currentWeaponSave is not { IsSpecial: true });
        // Counts the rounds held for the default rarity, the same rarity under which the shop
        // hands out bought rounds.
        ammoAmountText.Text = $"{currentWeapon.OwnedRounds(currentWeapon.defaultRarity)}" + WeaponDataDisplayer.NoteLooseRounds(currentWeapon);
        ammoCostText.Text = $"{currentWeapon.WeaponData.AmmoCost}";
    }
}
