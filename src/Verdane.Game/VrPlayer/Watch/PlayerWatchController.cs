/*
 * Keeps the watch face up to date in two ways. Health, regeneration and stamina are redrawn by
 * events that are hooked up while the component is enabled, whereas the heart, the time and the
 * test of the wearer's gaze run each frame. An unbroken look adds up in timer, which opens the
 * detailed window once it is long enough; looking away or disabling the watch sets it back and
 * closes the window.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>A watch that shows how its wearer is, and more to whoever keeps looking at it.</summary>
public sealed class PlayerWatchController : Component
{
    private const string PercentFormat = "{0}%";

    [Wired] internal ColorPalette colorPalette;
    internal QuestStepController? lookAtWatchStep;
    [Wired] internal Label healthValueText;
    [Wired] internal Gauge healthFillBar;
    [Wired] internal Gauge healthRegenFillBar;
    [Wired] internal Image heart;
    [Wired] internal Image hpBackground;
    [Wired] internal Label staminaValueText;
    [Wired] internal Gauge staminaFillBar;
    [Wired] internal Label timeText;
    [Wired] internal Label amPmText;

    /// <summary>The seconds that a heartbeat takes, by the share of health that is left.</summary>
    [Wired] internal Curve heartBeatEvaluation;

    [Wired] internal WatchDetailedUI watchDetailedUI;
    [Wired] internal PlayerWatchStatusWindowController playerWatchDetails;
    [Wired] internal PlayerHealth playerHealth;
    [Wired] internal StaminaController staminaController;
    [Wired] internal PlayerStatsRestorer playerStatsRestorer;
    internal float timeToShowHoveringUI = 0.6f;

    /// <summary>How far from its middle the eyes may rest.</summary>
    internal float pointerMaxDistance = 0.06f;

    /// <summary>The greatest cosine between where the watch faces and where its wearer looks.</summary>
    internal float watchAngle = -0.7f;

    /// <summary>
    /// Must not become readonly: Advance would then change a copy of the struct, and the beat would
    /// stand still.
    /// </summary>
    private HeartBeat beat;
    private float beatSeconds = 1;
    private float timer;
    private int shownMinute = -1;

    /// <summary>Whether its wearer looks at it.</summary>
    public bool IsRead => timer > 0;

    /// <summary>Raised each time that the window opens.</summary>
    public WiredEvent OnWatchFocus { get; } = new();

    protected override void OnEnable()
    {
        playerHealth.OnHealthChange += ShowHealth;
        playerHealth.OnRegenStateChanged += ShowRegeneration;
        staminaController.OnStaminaUpdate += ShowStamina;
        UserGameSettings.OnUserSettingsSave += ForgetTime;
        if (lookAtWatchStep is { } step)
            OnWatchFocus.Add(step.UpdateQuestStep);
        // The events tell of changes alone, so what happened while the watch was disabled has to
        // be read here.
        ShowHealth(playerHealth.Hp);
        ShowRegeneration(playerHealth.IsRegeneratingHp);
        ShowStamina(staminaController.Value);
        ForgetTime();
    }

    protected override void OnDisable()
    {
        playerHealth.OnHealthChange -= ShowHealth;
        playerHealth.OnRegenStateChanged -= ShowRegeneration;
        staminaController.OnStaminaUpdate -= ShowStamina;
        UserGameSettings.OnUserSettingsSave -= ForgetTime;
        if (lookAtWatchStep is { } step)
            OnWatchFocus.Remove(step.UpdateQuestStep);
        LookAway();
    }

    protected override void OnFrame()
    {
        heart.Alpha = beat.Advance(Time.Delta, beatSeconds);
        // LookAway sets timer to 0, so it runs once at the end of a look and not on each frame
        // without one.
        if (IsLookedAt())
            Look();
        else if (timer > 0)
            LookAway();
        ShowTime(GameManager.Instance.WorldCycle.CurrentTime);
    }

    /// <summary>
    /// Math.Round takes a half to the even neighbour: a share of 0.125 gives 12.5 and shows as 12%.
    /// </summary>
    private static string Percent(float share) => string.Format(PercentFormat, Math.Round(share * 100));

    private bool IsLookedAt()
    {
        // Finds where the line of sight meets the plane of the watch face, and how far that is
        // from its middle. With the watch 0.4 straight ahead and facing the eyes, slant is -1 and
        // the dot product -0.4, so distance is 0.4 and the point is the middle itself. A distance
        // of 0 or less means that the plane is not in front of the eyes. The test for a slant of 0
        // keeps the division valid if watchAngle is ever set to 0 or more.
        var eyes = CameraController.Instance.MainCamera.Transform;
        var (toWatch, slant) = (Transform.Position - eyes.Position, Vector3.Dot(Transform.Forward, eyes.Forward));
        if (slant > watchAngle || slant == 0)
            return false;
        var distance = Vector3.Dot(toWatch, Transform.Forward) / slant;
        return distance > 0 && Vector3.Distance(eyes.Forward * distance, toWatch) < pointerMaxDistance;
    }

    private void Look()
    {
        timer += Time.Delta;
        // At 0.6 seconds and 72 frames a second the window opens on the 44th frame. IsShown then
        // keeps it from being opened, and OnWatchFocus from being raised, again during the same
        // look.
        if (timer < timeToShowHoveringUI || watchDetailedUI.IsShown)
            return;
        watchDetailedUI.ShowDetailedUI();
        playerWatchDetails.Refresh();
        OnWatchFocus.Raise();
    }

    private void LookAway()
    {
        timer = 0;
        playerWatchDetails.UnsubscribeEvents();
        watchDetailedUI.HideDetailedUI();
    }

    private void ShowHealth(int hp)
    {
        // Without the cast this would be a division of whole numbers, and 0 for anything below
        // full health.
        var share = (float)hp / playerHealth.MaxHp;
        healthValueText.Text = Percent(share);
        healthFillBar.Value = share;
        beatSeconds = heartBeatEvaluation.Evaluate(share);
        ShowTarget();
    }

    private void ShowRegeneration(bool isRegenerating)
    {
        hpBackground.Color = isRegenerating ? colorPalette.RedDarker : colorPalette.Black;
        ShowTarget();
    }

    /// <summary>
    /// The target is cut to whole points before it is divided. It is read again on a change of
    /// health or of regeneration, as no event of its own is listened to here.
    /// </summary>
    private void ShowTarget() =>
        healthRegenFillBar.Value = (int)playerStatsRestorer.GetTargetStatValue(PlayerStatType.Health) / (float)playerHealth.MaxHp;

    private void ShowStamina(float value)
    {
        var share = value / staminaController.MaxValue;
        staminaValueText.Text = Percent(share);
        staminaFillBar.Value = share;
    }

    /// <summary>
    /// No time of day gives minute -1, so the next frame writes the time anew, even within the same
    /// minute. Saved settings need that, since they may have changed the format.
    /// </summary>
    private void ForgetTime() => shownMinute = -1;

    private void ShowTime(float hours)
    {
        // Text is made just when the minute changes: 13.5 and 13.51 hours both give 810, so the
        // second is skipped.
        var minute = (int)(hours * 60);
        if (minute == shownMinute)
            return;
        shownMinute = minute;
        var format = UserGameSettings.Settings.timeFormat != 0 ? TimeFormatType._24H : TimeFormatType._12H;
        timeText.Text = TimeConverter.ConvertFloatToTime(hours, format, out var amPm);
        amPmText.Text = amPm;
    }
}
