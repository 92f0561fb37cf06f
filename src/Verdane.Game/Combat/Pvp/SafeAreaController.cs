/*
 * Listens to a trigger for the local player and, on entering or leaving, switches immortality,
 * notes the state in the health's IsInSaveZone and shows a passing notice. Outside PVP rooms
 * nothing is subscribed, so the area has no effect there.
 */
namespace Verdane.Game.Combat;

/// <summary>In a PVP room, makes the local player immortal while inside.</summary>
public sealed class SafeAreaController : Component
{
    [Wired] internal LocalPlayerTriggerEvents triggerDelegate;
    internal float notificationTimeToDisappear = 6;
    internal string localization_StayInSafeArea = "StayInSafeArea";
    internal string localization_LeaveSafeArea = "LeaveSafeArea";

    protected override void OnStart()
    {
        if (!RoomSettingsController.Instance.IsRoomPVP)
            return;
        triggerDelegate.onTriggerEnter += OnEntered;
        triggerDelegate.onTriggerExit += OnLeft;
    }

    private void OnEntered(Collider player) => SetSafe(true, localization_StayInSafeArea);

    private void OnLeft(Collider player) => SetSafe(false, localization_LeaveSafeArea);

    private void SetSafe(bool isSafe, string noticeKey)
    {
        // IsInSaveZone doubles as the guard: a second entry without a leave between does nothing,
        // so immortality is not set again and the notice is not repeated.
        if (PlayerIdentity.LocalPlayerInstance?.Health is not { } health || health.IsInSaveZone == isSafe)
            return;
        health.SetImmortality(isSafe);
        health.IsInSaveZone = isSafe;
        PopupWindowsManager.Instance.ShowPopup(
            new NotificationInfoData(noticeKey, NotificationPopupType.Temporal, notificationTimeToDisappear));
    }
}
