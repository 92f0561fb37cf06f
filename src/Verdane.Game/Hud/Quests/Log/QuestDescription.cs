/*
 * Shows one selected quest and keeps its page current while it is enabled. ShowQuestInfo selects
 * the quest through Watch, then fills the texts, the rewards, the follow button and the step list.
 * Quest events rebuild the steps, while conversations with NPCs lock and unlock the button. The
 * page is also the source of its own checkbox list, which reads checkboxesData through
 * GetItemCount and SetCell. Disabling the page clears the selection.
 */
namespace Verdane.Game.Hud;

/// <summary>The quest log's right-hand page: a quest's story, its steps so far, its rewards and the button that follows it.</summary>
public sealed class QuestDescription : Component, IListSource
{
    private const string CountsWhileFollowedKey = "Quests_CountsWhileFollowed";

    [Wired] internal Label questName;
    [Wired] internal Label questDescription;
    [Wired] internal RecyclingList checkboxList;
    [Wired] internal Button followButton;
    [Wired] internal GenericRewardList rewardList;

    /// <summary>
    /// Holds the rows last built by UpdateCheckboxes; a change to it needs a Reload before the list
    /// shows it.
    /// </summary>
    private readonly List<(string Text, bool IsCompleted)> checkboxesData = [];
    private StoryQuest? selectedQuest;

    public void ShowQuestInfo(StoryQuest quest)
    {
        // Selecting the shown quest again is ignored. After the page has been disabled the
        // selection is null, so the same quest is filled in afresh.
        if (quest == selectedQuest)
            return;
        Object.SetActive(true);
        // Must precede the button and the checkboxes, as both read selectedQuest.
        Watch(quest);
        SetupDescription(quest);
        SetupFollowButton();
        UpdateCheckboxes(null);
    }

    public int GetItemCount() => checkboxesData.Count;

    public void SetCell(IListCell cell, int index)
    {
        var checkbox = (CheckboxWithExpandableTextCell)cell;
        checkbox.SetText(checkboxesData[index].Text);
        checkbox.Check(checkboxesData[index].IsCompleted);
    }

    /// <summary>The finished steps, the first unfinished one, and those that run beside it. Later steps stay a surprise.</summary>
    internal static List<int> GetInProgressQuestSteps(IReadOnlyList<bool> isComplete, Func<int, bool> needsPrevious)
    {
        // With states true, false, false, false, where step 2 does not need its predecessor but
        // step 3 does, the result is 0, 1, 2.
        List<int> steps = [];
        AddCompletedSteps(steps, isComplete);
        // Relies on the completed steps being in the list already, since their count is the index
        // at which it starts.
        AddActiveSteps(steps, isComplete.Count, needsPrevious);
        return steps;
    }

    internal static IEnumerable<(int Index, bool IsCompleted)> GetVisibleStepsStatus(StoryQuest quest)
    {
        // A quest that is not in progress is shown with all its steps ticked.
        if (!PlayerSaveController.IsQuestInProgress(quest))
            return GetCompletedQuestSteps(quest);
        var states = PlayerSaveController.GetQuestStepsState(quest);
        var steps = GetInProgressQuestSteps(states, index => quest.questSteps[index].isPreviousStepNecessary);
        // The real state is passed on, so a step that runs beside the first unfinished one can
        // appear ticked before it.
        return steps.Select(index => (index, states[index]));
    }

    protected override void OnCreate() => followButton.Clicked.Add(Follow);

    protected override void OnEnable()
    {
        QuestsManager.Instance.OnQuestStepUpdate += UpdateCheckboxes;
        QuestsManager.Instance.OnQuestStepActivation += UpdateCheckboxes;
        TalkManager.Instance.OnTalkEnded += ActiveFollowButtonState;
        TalkManager.Instance.OnTalkStarted += DeactiveFollowButtonState;
    }

    protected override void OnDisable()
    {
        QuestsManager.Current?.OnQuestStepUpdate -= UpdateCheckboxes;
        QuestsManager.Current?.OnQuestStepActivation -= UpdateCheckboxes;
        TalkManager.Current?.OnTalkEnded -= ActiveFollowButtonState;
        TalkManager.Current?.OnTalkStarted -= DeactiveFollowButtonState;
        // Lets go of the quest's OnClaimed event, and lets ShowQuestInfo fill the page again even
        // for the same quest.
        Watch(null);
    }

