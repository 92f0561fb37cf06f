/*
 * Lists the weapons the player owns by matching saved items with the catalogue, and keeps the list
 * current when one is removed. Each entry pairs the saved item with its catalogue weapon, because
 * the save holds the rarity and the pointer while the catalogue holds the name and the pictures.
 */
namespace Verdane.Game.Shops;

/// <summary>The shop's list of the player's own weapons, one entry for each.</summary>
public sealed class InventoryListController : WeaponListController
{
    /// <summary>
    /// The join drops owned items that are not weapons of this category. Two owned copies of one
    /// weapon give two entries.
    /// </summary>
    public override List<IListItemDisplayable> GetWeaponsByCategory(int category) => SortByIndexInShop(
        from owned in PlayerSaveController.GetAllUsableItems()
        join weapon in weaponList.GetItemsByAdditionalType((WeaponTypes)category) on owned.Id equals weapon.itemId
        select new InventoryItemContainer(owned, weapon));

    protected override void OnItemIconClicked(IListItemDisplayable clickedItem)
    {
        // An owned entry brings its own save data. For an item on sale, the first owned one with
        // the same id and rarity is looked up.
        if (clickedItem is InventoryItemContainer entry)
            SetItemOnIconClicked(entry, AtRarity(entry.Weapon, entry.Rarity), entry.ItemData);
        else if (clickedItem is Item forSale)
            SetItemOnIconClicked(forSale, forSale, PlayerSaveController.GetFirstItemSaveDataById(forSale.Id, forSale.Rarity));
    }

    protected override void OnRemoveWeapon(ItemSaveData removed)
    {
        // Spent materials and sold improvements leave through the same event.
        if (!weaponView.Object.IsActiveInHierarchy || !weaponList.Items.Exists(weapon => weapon.itemId == removed.Id))
            return;

        base.OnRemoveWeapon(removed);
        // The category is queried afresh after the removal. When its last weapon has gone, the
        // panel is given an empty list without selecting the category again.
        if (GetWeaponsByCategory((int)SelectedShopCategory).Count > 0)
            RefreshSelectedCategory();
        else
            itemsPanelController.ShowItemIcons([]);
    }

    private static List<IListItemDisplayable> SortByIndexInShop(IEnumerable<InventoryItemContainer> entries) =>
        ItemDisplayableWithIndex.Sort(entries.Select(entry => new ItemDisplayableWithIndex(entry, entry.Weapon.OrderIsShop)));

    private static Item AtRarity(Item weapon, RarityType rarity)
    {
        // At its default rarity the catalogue's own object is handed out, so callers must not
        // alter it.
        if (rarity == weapon.defaultRarity)
            return weapon;

        // The rarity is changed on a copy, since changing the catalogue's object would affect
        // every other user of that weapon.
        var copy = weapon.ShallowCopy();
        copy.ChangeRarity(rarity);
        return copy;
    }

    /// <summary>
    /// Entries are rebuilt on each query. As a record, a new one equals an earlier one with equal
    /// save data and weapon, which lets the item panel find its selection again.
    /// </summary>
    private sealed record InventoryItemContainer(ItemSaveData ItemData, Item Weapon) : IListItemDisplayable, IPointerableItem
    {
        public int Id => ItemData.Id;

        public int Pointer => ItemData.Pointer;

        public RarityType Rarity => ItemData.Rarity;

        public string GetName() => Weapon.GetName();

        public string GetDescription() => Weapon.GetDescription();

        public Sprite? GetImage() => Weapon.GetImage(ItemData);

        public Sprite? GetIcon() => Weapon.GetIcon();

        public int CompareTo(IListItemDisplayable? other) => IListItemDisplayable.Compare(this, other);
    }
}
