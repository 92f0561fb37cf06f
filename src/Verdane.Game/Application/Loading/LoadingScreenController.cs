namespace Verdane.Game.Application;

/// <summary>The screen shown while scenes load: a description, a tip and a bar that never jumps.</summary>
public sealed class LoadingScreenController : Component
{
    private const float ShowFullLoadedBarTime = 0.25f;
    private const float ProgressReadyForScaneChange = SceneLoad.ReadyProgress;

    /// <summary>Where the bar waits for whatever else has to be done, and where the tip changes.</summary>
    private const float Halfway = 0.5f;

    [Wired] internal SceneObject connectingPanel;
    [Wired] internal Label descriptionText;
    [Wired] internal Gauge loadingBar;
    [Wired] internal SceneObject loadingScreenBackground;
    internal SceneObject? logo;
    internal TipsController? tips;
    internal string loadingMenuDescriptionLocKey = "";
    internal string loadingGameDescriptionLocKey = "";

    /// <summary>Bar lengths a second.</summary>
    internal float maximumUploadSpeed = 0.25f;

    internal float disableLoadingScreenIncrementSpeed = 0.75f;

    private static LoadingScreenController? shown;
    private static float lastLoadingBarValue;

    private Routine? sessionProgress;
    private bool wasTipSet;
    private bool wasTipSetSecondTime;

    public static bool IsLoadingScreenEnabled => shown.Exists();

    /// <summary>The game is still on its way into a shared room.</summary>
    private static bool IsWaitingForRoom =>
        LobbyManager.Current is { IsConnectedToGame: false } && !RoomSettingsController.Instance.IsSinglePlayer;

    private bool IsBarFull => loadingBar.Value >= 1;

    public static bool HasLastLoadingBarFinished() => lastLoadingBarValue >= ProgressReadyForScaneChange;

    public void ShowLoadingScreen() => EnableLoadingScreen(LocalizationController.Text(loadingMenuDescriptionLocKey));

    public void ShowLoadingScreen(float totalTimeToLoad, string description)
    {
        EnableLoadingScreen(description);
        TakeUpBar();
        StartRoutine(FillOverTime((1 - loadingBar.Value) / totalTimeToLoad));
    }

    public void ShowLoadingScreenRelayNetwork()
    {
        EnableLoadingScreen(LocalizationController.Text(loadingGameDescriptionLocKey));
        if (IsWaitingForRoom)
            DisplayConnecting();
        if (sessionProgress is { IsRunning: true })
            return;
        StopRoutines();
        sessionProgress = StartRoutine(FollowSession());
    }

    /// <summary>Follows a scene load, and holds the scene back until the bar is full, or halfway if the scene has a wait of its own.</summary>
    public void UpdateLoadingBar(SceneLoad load, bool isFirstHalf = false) => StartRoutine(FollowLoad(load, isFirstHalf ? Halfway : 1));

    /// <summary>One frame's step towards a value.</summary>
    public void UpdateLoadingBar(float progress) => AddToLoadingBarValue(GetFrameProgress(progress - loadingBar.Value));

    public float GetFrameProgress(float increment) => MathF.Min(increment, maximumUploadSpeed * Time.Delta);

    public void AddToLoadingBarValue(float value) => lastLoadingBarValue = loadingBar.Value = Scalar.Clamp01(loadingBar.Value + value);

    public void FillBarThenDisableLoading()
    {
        StopRoutines();
        if (Object.IsActiveInHierarchy)
            StartRoutine(FillAndHide());
    }

    public void FinishLoadingScreenAfterGameSceneLaunched()
    {
        EnableLoadingScreen(LocalizationController.Text(loadingGameDescriptionLocKey));
        loadingBar.Value = lastLoadingBarValue;
        FillBarThenDisableLoading();
    }

    public void DisplayConnecting()
    {
        connectingPanel.SetActive(true);
        SetDescription("");
    }

    public void SetDescription(string? description) => descriptionText.Text = description ?? "";

    public void DisableLoadingScreen()
    {
        // Another one may have come up meanwhile.
        if (shown == this)
            shown = null;
        connectingPanel.SetActive(false);
        loadingScreenBackground.SetActive(false);
        ShowDetails(false);
        SetDescription("");
    }

    /// <summary>The scene may go while its screen still shows.</summary>
    protected override void OnDestroy()
    {
        if (shown == this)
            shown = null;
    }

    private void EnableLoadingScreen(string? description)
    {
        shown = this;
        connectingPanel.SetActive(false);
        SetDescription(description);
        loadingScreenBackground.SetActive(true);

        // That platform draws its own loading space in front of ours.
        var hasDetails = GlobalSettings.applicationSettings.TargetPlatform != TargetPlatform.SteamVR;
        ShowDetails(hasDetails);
        if (hasDetails && !wasTipSet)
            tips?.SetRandomTip();
        wasTipSet |= hasDetails;
    }

    private void ShowDetails(bool show)
    {
        loadingBar.Object.SetActive(show);
        descriptionText.Object.SetActive(show);
        logo?.SetActive(show);
        tips?.Object.SetActive(show);
    }

    /// <summary>Goes on where the screen of the scene before left off, so that the player sees one bar.</summary>
    private void TakeUpBar()
    {
        loadingBar.Value = HasLastLoadingBarFinished() ? 0 : lastLoadingBarValue;

        // This screen has just brought another tip.
        wasTipSetSecondTime |= loadingBar.Value >= Halfway;
    }

    private void TryToChangeTip()
    {
        if (wasTipSetSecondTime || loadingBar.Value <= Halfway)
            return;
        wasTipSetSecondTime = true;
        tips?.SetRandomTip();
    }

    private IEnumerator<Wait> FillOverTime(float speed)
    {
        while (!IsBarFull)
        {
            AddToLoadingBarValue(speed * Time.Delta);
            TryToChangeTip();
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> FollowLoad(SceneLoad load, float end)
    {
        load.HoldActivation = true;
        while (loadingBar.Value < end)
        {
            UpdateLoadingBar(load.Progress >= ProgressReadyForScaneChange ? end : load.Progress * end);
            yield return Wait.Frame;
        }

        load.HoldActivation = false;
    }

    private IEnumerator<Wait> FollowSession()
    {
        TakeUpBar();
        while (!IsBarFull)
        {
            TryToChangeTip();
            UpdateLoadingBar(Halfway);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> FillAndHide()
    {
        while (!IsBarFull)
        {
            AddToLoadingBarValue(disableLoadingScreenIncrementSpeed * Time.Delta);
            yield return Wait.Frame;
        }

        yield return Wait.Seconds(ShowFullLoadedBarTime);
        DisableLoadingScreen();
    }
}
