namespace Verdane.Game.AppearanceShops;

/// <summary>A tab of the inventory. Its badge counts the unseen units of its item types.</summary>
public sealed class ItemsCategoryData : CategoryData
{
    internal List<ItemType> categoryTypes = [];

    private int shownCount;

    public List<ItemType> CategoryTypes => categoryTypes;

    public IEnumerable<(ItemSaveData Record, Item Item)> OwnedItems =>
        categoryTypes.SelectMany(type => BackpackController.Instance.GetOwnedItems(type));

    /// <summary>Runs for every round fired.</summary>
    public void UpdateNotification()
    {
        var unseen = 0;
        foreach (var type in categoryTypes)
        {
            foreach (var (record, _) in BackpackController.Instance.GetOwnedItems(type))
                unseen += record.IsNew ? record.AmountOfNewItems : 0;
        }

        notificationNode?.ChangeCount(ref shownCount, unseen);
    }
}
