/*
 * Rebuilds its text from QuestsManager when a quest event or a language change arrives. Setup
 * chooses between the active steps, one per line, and the no-quest text, and both end in Show.
 * OnStart subscribes and draws once; OnDestroy undoes the subscriptions.
 */
namespace Verdane.Game.Hud;

/// <summary>What the followed quest currently asks for, under the mini-map, or the level at which the next quest opens.</summary>
public sealed class MiniMapQuestPanel : Component
{
    [Wired] internal UiGroup canvasGroup;
    [Wired] internal Label questNameLabel;

    private static QuestsManager Quests => QuestsManager.Instance;

    public void Setup()
    {
        if (Quests.ActiveQuest is null || Quests.ActiveSteps.Count == 0)
            SetNoQuestText(null);
        else
            SetQuestStepProgress();
    }

    /// <summary>
    /// Ignores the step it is given and redraws them all, since the text covers every active step.
    /// </summary>
    public void UpdateQuestStepProgress(StoryQuestStep? questStep) => Setup();

    /// <summary>
    /// Without quests at a higher level the text is null, which hides the panel.
    /// </summary>
    public void SetNoQuestText(StoryQuest? quest) => Show(Quests.AreThereAnyQuestsAtHigherLevel() ? Quests.GetNoQuestsInfo() : null);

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

    protected override void OnDestroy()
    {
        LocalizationController.Instance.onLanguageChange -= Setup;
        // The manager may already be gone at this point, and then there is nothing left to
        // unsubscribe from.
        if (QuestsManager.Current is not { } quests)
            return;

        quests.OnQuestStepUpdate -= UpdateQuestStepProgress;
        quests.OnActivateQuestStepsChange -= UpdateQuestStepProgress;
        quests.OnQuestActivated -= OnQuestActivated;
        quests.OnQuestCompleted -= SetNoQuestText;
        quests.OnInitialized -= Setup;
    }

    private static string Describe(StoryQuestStep step)
    {
        var bullet = Quests.ActiveSteps.Count > 1 ? "• " : "";
        // A step that needs 5 with 2 done ends in " 2/5"; one that needs a single action shows no
        // count.
        var progress = step.progressToComplete >= 2 ? $" {Quests.GetActiveStepProgress(step)}/{step.progressToComplete}" : "";
        return $"{bullet}{Quests.GetActiveQuestStepInfo(step).GetStoryQuestStepName()}{progress}";
    }

    private void SetQuestStepProgress() => Show(string.Join('\n', Quests.ActiveSteps.Keys.Select(Describe)));

    /// <summary>No step follows when the player lets go of a quest.</summary>
    private void OnQuestActivated(StoryQuest? quest)
    {
        // Any other quest changes nothing here; its steps are drawn when a step event runs Setup.
        if (quest is null)
            SetNoQuestText(null);
    }

    private void Show(string? text)
    {
        canvasGroup.Show(text is not null);
        questNameLabel.Text = text ?? "";
    }
}
