namespace Verdane.Game.Items;

/// <summary>Owns the tiles of equipped things, and opens the view in which a clicked one can be changed.</summary>
public sealed class EquippedStuffViewsController : Component, IEquippedItemViewSetter
{
    internal List<EquippedViewItem> items = [];

    /// <summary>The main menu has no inventory to open.</summary>
    internal bool hasInventory = true;

    public RenderItemIcon? RenderItemIconCall { get; set; }

    public void Setup()
    {
        foreach (var tile in items)
            tile.Setup(this);
    }

    public void ChangeViewToShop(MenuViewDescriptor view, int category, int item)
    {
        if (view == MenuViewDescriptor.ShopUsableItemsView && hasInventory)
            Open(MenuViewType.Inventory, new InventoryInitViewData(item, category));
        else if (view == MenuViewDescriptor.ShopOutfitsView)
            Open(MenuViewType.OutfitsOverview, new OutfitOverviewData((OutfitType)category));
        else if (view == MenuViewDescriptor.ShopWeaponsView)
            Open(MenuViewType.WeaponOverview, new WeaponOverviewData((WeaponTypes)category));
    }

    private static void Open(MenuViewType type, IMenuViewData data)
    {
        var menu = MainMenuManager.Instance;
        if (!menu.IsMenuShown)
            menu.ShowMenu(true);
        menu.ShowView(type, data);
    }
}
