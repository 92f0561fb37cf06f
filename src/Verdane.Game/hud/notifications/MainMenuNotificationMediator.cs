/*
 * Shows the no-internet notification when the multiplayer button reports that there is no
 * connection.
 */
namespace Verdane.Game.Hud;

/// <summary>Tells why multiplayer cannot be entered.</summary>
public sealed class MainMenuNotificationMediator : NotificationMediator
{
    [Wired] internal EnterMultiplayerButton enterMultiplayer;

    protected override void OnCreate() => enterMultiplayer.NoInternetResponse += EventHandler.ShowNoInternetNotification;

    /// <summary>
    /// The base class caches EventHandler, so this removes the delegate that OnCreate added.
    /// </summary>
    protected override void OnDestroy() => enterMultiplayer.NoInternetResponse -= EventHandler.ShowNoInternetNotification;
}
