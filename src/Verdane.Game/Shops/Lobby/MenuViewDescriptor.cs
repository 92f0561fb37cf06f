namespace Verdane.Game.Shops;

/// <summary>Where a tile or a button leads in the shop.</summary>
public enum MenuViewDescriptor
{
    ShopWeaponsView = 1,
    ShopOutfitsView = 2,
    ShopUsableItemsView = 3,
}
