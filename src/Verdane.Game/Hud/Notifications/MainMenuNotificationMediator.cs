/*
 * Ties the multiplayer button's no-internet response to the matching notice from creation until
 * destruction, using the one cached EventHandler so that the removal matches the subscription.
 */
namespace Verdane.Game.Hud;

/// <summary>Tells why multiplayer cannot be entered.</summary>
public sealed class MainMenuNotificationMediator : NotificationMediator
{
    [Wired] internal EnterMultiplayerButton enterMultiplayer;

    protected override void AwakeSubscribe() => enterMultiplayer.NoInternetResponse += EventHandler.ShowNoInternetNotification;

    protected override void OnDestroyUnsubscribe() => enterMultiplayer.NoInternetResponse -= EventHandler.ShowNoInternetNotification;
}
