/*
 * Passes itself to each tile in Setup, and in ChangeViewToShop turns a view descriptor into a menu
 * view with the data that it opens on.
 */
namespace Verdane.Game.AppearanceShops;

/// <summary>Owns the tiles of equipped things, and opens the view in which a clicked one can be changed.</summary>
public sealed class EquippedStuffViewsController : Component, IEquippedItemViewSetter
{
    internal List<EquippedViewItem> items = [];

    public RenderItemIcon? RenderItemIconCall { get; set; }

    public void Setup()
    {
        foreach (var tile in items)
            tile.Setup(this);
    }

    public void ChangeViewToShop(MenuViewDescriptor view, int category, int item)
    {
        var menu = MainMenuManager.Instance;
        // The meaning of category depends on the view: it is cast to an outfit or weapon type, or
        // handed on as a number to the inventory, which alone uses item. Other descriptors open
        // nothing.
        if (view == MenuViewDescriptor.ShopUsableItemsView)
            menu.ShowView(MenuViewType.Inventory, new InventoryInitViewData(item, category));
        else if (view == MenuViewDescriptor.ShopOutfitsView)
            menu.ShowView(MenuViewType.OutfitsOverview, new OutfitOverviewData((OutfitType)category));
        else if (view == MenuViewDescriptor.ShopWeaponsView)
            menu.ShowView(MenuViewType.WeaponOverview, new WeaponOverviewData((WeaponTypes)category));
    }
}
