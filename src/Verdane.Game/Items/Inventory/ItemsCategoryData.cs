namespace Verdane.Game.Items;

/// <summary>A tab of the inventory. Its badge counts the things of its item types that came in unseen, not their units.</summary>
public sealed class ItemsCategoryData : CategoryData
{
    internal List<ItemType> categoryTypes = [];

    private int shownCount;

    public List<ItemType> CategoryTypes => categoryTypes;

    public static void AddCellNotification(ItemCell cell, ItemSaveData record)
    {
        if (record.IsNew)
            cell.notificationNode?.SetNotification(1);
    }

    /// <summary>Marks the record as seen. Its cell may be out of view.</summary>
    public static void ClaimCellNotification(ItemCell? cell, ItemSaveData record)
    {
        record.IsNew = false;
        record.AmountOfNewItems = 0;
        cell?.notificationNode?.ClaimAll();
    }

    public void AddCategoryNotifaction(Item added)
    {
        if (categoryTypes.Contains(added.itemType))
            SetupCategoryNotification();
    }

    /// <summary>Counts anew what the badge stands for. Runs for every round fired.</summary>
    public void SetupCategoryNotification()
    {
        var unseen = 0;
        foreach (var type in categoryTypes)
        {
            foreach (var (record, _) in BackpackController.Instance.GetOwnedItems(type))
                unseen += record.IsNew ? 1 : 0;
        }

        if (notificationNode is not null)
            notificationNode.ChangeCount(ref shownCount, unseen);
        else if (unseen > 0)
            Log.Error($"Notification node in {categoryTypes[0]} is null");
    }
}
