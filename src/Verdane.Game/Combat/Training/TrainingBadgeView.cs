/*
 * Derives a whole badge level and a fraction towards the next from the current save, then draws
 * badges, bars and titles from them. UpdateView does the work, both on enabling and after each
 * OnTrainingLevelIncrease, and remembers in shown what it drew so that the next call can detect a
 * rise.
 */
namespace Verdane.Game.Combat;

/// <summary>The badge that all training levels earn together, and the way to the next.</summary>
public sealed class TrainingBadgeView : Component
{
    private const string TitleTextLocalizedKey = "TrainingBadge_ProgressText";
    private const string MaxLevelLocalization = "TrainingBadge_MaxLevel";

    internal List<string> ranksTitleKey = [];
    internal List<Gauge> progressBars = [];
    [Wired] internal BadgeSelector currentBadge;
    [Wired] internal BadgeSelector nextBadge;
    internal List<Label> titleTexts = [];
    [Wired] internal TrainingBadgeLevelUp levelUpEffect;
    [Wired] internal Label badgeTitleText;
    [Wired] internal Label titleText;
    [Wired] internal SceneObject weaponLvlingUI;
    internal SceneObject? maxedLvlUI;

    /// <summary>Only a rise of the survivor who was shown last is celebrated.</summary>
    private (PlayerCharacterSave? Trainee, int Level) shown;

    private static ProjectPredefinedData Settings => ProjectPredefinedValuesController.Instance.projectSettingsData;

    public void UpdateView()
    {
        var trainee = PlayerSaveController.CurrentPlayerSave;
        var progress = trainee.GetTrainingBadgeLvl();
        // The cast cuts off the fraction: a progress of 3.4 is level 3 with the bars at 0.4 of the
        // way.
        var level = (int)progress;
        ChangeBadgesImage(level);
        var isMaxed = progress >= Settings.maxWeaponLevel;
        MaxLevelReached(isMaxed);
        if (isMaxed)
            return;

        SetProgressBar(progress - level);
        // Levels beyond the list reuse its last key, so the list needs at least one key wherever
        // there are titles.
        foreach (var text in titleTexts)
            text.Text = LocalizationController.Text(ranksTitleKey[Math.Min(level, ranksTitleKey.Count - 1)]);

        // This must compare before shown is overwritten below. On the first view Trainee is null,
        // so opening the window celebrates nothing.
        if (shown.Trainee == trainee && shown.Level < level)
            levelUpEffect.StartEffect(level);

        shown = (trainee, level);
    }

    protected override void OnStart() => PlayerSaveController.OnTrainingLevelIncrease += OnTrained;

    protected override void OnDestroy() => PlayerSaveController.OnTrainingLevelIncrease -= OnTrained;

    protected override void OnEnable()
    {
        titleText.Text = LocalizationController.Text(TitleTextLocalizedKey, Settings.lvlForBadgeLvl);
        UpdateView();
    }

    private void OnTrained(TrainingCategory category) => UpdateView();

    private void SetProgressBar(float progress)
    {
        // The bars fill one after another: with 4 bars, 0.6 becomes 2.4, giving 1, 1, 0.4 and 0.
        foreach (var (index, bar) in progressBars.Index())
            bar.Value = Scalar.Clamp01(progress * progressBars.Count - index);
    }

    private void ChangeBadgesImage(int level)
    {
        currentBadge.SetRank(level);
        nextBadge.SetRank(level + 1);
    }

    private void MaxLevelReached(bool isMaxed)
    {
        foreach (var bar in progressBars)
            bar.Object.SetActive(!isMaxed);

        currentBadge.Object.SetActive(!isMaxed);
        // Without a maxedLvlUI to replace it, weaponLvlingUI stays visible even at the top level.
        weaponLvlingUI.SetActive(maxedLvlUI is null || !isMaxed);
        maxedLvlUI?.SetActive(isMaxed);
        if (isMaxed)
            badgeTitleText.Text = LocalizationController.Text(MaxLevelLocalization);
    }
}
