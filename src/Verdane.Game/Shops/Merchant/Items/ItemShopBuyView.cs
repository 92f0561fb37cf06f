/*
 * Sells from a stock list shared with its keeper. SetupCategoryItemsList filters and sorts that
 * stock into the list for the open tab, and the cells and the description read this by index. Both
 * lists hold the same row objects, so lowering an amount on purchase shows in either. A purchase
 * takes the money, lowers the stock, announces the sale through OnItemBuy and then adds the item
 * to the backpack.
 */
namespace Verdane.Game.Shops;

/// <summary>The merchant's stock, sold one unit a click.</summary>
public sealed class ItemShopBuyView : ItemsContainerView<ItemType, MerchantMaterialDescription>
{
    private List<AmountToAsset<Item>> itemsFromShopAll = [];
    private List<AmountToAsset<Item>> itemsFromShopInCategory = [];

    /// <summary>The tab whose selected ware has just run out. Were the next one selected, a click too many would buy that.</summary>
    private ItemCategory? soldOutTab;

    public event Action<Item>? OnItemBuy;

    /// <summary>
    /// The cast drops the fraction: a bonus of 0.25 on a price of 99 gives 74.25, so 74 is charged.
    /// A bonus of 1 or more makes the item free, never negative.
    /// </summary>
    public static int GetDiscountedPrice(Item item) =>
        (int)(Math.Max(0, 1 - SkillsBonusesController.Instance.GetBonus(BonusType.Discount)) * item.Price.value);

    /// <summary>The list stays shared with whoever keeps the stock.</summary>
    public void SetVendorItems(List<AmountToAsset<Item>> items)
    {
        itemsFromShopAll = items;
        RefreshIfShown();
    }

    public void AddAditionalItemsIfNotEnough(List<AmountToAsset<Item>> required)
    {
        foreach (var entry in required)
            MerchantShopStockSetter.RaiseTo(itemsFromShopAll, entry.obj, entry.amount);
        RefreshIfShown();
    }

    public void OnBuyButton()
    {
        // The checks run from left to right and payment comes last, because it takes the money: a
        // click refused for lack of stock or room must cost nothing.
        if (selectedItemData is not { } item
            || FindInStock(item) is not { } stocked
            || !BackpackController.Instance.RequestRoomFor(item)
            || !PlayerSaveController.CurrentPlayerSave.TryPayCurrencyBasic(GetDiscountedPrice(item)))
        {
            return;
        }

        if (--stocked.amount <= 0)
        {
            // Marked before the calls below, so that a reselection they bring about already finds
            // it.
            soldOutTab = selectedCategory as ItemCategory;
            itemsFromShopAll.Remove(stocked);
        }

        OnItemBuy?.Invoke(item);
        BackpackController.Instance.AddItem(item.itemId);
        if (item.AdditionalType == WeaponTypes.Throwable)
            FreeSlot.PutAtHand(item);
        QuestsManager.Current?.UpdateStepProgress(QuestStepType.BuyItem, item.itemId, 1);
    }

    public override int GetItemCount() => itemsFromShopInCategory.Count;

    public override void SetCell(IListCell cell, int index)
    {
        var itemCell = (ItemCell)cell;
        itemCell.SetData(new ItemCellData(itemsFromShopInCategory[index].obj, index, itemsFromShopInCategory[index].amount));
        itemCell.ManualSelect(index == currentSelectedIndex);
        itemCell.ListenToClick(Pick);
    }

    public override void ReselectItem()
    {
        // No row has index -1, so ShowItem clears the selected item and the buy button does
        // nothing until the player picks again.
        if (soldOutTab is not null)
            SelectedItem(-1);
        else
            base.ReselectItem();
    }

    protected override void Setup() => soldOutTab = null;

    protected override void SetupCategoryItemsList(ItemCategory? category)
    {
        // The mark survives a rebuild of the same tab and is dropped on a change of tab. A null
        // category leaves the list empty.
        soldOutTab = category == soldOutTab ? category : null;
        itemsFromShopInCategory =
        [
            .. itemsFromShopAll.Where(entry => category?.types.Contains(entry.obj.itemType) == true)
                .OrderBy(entry => entry.obj, ListEntryOrder.Comparer),
        ];
    }

    protected override bool IsCurrentCategoryEmpty() => itemsFromShopInCategory.Count == 0;

    protected override void ShowItem(int index)
    {
        selectedItemData = itemsFromShopInCategory.ElementAtOrDefault(index)?.obj;
        if (selectedItemData is { } item)
            itemDescription.ShowItem(item, GetDiscountedPrice(item), isBuy: true);
        else
            itemDescription.WriteDefaults();
    }

    private void Pick(int index)
    {
        // A choice by the player ends the hold, so later refreshes may reselect as usual.
        soldOutTab = null;
        SelectedItem(index);
    }

    private AmountToAsset<Item>? FindInStock(Item item) => itemsFromShopAll.Find(entry => entry.obj == item);

    private void RefreshIfShown()
    {
        // While hidden, only the data changes.
        if (IsLive)
            RefreshView();
    }
}
