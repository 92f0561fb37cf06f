/*
 * Buys items from the player's backpack. SetupCategoryItemsList reads the sellable items of the
 * open tab into rows that pair a save record with its item, and the cells and the description read
 * these by index. ShowItem stores both halves of the selected row, and OnSellButton sells from
 * exactly that record.
 */
namespace Verdane.Game.Shops;

/// <summary>What the merchant will buy from the backpack, one unit a click.</summary>
public sealed class ItemShopSellView : ItemsContainerView<ItemType, MerchantMaterialDescription>
{
    private List<(ItemSaveData Record, Item Item)> itemsFromBackpack = [];
    private ItemSaveData? selectedRecord;

    public void OnSellButton()
    {
        // Money is given only if the unit could be removed, so a click with nothing left to sell
        // pays nothing.
        if (selectedItemData is { } item && BackpackController.Instance.RemoveItem(selectedRecord, 1))
            PlayerSaveController.CurrentPlayerSave.GiveCurrency(item.SellPrice.value, CurrencyType.Basic, false);
    }

    /// <summary>Were the next item selected once the last of one is sold, a click too many would sell that.</summary>
    public override void ReselectItem()
    {
        // Compares records, not items, so another stack of the same item does not count as the one
        // sold out.
        if (selectedRecord is { } sold && !itemsFromBackpack.Exists(row => row.Record == sold))
            SelectedItem(-1);
        else
            base.ReselectItem();
    }

    public override int GetItemCount() => itemsFromBackpack.Count;

    public override void SetCell(IListCell cell, int index)
    {
        var itemCell = (ItemCell)cell;
        itemCell.SetData(new ItemCellData(itemsFromBackpack[index].Item, index, itemsFromBackpack[index].Record.Amount));
        itemCell.ManualSelect(index == currentSelectedIndex);
        itemCell.ListenToClick(SelectedItem);
    }

    protected override void SetupCategoryItemsList(ItemCategory? category)
    {
        var sellable =
            BackpackController.Instance.GetOwnedItems(item => item.IsSellable && category?.types.Contains(item.itemType) == true);
        itemsFromBackpack = [.. sellable.OrderBy(row => row.itemData, ListEntryOrder.Comparer)];
    }

    protected override bool IsCurrentCategoryEmpty() => itemsFromBackpack.Count == 0;

    /// <summary>
    /// An index outside the list, such as -1, sets both the record and the item to null, which
    /// turns the sell button into a no-op.
    /// </summary>
    protected override void ShowItem(int index)
    {
        (selectedRecord, selectedItemData) = itemsFromBackpack.ElementAtOrDefault(index);
        if (selectedItemData is { } item)
            itemDescription.ShowItem(item, item.SellPrice.value, isBuy: false);
        else
            itemDescription.WriteDefaults();
    }
}
