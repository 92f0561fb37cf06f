namespace Verdane.Game.Items;

/// <summary>A tile that only leads to the outfits view.</summary>
public sealed class LinkOutfitViewItem : EquippedViewItem
{
    public override void OnClickedItem() => ClickCallback?.Invoke(MenuViewDescriptor.ShopOutfitsView, -1, -1);
}
