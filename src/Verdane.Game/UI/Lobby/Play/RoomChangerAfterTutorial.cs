/*
 * Leaves the present session and quick-joins a default room once the next scene has started.
 * ChangeRoom shows the loading window, fades out, leaves the session and raises a static flag; the
 * flag outlives this object, and the changer of the next scene finds it in OnStart and begins the
 * delayed join. A failed join ends in AbortQuickJoin.
 */
using Verdane.Protocol;

namespace Verdane.Game.UI;

/// <summary>Takes the player from the tutorial's room, through the main menu, into a shared one.</summary>
public sealed class RoomChangerAfterTutorial : SceneSingleton<RoomChangerAfterTutorial>
{
    /// <summary>Set by the changer of the scene that is left, for the one of the scene that follows.</summary>
    private static bool shouldJoinToGameOnEnable;

    public readonly WiredEvent OnRoomChange = new();

    internal MainMenuManagerBase? menuManager;
    internal string LoadingWindowTextKey = "Loading_JoinGame";
    internal float quickJoinDelay = 4;

    private Routine? quickJoin;

    public void ChangeRoom()
    {
        PopupWindowsManager.Instance.ShowPopup(
            new LoadingWindowData(LoadingWindowTextKey, haveProgress: false, disableAfterFinishLoad: false, clearCameraTarget: false));
        menuManager?.Object.SetActive(true);
        OpenLobbyPanelAndChangeRoom();
        OnRoomChange.Raise();
    }

    public void OpenLobbyPanelAndChangeRoom()
    {
        ScreenEffectsController.Current?.FadeEffect.FadeOut(LobbyManager.ScreenFadeDelay);
        LobbyManager.Instance.LeaveSession();
        shouldJoinToGameOnEnable = true;
    }

    public void QuickJoinDelayed()
    {
        // Lowered before the join begins, so that a later scene does not start another one.
        shouldJoinToGameOnEnable = false;
        LobbyManager.Instance.OnJoinFailed += OnJoinRoomFailed;
        quickJoin = StartRoutine(DelayedQuickJoin.Run(quickJoinDelay, ChooseDefaultRoom));
    }

    /// <summary>
    /// Serves both as a cancel and as the answer to a failed join. It may be called with no join
    /// pending: the routine is then null, and removing a handler that was not added does nothing.
    /// </summary>
    public void AbortQuickJoin()
    {
        quickJoin?.Stop();
        LobbyManager.Instance.OnJoinFailed -= OnJoinRoomFailed;
        PopupWindowsManager.Instance.HidePopup(PopupType.Loading);
    }

    protected override void OnStart()
    {
        if (shouldJoinToGameOnEnable)
            QuickJoinDelayed();
    }

    protected override void OnDestroy()
    {
        LobbyManager.Current?.OnJoinFailed -= OnJoinRoomFailed;
        base.OnDestroy();
    }

    /// <summary>
    /// Handed to the delayed join as a callback, so the default scene and the forced single-player
    /// setting are read when it is called, not when the wait is set up.
    /// </summary>
    private static void ChooseDefaultRoom() => RoomSettingsController.Instance.SetRoomProperties(
        ProjectPredefinedValuesController.Instance.Data.defaultScene,
        isPvp: false,
        isSinglePlayer: RemoteConfigController.Instance.GetForcedSingleplayer());

    private void OnJoinRoomFailed(CloseReason? reason) => AbortQuickJoin();
}
