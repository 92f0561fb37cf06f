namespace Verdane.Game.Hud;

/// <summary>The current quest step under the mini-map, or the level at which the next quest opens.</summary>
public sealed class MiniMapQuestPanel : Component
{
    [Wired] internal UiGroup canvasGroup;
    [Wired] internal Label questNameLabel;

    private static QuestsManager Quests => QuestsManager.Instance;

    /// <summary>A step of the followed quest, with its count when it needs more than one.</summary>
    public static string Describe(StoryQuestStep? step)
    {
        if (step is null || Quests.GetActiveQuestStepInfo(step) is not { } info)
            return "";
        var progress = step.progressToComplete >= 2 ? $"{Quests.GetActiveStepProgress(step)}/{step.progressToComplete}" : "";
        return $"{info.GetStoryQuestStepName()} {progress}";
    }

    public void Setup() => UpdateQuestStepProgress(Quests.GetFirstActiveStep());

    public void UpdateQuestStepProgress(StoryQuestStep? questStep)
    {
        if (questStep is null || Quests.GetActiveQuestStepInfo(questStep) is null)
            SetNoQuestText(null);
        else
            SetQuestStepProgress(questStep);
    }

    public void SetQuestStepProgress(StoryQuestStep questStep) => Show(Describe(questStep));

    public void SetNoQuestText(StoryQuest? completed) => Show(Quests.AreThereAnyQuestsAtHigherLevel() ? Quests.GetNoQuestsInfo() : null);

    protected override void OnStart()
    {
        Quests.OnQuestStepUpdate += UpdateQuestStepProgress;
        Quests.OnActivateQuestStepsChange += UpdateQuestStepProgress;
        Quests.OnQuestCompleted += SetNoQuestText;
        Quests.OnInitialized += Setup;
        LocalizationController.Instance.onLanguageChange += Setup;
        Setup();
    }

    protected override void OnDestroy()
    {
        LocalizationController.Instance.onLanguageChange -= Setup;
        if (QuestsManager.Current is not { } quests)
            return;
        quests.OnQuestStepUpdate -= UpdateQuestStepProgress;
        quests.OnActivateQuestStepsChange -= UpdateQuestStepProgress;
        quests.OnQuestCompleted -= SetNoQuestText;
        quests.OnInitialized -= Setup;
    }

    private void Show(string? text)
    {
        canvasGroup.Alpha = text is null ? 0 : 1;
        canvasGroup.BlocksPointer = text is not null;
        questNameLabel.Text = text ?? "";
    }
}
