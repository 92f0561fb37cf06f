/*
 * Opens on request when given LoadingWindowData, and by itself at the start of a play scene; in
 * other scenes OnStart unmutes the master sound and takes the screen down. Hiding waits one frame
 * before it has the bar filled and the sound unmuted.
 */
namespace Verdane.Game.Application;

/// <summary>The loading popup of the top-down builds: it mutes the game and covers the screen.</summary>
[RunOrder(RunOrderAttribute.Early - 10)]
public sealed class TopDownLoadingScreenController : PopupWindowBase
{
    [Wired] internal SceneObject loadingScreenUI;
    [Wired] internal LoadingScreenController loadingScreenController;
    internal bool shouldAutoDisableLoadingScreen;

    public override PopupType PopupType => PopupType.Loading;

    public override void ShowPopupWindow(PopupWindowData data, Action<PopupResult>? callback)
    {
        if (data is LoadingWindowData)
            EnableLoadingScreen();
        else
            Log.Error($"Type {data.GetType().Name} is not supported by LoadingSphereController.", this);
    }

    public override void HidePopupWindow() => StartRoutine(HideNextFrame());

    public void DisableLoadingScreen()
    {
        loadingScreenController.FillBarThenDisableLoading();
        MixerController.Instance.MuteSounds(MixerController.SoundType.Master, false);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (GameSceneManager.IsActiveSceneAPlayScene())
        {
            EnableLoadingScreen();
        }
        else
        {
            MixerController.Instance.MuteSounds(MixerController.SoundType.Master, false);
            loadingScreenController.DisableLoadingScreen();
        }

        // Has to come after the branch above, since EnableLoadingScreen stops routines and would
        // cancel this hide.
        if (shouldAutoDisableLoadingScreen)
            HidePopupWindow();
    }

    private void EnableLoadingScreen()
    {
        MixerController.Instance.MuteSounds(MixerController.SoundType.Master, true);
        // Drops a hide still waiting for its frame, which would otherwise close the screen just
        // shown and unmute the game.
        StopRoutines();
        loadingScreenUI.SetActive(true);
        loadingScreenController.ShowLoadingScreenRelayNetwork();
    }

    private IEnumerator<Wait> HideNextFrame()
    {
        yield return Wait.Frame;
        DisableLoadingScreen();
    }
}
