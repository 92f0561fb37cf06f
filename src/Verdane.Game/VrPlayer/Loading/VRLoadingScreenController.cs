namespace Verdane.Game.VrPlayer;

/// <summary>The loading popup of a headset: the player waits in a quiet place, which has its own screen.</summary>
[RunOrder(RunOrderAttribute.Early - 10)]
public sealed class VRLoadingScreenController : PopupWindowBase, IPopupSelfAdd
{
    private const float CameraFadeOutDelay = 3;

    /// <summary>How much of that it takes the bar to fill up.</summary>
    private const float FillTime = 1;

    /// <summary>For what takes but a moment, and leaves the player where they are.</summary>
    [Wired] internal LoadingSphereController sphere;

    public override PopupType PopupType => PopupType.Loading;

    private static LoadingRigController Rig => LoadingRigController.Instance;

    public override void ShowPopupWindow(PopupWindowData data, Action<PopupResult>? callback)
    {
        if (data is LoadingWindowData { clearCameraTarget: false, haveProgress: false, messageKey: "" })
            sphere.ShowPopupWindow(data, callback);
        else if (data is LoadingWindowData loading)
            Follow(loading);
        else
            Log.Error($"Type {data.GetType().Name} is not supported by LoadingSphereController.", this);
    }

    public override void HidePopupWindow()
    {
        if (sphere.Object.IsActive)
        {
            sphere.HidePopupWindow();
            return;
        }

        StopRoutines();
        StartRoutine(EnterWorld());
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (GameSceneManager.IsActiveSceneAPlayScene())
            EnableLoadingScreen();
        else
            ShowWorld();
    }

    private static void ShowWorld()
    {
        Rig.LoadingScreenController.DisableLoadingScreen();
        Rig.DisableRig();
        CameraController.Current?.EnableGameplayCamera();
        MixerController.Instance.MuteSounds(MixerController.SoundType.Master, false);
    }

    private void Follow(LoadingWindowData loading)
    {
        EnableLoadingScreen();
        if (!loading.disableAfterFinishLoad)
            return;

        loading.onProgressChange += (progress, _) =>
        {
            if (progress >= 1)
                HidePopupWindow();
        };
    }

    private void EnableLoadingScreen()
    {
        MixerController.Instance.MuteSounds(MixerController.SoundType.Master, true);
        StopRoutines();
        CameraController.Current?.DisableGameplayCamera();
        Rig.EnableRig();
        Rig.LoadingScreenController.ShowLoadingScreenRelayNetwork();
    }

    /// <summary>Once the player is there, the level gets a moment to settle, and a film at its start is seen to its end.</summary>
    private IEnumerator<Wait> EnterWorld()
    {
        yield return Wait.Until(static () => GameManager.Current is null || PlayerIdentity.LocalPlayerInstance.Exists());
        yield return Wait.Seconds(CameraFadeOutDelay - FillTime);
        yield return Wait.Until(static () => !GameManager.IsGettingReady);
        Rig.LoadingScreenController.FillBarThenDisableLoading();
        yield return Wait.Seconds(FillTime);
        ShowWorld();
    }
}
