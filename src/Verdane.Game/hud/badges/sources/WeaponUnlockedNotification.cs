/*
 * Looks up the cell's weapon once at start and raises the badge while the controller lists that
 * weapon as new. Disabling the cell only lowers the badge, so it can return on the next enable;
 * pressing the item also claims the weapon with the controller.
 */
namespace Verdane.Game.Hud;

/// <summary>The badge of a shop cell whose weapon has just come on sale.</summary>
public sealed class WeaponUnlockedNotification : NotificationNode
{
    [Wired] internal ItemsCollection weapons;
    [Wired] internal ItemDisplayPanel itemPanel;

    private Item? item;

    public void TrySetWeaponUnlockedNotification()
    {
        if (item is not null && WeaponNotificationsController.Current?.NewItems.Contains(item) == true)
            SetNotification(1);
    }

    public void RemoveNotification(IListItemDisplayable pressed)
    {
        ClaimNotification(1);
        if (item is not null)
            WeaponNotificationsController.Current?.ClaimNotification(item);
    }

    protected override void OnStart()
    {
        item = weapons.GetItem(itemPanel.ItemId);
        TrySetWeaponUnlockedNotification();
        itemPanel.OnItemButtonPressedEvent += RemoveNotification;
    }

    /// <summary>
    /// Does nothing while item is still null, so OnStart tries again after its lookup.
    /// </summary>
    protected override void OnEnable() => TrySetWeaponUnlockedNotification();

    protected override void OnDisable() => ClaimNotification(1);

    protected override void OnDestroy() => itemPanel.OnItemButtonPressedEvent -= RemoveNotification;
}
