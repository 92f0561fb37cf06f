namespace Verdane.Game.AppearanceShops;

/// <summary>A tab of the inventory. Its badge counts the unseen units of its item types.</summary>
public sealed class ItemsCategoryData : CategoryData
{
    internal List<ItemType> categoryTypes = [];

    private int shownCount;

    public List<ItemType> CategoryTypes => categoryTypes;

    public IEnumerable<(ItemSaveData Record, Item Item)> OwnedItems =>
        categoryTypes.SelectMany(type => BackpackController.Instance.GetOwnedItems(type));

    public void UpdateNotification() =>
        notificationNode?.ChangeCount(ref shownCount, OwnedItems.Where(row => row.Record.IsNew).Sum(row => row.Record.AmountOfNewItems));
}