    private static void AddCompletedSteps(List<int> steps, IReadOnlyList<bool> isComplete)
    {
        // The count doubles as the next index, so the run ends at the first unfinished step, even
        // if a later one is done.
        while (steps.Count < isComplete.Count && isComplete[steps.Count])
            steps.Add(steps.Count);
    }

    private static void AddActiveSteps(List<int> steps, int total, Func<int, bool> needsPrevious)
    {
        var first = steps.Count;
        // The first unfinished step is taken whatever it needs; the following ones only until one
        // needs its predecessor. If all steps are done, first equals total and nothing is added.
        for (var step = first; step < total && (step == first || !needsPrevious(step)); step++)
            steps.Add(step);
    }

    private static IEnumerable<(int Index, bool IsCompleted)> GetCompletedQuestSteps(StoryQuest quest) =>
        quest.questSteps.Select((_, index) => (index, true));

    /// <summary>
    /// A completed quest adds its description. An Action errand that is not the active quest adds
    /// the hint that it counts only while followed, and other quests add nothing.
    /// </summary>
    private static string? AddedText(StoryQuest quest)
    {
        if (quest.IsCompleted)
            return quest.Description;

        var waits = quest is GenericQuest { GenericQuestProgressType: GenericQuestProgressType.Action }
            && !PlayerSaveController.CurrentPlayerSave.IsQuestActive(quest.Id);
        return waits ? LocalizationController.Text(CountsWhileFollowedKey) : null;
    }

    private void AddCheckboxData(StoryQuest quest, int index, bool isCompleted)
    {
        var info = quest.questSteps[index];
        var needed = info.Step.progressToComplete;
        var text = info.GetStoryQuestStepName();
        // Only steps that need more than one show a count, and only while the quest is in
        // progress. A finished step prints its goal, as in (5/5), without asking for its progress.
        if (needed > 1 && QuestsManager.Instance.IsQuestInProgress(quest))
            text += $" ({(isCompleted ? needed : QuestsManager.Instance.GetStepProgress(quest.Id, index))}/{needed})";
        checkboxesData.Add((text, isCompleted));
    }

    /// <summary>
    /// Keeps OnClaimed attached to the selected quest alone, by detaching from the old one first.
    /// Null just clears the selection.
    /// </summary>
    private void Watch(StoryQuest? quest)
    {
        selectedQuest?.OnClaimed -= SetupFollowButton;
        selectedQuest = quest;
        selectedQuest?.OnClaimed += SetupFollowButton;
    }

    private void SetupDescription(StoryQuest quest)
    {
        questName.Text = quest.Title;
        questDescription.Text = AddedText(quest) is { } added ? $"{quest.BackgroundStory}\n\n{added}" : quest.BackgroundStory;
        rewardList.Setup(quest.rewardGivers);
    }

    private void SetupFollowButton()
    {
        // Hidden for no quest, a completed quest or the one already followed. Being claimed runs
        // this again through OnClaimed.
        followButton.Object.SetActive(selectedQuest is { IsCompleted: false } quest
            && !PlayerSaveController.CurrentPlayerSave.IsQuestActive(quest.Id));
        // Read here because a conversation may have begun before the page was enabled and its
        // events were heard.
        followButton.Interactable = !NPCTalkController.IsAnyNPCTalking;
    }

    /// <summary>
    /// Needs a selected quest, which ShowQuestInfo sets before it shows the button. The description
    /// is set up again afterwards because following the quest removes the hint that AddedText
    /// gives.
    /// </summary>
    private void Follow()
    {
        PlayerSaveController.CurrentPlayerSave.ActiveQuestId = (byte)selectedQuest!.Id;
        followButton.Object.SetActive(false);

        // If its goods are in the backpack already, that has finished it and closed its page.
        if (selectedQuest is { } quest)
            SetupDescription(quest);
    }

    private void ActiveFollowButtonState() => followButton.Interactable = true;

    private void DeactiveFollowButtonState() => followButton.Interactable = false;

    /// <summary>
    /// The changed step is ignored and the whole list is rebuilt, since finishing one step can
    /// reveal others. ShowQuestInfo therefore passes null.
    /// </summary>
    private void UpdateCheckboxes(StoryQuestStep? changed)
    {
        if (selectedQuest is not { } quest)
            return;
        checkboxesData.Clear();
        foreach (var (index, isCompleted) in GetVisibleStepsStatus(quest))
            AddCheckboxData(quest, index, isCompleted);
        checkboxList.Reload(this);
    }
}
