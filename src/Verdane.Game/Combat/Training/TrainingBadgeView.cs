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

    // Starts high, so that only a rise seen while the view exists is celebrated.
    private int prevBadgeLvl = int.MaxValue;

    private static ProjectPredefinedData Settings => ProjectPredefinedValuesController.Instance.projectSettingsData;

    public void UpdateView()
    {
        var progress = PlayerSaveController.CurrentPlayerSave.GetTrainingBadgeLvl();
        var level = (int)progress;
        ChangeBadgesImage(level);
        if (progress >= Settings.maxWeaponLevel)
        {
            MaxLevelReached();
            return;
        }

        SetProgressBar(progress - level);
        foreach (var text in titleTexts)
            text.Text = LocalizationController.Text(ranksTitleKey[Math.Min(level, ranksTitleKey.Count - 1)]);

        if (prevBadgeLvl < level)
            levelUpEffect.StartEffect(level);

        prevBadgeLvl = level;
    }

    protected override void OnStart() => PlayerSaveController.OnTrainingLevelIncrease += OnTrained;

    protected override void OnDestroy() => PlayerSaveController.OnTrainingLevelIncrease -= OnTrained;

    protected override void OnEnable()
    {
        titleText.Text = LocalizationController.Text(TitleTextLocalizedKey, Settings.lvlForBadgeLvl);
        maxedLvlUI?.SetActive(false);
        UpdateView();
    }

    private void OnTrained(TrainingCategory category) => UpdateView();

    private void SetProgressBar(float progress)
    {
        foreach (var (index, bar) in progressBars.Index())
            bar.Value = Scalar.Clamp01(progress * progressBars.Count - index);
    }

    private void ChangeBadgesImage(int level)
    {
        currentBadge.SetRank(level);
        nextBadge.SetRank(level + 1);
    }

    private void MaxLevelReached()
    {
        foreach (var bar in progressBars)
            bar.Object.SetActive(false);

        currentBadge.Object.SetActive(false);
        if (maxedLvlUI is null)
        {
            badgeTitleText.Text = LocalizationController.Text(MaxLevelLocalization);
            return;
        }

        weaponLvlingUI.SetActive(false);
        maxedLvlUI.SetActive(true);
    }
}
