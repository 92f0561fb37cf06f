namespace Verdane.Game.AppearanceShops;

/// <summary>The item in an equipment slot. It opens the inventory.</summary>
public sealed class EquippedUsableItemViewItem : EquippedSlotViewItem
{
    [Wired] internal Image icon;

    protected override void UpdateViewItem()
    {
        var item = ShownItem;
        icon.Object.SetActive(item is not null);
        icon.Sprite = item?.GetIcon();
        Show(item, IsLocked);
    }
}
