/*
 * Lists the weapons of the chosen category that the player has the level for and does not own, and
 * refreshes the list of owned ones beside it. The offer is rebuilt on enabling, on a change of
 * category and, a frame late, on a change of inventory. A click hands the entry to the shop's
 * current list to display and then marks it here. The subscriptions made in OnEnable are undone
 * one for one in OnDisable, so add to both together.
 */
namespace Verdane.Game.Shops;

/// <summary>The weapons that the player may still buy, with a few rare ones among them.</summary>
public sealed class WeaponShopController : ItemsPanelController
{
    [Wired] internal ItemsCollection listOfWeapons;
    [Wired] internal InventoryListController inventoryList;
    [Wired] internal ShopController shopController;

    /// <summary>The list of owned weapons beside this one; only one of the two has a selection.</summary>
    [Wired] internal ItemsPanelController itemsPanelController;
    [Wired] internal Label emptyReason;
    internal int rareWeaponsLimitInShop;

    private int Category => (int)inventoryList.SelectedShopCategory;

    public void UpdateWeaponShopList(int category)
    {
        var level = PlayerSaveController.CurrentPlayerSave.Level;
        // Ownership is checked by rarity, so owning the common version does not hide the rare one.
        // A level equal to the requirement is enough.
        bool IsOffered(Item item, RarityType rarity) =>
            (int)item.additionalType == category && level >= item.LevelRequirement
                && !PlayerSaveController.HasUsableItem(item.itemId, rarity);

        var commons = listOfWeapons.Items.Where(item => IsOffered(item, RarityType.Common));
        // Sorted before the cut, so the most demanding weapons within the player's level win: with
        // a limit of 2 and requirements of 3, 8 and 5, those at 8 and 5 are offered.
        var rares = listOfWeapons.GetItemsSpecifiedRarity(RarityType.Rare)
            .Where(item => IsOffered(item, RarityType.Rare))
            .OrderByDescending(item => item.LevelRequirement)
            .Take(rareWeaponsLimitInShop);
        // Tells a category that will offer more at a higher level from one where levelling up adds
        // nothing.
        var hasMoreLater = listOfWeapons.Items.Any(item => (int)item.additionalType == category && level < item.LevelRequirement);
        emptyReason.ShowKey(hasMoreLater ? "Shop_NothingNew" : "Shop_AllBought");
        // Cleared first, because the entry selected until now may not be in the rebuilt list.
        SetSelectionItemButton(null);
        ShowItemIcons(
            ItemDisplayableWithIndex.Sort(commons.Concat(rares).Select(item => new ItemDisplayableWithIndex(item, item.OrderIsShop))));
    }

    public void OnShopItemSelection(IListItemDisplayable entry)
    {
        shopController.CurrentList?.DisplayItem(entry);
        SetSelectionItemButton(entry);
    }

    protected override void OnEnable()
    {
        shopController.OnCategorySelected += UpdateWeaponShopList;
        OnItemPanelClick += OnShopItemSelection;
        itemsPanelController.OnItemPanelClick += SetSelectionItemButton;
        PlayerSaveController.OnInventoryChange += UpdateShopAfterBuyingOrSellingWeapon;
        ShowOwnedWeapons();
        UpdateWeaponShopList(Category);
    }

    protected override void OnDisable()
    {
        shopController.OnCategorySelected -= UpdateWeaponShopList;
        OnItemPanelClick -= OnShopItemSelection;
        itemsPanelController.OnItemPanelClick -= SetSelectionItemButton;
        PlayerSaveController.OnInventoryChange -= UpdateShopAfterBuyingOrSellingWeapon;
    }

    private void UpdateShopAfterBuyingOrSellingWeapon()
    {
        // The owned list follows the inventory at once; only the offer waits for the next frame.
        ShowOwnedWeapons();
        StartRoutine(DisplayWeaponsInScrollRectDelayed());
    }

    /// <summary>A frame late, when the trade that changed the inventory is over.</summary>
    private IEnumerator<Wait> DisplayWeaponsInScrollRectDelayed()
    {
        yield return Wait.Frame;
        UpdateWeaponShopList(Category);
    }

    private void ShowOwnedWeapons()
    {
        // The neighbouring panel is left untouched while the shop shows some other list.
        if (shopController.IsThisCurrentList(inventoryList))
            itemsPanelController.ShowItemIcons(inventoryList.GetWeaponsByCategory(Category));
    }
}
