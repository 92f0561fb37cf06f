/*
 * Counts and spends by category: the record's id leads through the item catalogue to a category,
 * which is matched against the backpack's ammunition.
 */
namespace Verdane.Game.Items;

/// <summary>The counter of PVP characters: all weapons of a category draw on the backpack's ammunition for that category.</summary>
public sealed class GenericAmmoUsageCounter : IUsageCounter
{
    public static int GetItemUsageCountValue(int itemId)
    {
        var category = CategoryOf(itemId);
        foreach (var (record, ammo) in BackpackController.Instance.GetOwnedItems(ItemType.Ammo))
        {
            if (ammo.AdditionalType == category)
                return record.Amount;
        }

        return 0;
    }

    public int GetItemUsageCount(ItemSaveData record) => GetItemUsageCountValue(record.Id);

    public void DecreaseItemUsage(ItemSaveData record)
    {
        var category = CategoryOf(record.Id);
        var backpack = BackpackController.Instance;
        // FindAll puts the matches in a list of their own, so RemoveItem can change the backpack
        // during the loop.
        foreach (var owned in backpack.GetOwnedItems(ItemType.Ammo).FindAll(owned => owned.itemData.AdditionalType == category))
            backpack.RemoveItem(owned.itemData, 1);
    }

    /// <summary>
    /// Null for an id without catalogue data, which matches no ammunition.
    /// </summary>
    private static WeaponTypes? CategoryOf(int itemId) => ItemPrefabsCollection.Instance.GetItemData(itemId)?.AdditionalType;
}
