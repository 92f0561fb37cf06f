/*
 * Shows the state of the selected shop entry and forwards its buttons to ShopController, which
 * hands them to the open list. Both display methods first reset the panel through ShowBarePanel
 * and then switch on only what applies, so nothing lingers from the entry shown before. The panel
 * decides nothing about ownership or level: callers pass these in.
 */
namespace Verdane.Game.Shops;

/// <summary>The shop's detail panel: the price of what is selected, and the one thing that can be done with it.</summary>
public sealed class SelectedItemUI : Component
{
    [Wired] internal Label costText;
    [Wired] internal SceneObject selectedItemPanel;
    [Wired] internal SceneObject secondCurrencyOption;
    [Wired] internal SceneObject currencyIconBasic;
    [Wired] internal SceneObject currencyIconPremium;
    [Wired] internal SceneObject pricePanel;
    [Wired] internal SceneObject buttonBuy;
    [Wired] internal SceneObject buttonEquip;
    [Wired] internal SceneObject buttonUnequip;
    [Wired] internal SceneObject buttonLevelRequired;
    [Wired] internal SceneObject buttonLevelEquipRequired;
    [Wired] internal SceneObject equippedText;
    [Wired] internal Label insufficientLevelText;
    [Wired] internal Label insufficientLevelEquipText;
    [Wired] internal Label secondCostText;
    [Wired] internal ShopController shopController;

    public void OnBuyButton() => shopController.OnButtonClick(ClickedButtonType.buy);

    public void OnBuyForPremiumCurrencyButton() => shopController.OnButtonClick(ClickedButtonType.buyForPremiumCurrency);

    public void OnEquipButton() => shopController.OnButtonClick(ClickedButtonType.equip);

    public void OnUnequipButton() => shopController.OnButtonClick(ClickedButtonType.unequip);

    /// <summary>
    /// A premium price below 1, such as the default -1, means that there is no second way to pay.
    /// </summary>
    public void DisplayItem(ItemStatus status, CurrencyType currencyType, int price, bool canUnequip, int priceInPremiumCurrency = -1)
    {
        ShowBarePanel();
        buttonEquip.SetActive(status == ItemStatus.NotEquipped);
        // An equipped item gets either the unequip button or, if it must stay on, the plain text,
        // but not both.
        buttonUnequip.SetActive(status == ItemStatus.Equipped && canUnequip);
        equippedText.SetActive(status == ItemStatus.Equipped && !canUnequip);
        // What the player has carries no price, and the reset has already hidden the price parts.
        if (status != ItemStatus.NotOwned)
            return;

        var isPremium = currencyType == CurrencyType.Premium;
        buttonBuy.SetActive(true);
        pricePanel.SetActive(true);
        costText.Text = $"{price}";
        currencyIconPremium.SetActive(isPremium);
        currencyIconBasic.SetActive(!isPremium);
        // A basic price of 500 with a premium price of 20 offers both. With 0 or -1 only the basic
        // one shows, and an item already priced in premium currency gets no second offer.
        secondCurrencyOption.SetActive(!isPremium && priceInPremiumCurrency >= 1);
        secondCostText.Text = $"{priceInPremiumCurrency}";
    }

    /// <summary>
    /// Replaces the usual buttons, so the item can be neither bought nor equipped from here.
    /// Ownership picks which of the two notices appears.
    /// </summary>
    public void DisplayItemLevelTooLow(int level, bool isOwned)
    {
        ShowBarePanel();
        buttonLevelEquipRequired.SetActive(isOwned);
        buttonLevelRequired.SetActive(!isOwned);
        // Both labels are filled, though only the one belonging to the visible notice is seen.
        insufficientLevelText.Text = LocalizationController.Text("Shop_MinLevel", level);
        insufficientLevelEquipText.Text = LocalizationController.Text("Shop_LevelToEquip", level);
    }

    public void HidePanel() => selectedItemPanel.SetActive(false);

    private void ShowBarePanel()
    {
        selectedItemPanel.SetActive(true);
        // The two level notices are not among the parts this covers, so they are hidden separately
        // below.
        ActivateAllButtons(false);
        buttonLevelRequired.SetActive(false);
        buttonLevelEquipRequired.SetActive(false);
    }

    private void ActivateAllButtons(bool active)
    {
        ReadOnlySpan<SceneObject> parts = [secondCurrencyOption, buttonBuy, buttonEquip, buttonUnequip, pricePanel, equippedText];
        foreach (var part in parts)
            part.SetActive(active);
    }
}
