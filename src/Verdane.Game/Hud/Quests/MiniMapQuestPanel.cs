namespace Verdane.Game.Hud;

/// <summary>
/// The followed quest and what it asks for, under the mini-map, or the level at which the next quest opens. During an errand it offers the
/// way back to the story.
/// </summary>
public sealed class MiniMapQuestPanel : Component
{
    [Wired] internal UiGroup canvasGroup;
    [Wired] internal Label questTitleLabel;
    [Wired] internal Label questNameLabel;
    internal SceneObject? storyButton;

    private static QuestsManager Quests => QuestsManager.Instance;

    public void Setup()
    {
        if (Quests.ActiveQuest is null || Quests.ActiveSteps.Count == 0)
            SetNoQuestText(null);
        else
            SetQuestStepProgress();
    }

    public void UpdateQuestStepProgress(StoryQuestStep? questStep) => Setup();

    public void SetNoQuestText(StoryQuest? quest) => Show(Quests.AreThereAnyQuestsAtHigherLevel() ? Quests.GetNoQuestsInfo() : null);

    public void ReturnToStory()
    {
        if (Quests.NextStoryQuest is { } story)
            Quests.TryToActivateQuest(story);
    }

    protected override void OnStart()
    {
        Quests.OnQuestStepUpdate += UpdateQuestStepProgress;
        Quests.OnActivateQuestStepsChange += UpdateQuestStepProgress;
        Quests.OnQuestActivated += OnQuestActivated;
        Quests.OnQuestCompleted += SetNoQuestText;
        Quests.OnInitialized += Setup;
        LocalizationController.Instance.onLanguageChange += Setup;
        Setup();
    }

    protected override void OnDestroy() => LocalizationController.Instance.onLanguageChange -= Setup;

    private static string Describe(StoryQuestStep step)
    {
        var bullet = Quests.ActiveSteps.Count > 1 ? "• " : "";
        var progress = step.progressToComplete >= 2 ? $" {Quests.GetActiveStepProgress(step)}/{step.progressToComplete}" : "";
        return $"{bullet}{Quests.GetActiveQuestStepInfo(step).GetStoryQuestStepName()}{progress}";
    }

    private void SetQuestStepProgress() => Show(string.Join('\n', Quests.ActiveSteps.Keys.Select(Describe)));

    /// <summary>Empties the panel when the player lets go of a quest, as no step follows then.</summary>
    private void OnQuestActivated(StoryQuest? quest)
    {
        if (quest is null)
            SetNoQuestText(null);
    }

    private void Show(string? text)
    {
        canvasGroup.Show(text is not null);
        questNameLabel.Text = text ?? "";
        questTitleLabel.Text = Quests.ActiveQuest?.Title ?? "";
        questTitleLabel.Object.SetActive(Quests.ActiveQuest is not null);
        storyButton?.SetActive(Quests is { ActiveQuest: GenericQuest, NextStoryQuest: not null });
    }
}
