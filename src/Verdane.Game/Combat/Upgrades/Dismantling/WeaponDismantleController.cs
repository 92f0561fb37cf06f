/*
 * Handles both ways of giving up a weapon. CreateMaterials must run first: it stores the record,
 * the item, the refunded units and the gold, which the other methods show or pay out. Dismantle
 * pays and resets the record at once, while ShowSellWeapon asks first and SellWeapon runs from the
 * popup's callback. Both clear currentItem before paying.
 */
namespace Verdane.Game.Combat;

/// <summary>Takes an upgraded weapon back to its first rank for a refund, or sells a plain one.</summary>
public sealed class WeaponDismantleController : Component
{
    [Wired] internal MaterialsPanelController materialsPanel;
    [Wired] internal ItemsCollection itemsList;
    [Wired] internal CurrencyBasicGiver currencyGiver;
    internal string weaponCategoryLocalizationString = "";

    private List<Item> items = [];
    private Item weapon = null!;

    /// <summary>Forgotten once it is paid for, so that a second click gives nothing.</summary>
    private ItemSaveData? currentItem;

    /// <summary>Works out the refund; everything else acts on what it was last given.</summary>
    public void CreateMaterials(ItemSaveData item, Item weaponItem)
    {
        currentItem = item;
        weapon = weaponItem;
        var refund = new WeaponRefund(item, weaponItem);
        items =
            [.. refund.CalculateRefundedMaterials(itemsList.GetItemsByType(ItemType.Material)), .. refund.CalculateRefundedSchematics()];
        currencyGiver.Amount = refund.CalculateRefundedGold();
    }

    public void ShowMaterials()
    {
        Object.SetActive(true);
        // The currency has to be the first entry, because the panel puts the amount on cell 0.
        materialsPanel.ShowItemsAndCurrency([currencyGiver, .. items], currencyGiver.Amount);
        // The refund is only for viewing. The panel remembers this, so cells scrolled into view
        // later are locked too.
        materialsPanel.SetInteractionOnAllButtons(false);
    }

    public void Dismantle()
    {
        if (currentItem is not { } dismantled)
        {
            Log.Error("no item to reset");
            return;
        }

        currentItem = null;
        // The list repeats an item for each unit, hence the amount of 1.
        foreach (var item in items)
            BackpackController.Instance.AddItem(item, 1, RewardModifiers.IgnoreLimit);

        ResetWeapon(dismantled);
        currencyGiver.GiveReward(RewardSource.Dismantle, RewardModifiers.None);
    }

    public void ShowSellWeapon()
    {
        var category = LocalizationController.Text(weaponCategoryLocalizationString);
        var name = currentItem is { } sold ? weapon.NameForSale(sold.Rarity) : weapon.GetName();
        PopupWindowsManager.Instance.ShowPopup(new SellWindowData(name, currencyGiver.Amount, category), CallBackSellWeapon);
    }

    /// <summary>
    /// Lvl and Rank at zero make the weapon count as plain in the next refund. Exp goes too, as its
    /// worth was refunded.
    /// </summary>
    private static void ResetWeapon(ItemSaveData record) => (record.Lvl, record.Exp, record.Rank) = (0, 0, 0);

    private void CallBackSellWeapon(PopupResult result)
    {
        // The answer comes later, so currentItem is checked again in case the weapon has been paid
        // for meanwhile.
        if (result == PopupResult.Accept && currentItem is { } sold)
            SellWeapon(sold);
    }

    private void SellWeapon(ItemSaveData sold)
    {
        currentItem = null;
        // The slot is changed before the record is removed, so that it does not keep pointing at a
        // weapon that is gone.
        if (PlayerSaveController.IsItemInEquipmentSlot(sold.Pointer))
            UnequipWeapon(sold);

        // Gold is paid only if the backpack really gave up the record.
        if (BackpackController.Instance.RemoveItem(sold))
            currencyGiver.GiveCustomReward(currencyGiver.Amount);
    }

    private void UnequipWeapon(ItemSaveData sold)
    {
        var slot = PlayerSaveController.GetEquipmentSlotNrOfItem(sold.Pointer);
        var fallback = itemsList.defaultItem;
        // The sold weapon may itself be a default item, so it is excluded. Another copy takes the
        // slot only if it has the sold weapon's additionalType; otherwise the slot is emptied.
        var spare = PlayerSaveController.GetAllItemsWithId(fallback.itemId).Find(record => record != sold);
        if (spare is not null && weapon.additionalType == fallback.additionalType)
            PlayerSaveController.SetItemToEquipmentSlot(slot, spare.Pointer);
        else
            PlayerSaveController.ClearEquipmentSlot(slot);
    }
}
