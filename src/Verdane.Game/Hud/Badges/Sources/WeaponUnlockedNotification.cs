/*
 * Sets the badge of a shop cell from the weapon it displays. Enabling the badge or showing an item
 * evaluates it against the NewItems of WeaponNotificationsController; pressing the cell's button
 * clears it and claims the weapon there, which also lowers the category's badge.
 */
namespace Verdane.Game.Hud;

/// <summary>The badge of a shop cell whose weapon has just become available. It follows what the cell shows.</summary>
public sealed class WeaponUnlockedNotification : NotificationNode
{
    [Wired] internal ItemsCollection weapons;
    [Wired] internal ItemDisplayPanel itemPanel;

    /// <summary>
    /// Null for an empty cell or an outfit, which leaves the badge cleared and nothing to claim.
    /// </summary>
    private Item? Weapon => itemPanel.ItemData is null or Outfit ? null : weapons.GetItem(itemPanel.ItemId);

    public void TrySetWeaponUnlockedNotification()
    {
        ClaimAll();
        if (Weapon is { } weapon && WeaponNotificationsController.Current?.NewItems.Contains(weapon) == true)
            SetNotification(1);
    }

    public void RemoveNotification(IListItemDisplayable pressed)
    {
        ClaimAll();
        if (Weapon is { } weapon)
            WeaponNotificationsController.Current?.ClaimNotification(weapon);
    }

    protected override void OnCreate()
    {
        itemPanel.OnItemShown += TrySetWeaponUnlockedNotification;
        itemPanel.OnItemButtonPressedEvent += RemoveNotification;
    }

    protected override void OnEnable() => TrySetWeaponUnlockedNotification();
}
