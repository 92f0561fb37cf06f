/*
 * Draws an enemy's health as a front bar, and behind it a bar that trails after a loss.
 * UpdateHealth puts both bars at the new value; SetupDecreasingHpBar then raises the rear one
 * again by what was lost, so it has to be called second. OnFrame waits out a short delay and
 * lowers the rear bar to the front one. Visibility is worked out anew from flags and user settings
 * whenever health, the skill or the settings change. Static events announce each instance as it is
 * enabled and disabled.
 */
namespace Verdane.Game.Hud;

/// <summary>An enemy's level, title and health bar, with a second bar behind it that shows what was just lost.</summary>
public sealed class EnemyHealthUI : Component
{
    [Wired] internal SceneObject healthCanvas;
    [Wired] internal SceneObject lostHealthCanvas;
    [Wired] internal SceneObject enemyInfoCanvas;
    [Wired] internal Gauge healthSlider;
    [Wired] internal Gauge lostHealthSlider;
    [Wired] internal Label level;
    [Wired] internal Label title;
    internal SceneObject? boostedStatsIcon;
    internal bool hideUiAfterDeath = true;
    internal float timeToStartDecreasingLostHpBar = 0.15f;
    internal float lostHpBarDecreasingTime = 0.25f;

    private bool hasHpChanged;
    private float startDecreasingLostHpBarCounter;
    private float lostHpBarDecreasingTimeCounter;
    private float lostHealthStartValue;
    /// <summary>
    /// The part of the loss that the rear bar has yet to fall, as a fraction of the whole bar.
    /// </summary>
    private float cumulatedLostHp;
    private bool isVisibleSkillUnlocked;
    private bool shouldDisplayHealthUi;
    private bool shouldDisplayUiIfDeath;
    private bool isHealthDisplayOptionEnabled;
    private bool isZombieInfoOptionEnabled;

    public static event Action<EnemyHealthUI>? OnEnableEvent;
    public static event Action<EnemyHealthUI>? OnDisableEvent;

    public bool ShouldDisplayHealth =>
        shouldDisplayHealthUi && shouldDisplayUiIfDeath && isVisibleSkillUnlocked && isHealthDisplayOptionEnabled;

    /// <summary>
    /// An empty or fully transparent title covers nothing, even if its rectangle overlaps the mark.
    /// </summary>
    public bool IsTitleUnder(UiRect mark) =>
        title.Text.Length > 0 && title.Rect.DrawnAlpha > 0 && title.Rect.ScreenArea.Overlaps(mark.ScreenArea);

    /// <param name="isVisible">Whether the player has the skill that reveals health.</param>
    public void SetVisible(bool isVisible)
    {
        isVisibleSkillUnlocked = isVisible;
        lostHealthSlider.Value = healthSlider.Value;
        CheckSettingsAndSetVisibility();
    }

    public void SetTexts(int level, string title, bool shouldEnableBoostedStatsIcon)
    {
        this.level.Text = level.ToString();
        this.title.Text = title;
        boostedStatsIcon?.SetActive(shouldEnableBoostedStatsIcon);
    }

    public void UpdateHealth(int health, int maxHp, bool showHealthBarOnFull)
    {
        // These flags have to be set before the visibility check below, which reads them.
        shouldDisplayHealthUi = health < maxHp || showHealthBarOnFull;
        shouldDisplayUiIfDeath = health > 0 || !hideUiAfterDeath;
        CheckSettingsAndSetVisibility();
        healthSlider.Value = lostHealthSlider.Value = (float)health / maxHp;
    }

    /// <summary>The delay is not restarted, so that the bar keeps falling through a burst of hits.</summary>
    public void SetupDecreasingHpBar(float lostHealth)
    {
        lostHpBarDecreasingTimeCounter = 0;
        cumulatedLostHp += lostHealth;
        // After a fall from 80 to 50 of 100 the front bar is at 0.5, and a loss of 0.3 puts the
        // rear one back at 0.8. What remains of earlier hits is added on top.
        lostHealthSlider.Value = healthSlider.Value + cumulatedLostHp;
        lostHealthStartValue = lostHealthSlider.Value;
        hasHpChanged = true;
    }

    public void StopDecreasingHpBar()
    {
        lostHealthSlider.Value = healthSlider.Value;
        hasHpChanged = false;
        // Only here does the delay start anew, so the next hit after a finished fall waits again.
        startDecreasingLostHpBarCounter = 0;
        lostHpBarDecreasingTimeCounter = 0;
        cumulatedLostHp = 0;
    }

    public void CheckSettingsAndSetVisibility()
    {
        UpdateVisibilitySettings();
        SetHealthSlidersActive(ShouldDisplayHealth);
        // Level and title need neither the skill nor a wounded enemy, only their own setting and
        // the rule about death.
        enemyInfoCanvas.SetActive(shouldDisplayUiIfDeath && isZombieInfoOptionEnabled);
    }

    protected override void OnEnable()
    {
        UserGameSettings.OnUserSettingsSave += CheckSettingsAndSetVisibility;
        OnEnableEvent?.Invoke(this);
    }

    protected override void OnDisable()
    {
        UserGameSettings.OnUserSettingsSave -= CheckSettingsAndSetVisibility;
        // Drops a fall in progress, so that the panel does not resume it when it is enabled again.
        StopDecreasingHpBar();
        OnDisableEvent?.Invoke(this);
    }

    protected override void OnFrame()
    {
        if (!hasHpChanged)
            return;
        startDecreasingLostHpBarCounter += Time.Delta;
        // Checked before the division in LowerLostHealth, so a decreasing time of zero ends the
        // fall and never divides.
        if (lostHpBarDecreasingTimeCounter >= lostHpBarDecreasingTime)
            StopDecreasingHpBar();
        else if (startDecreasingLostHpBarCounter >= timeToStartDecreasingLostHpBar)
            LowerLostHealth();
    }

    /// <summary>
    /// Slow at first, then fast: halfway through the time only an eighth of the way is done.
    /// </summary>
    private static float Ease(float x) => x * x * x;

    private void UpdateVisibilitySettings()
    {
        isHealthDisplayOptionEnabled = UserGameSettings.CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings.ZombieHealth);
        isZombieInfoOptionEnabled = UserGameSettings.CheckInterfaceDisplaySettings(UserInterfaceDisplaySettings.ZombieInfo);
    }

    private void SetHealthSlidersActive(bool isActive)
    {
        healthCanvas.SetActive(isActive);
        lostHealthCanvas.SetActive(isActive);
    }

    private void LowerLostHealth()
    {
        var before = lostHealthSlider.Value;
        lostHealthSlider.Value = Scalar.Mix(
            lostHealthStartValue,
            healthSlider.Value,
            Ease(lostHpBarDecreasingTimeCounter / lostHpBarDecreasingTime));
        // Takes off what this frame has drained, so that the next hit adds only the rest. If 0.3
        // has shrunk to 0.26, a further loss of 0.1 starts the bar 0.36 above the health.
        cumulatedLostHp -= before - lostHealthSlider.Value;
        lostHpBarDecreasingTimeCounter += Time.Delta;
    }
}
