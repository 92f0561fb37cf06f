/*
 * Opens, completes and resets story quests in the current character's save. The commands for one
 * quest and for all share two steps: TryUnlock adds a quest to the save, and Complete pays it out
 * and has QuestsManager add quests. OnSelected guards the commands that need a selection.
 */
namespace Verdane.Development;

/// <summary>Opens and completes story quests, and their steps.</summary>
public sealed class DevQuestsManager : Component
{
    [Wired] internal Label selectedQuestText;
    [Wired] internal QuestListContainer questList;

    private StoryQuest? selectedQuest;

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    public void SelectQuest(StoryQuest quest)
    {
        selectedQuest = quest;
        selectedQuestText.Text = $"Selected quest: {quest.Title}";
    }

    public void UnlockAllQuests()
    {
        // Counting is what opens the quests: Count calls TryUnlock on each one that isn't
        // disabled, and counts those that were neither open nor done.
        var opened = questList.Quests.Where(quest => !quest.IsDisabled).Count(TryUnlock);
        DevReport.Say($"{opened} quests have been opened.");
    }

    public void CompleteAllQuests()
    {
        UnlockAllQuests();
        // Fixed as a list before anything is completed, since Complete changes which quests are in
        // progress. Quests added along the way are neither completed nor counted here.
        var opened = questList.Quests.Where(PlayerSaveController.IsQuestInProgress).ToList();
        opened.ForEach(Complete);
        DevReport.Say($"{opened.Count} quests are done, and paid.");
    }

    public void UnlockSelectedQuest() => OnSelected(quest =>
        DevReport.Say(TryUnlock(quest) ? $"{quest.Title} is open." : $"{quest.Title} was open already."));

    public void CompleteSelectedQuest() => OnSelected(quest =>
    {
        if (quest.IsCompleted)
        {
            DevReport.Say($"{quest.Title} was done already.");
            return;
        }

        // The result doesn't matter: a quest that was already open gives false and is completed
        // all the same.
        TryUnlock(quest);
        Complete(quest);
        DevReport.Say($"{quest.Title} is done, and paid.");
    });

    public void ResetQuestsProgress()
    {
        Character.ClearQuestsProgress();
        Character.ClearCompletedQuests();
        // Has to follow both clearings, so that quests are added to a save in which none is open
        // or done.
        QuestsManager.Instance.AddQuestsOnLevelChange();
        DevReport.Say("No quest is done any more, and those in progress start again.");
    }

    public void CompleteCurrentQuestStep()
    {
        var quests = QuestsManager.Instance;
        if (quests.GetFirstActiveStep() is not { } step || quests.GetActiveQuestStepInfo(step) is not { } entry)
        {
            DevReport.Say("No quest is being followed.");
            return;
        }

        // A step that needs 10 and stands at 7 lacks 3, which are written to the save and
        // announced before the step is completed. With nothing missing, it is completed directly.
        var missing = step.ProgressToComplete - quests.GetActiveStepProgress(step);
        if (missing > 0)
        {
            Character.ChangeStepProgress(quests.ActiveSteps[step], missing);
            quests.CallUpdateStepEvent(step);
        }

        // The name is read while the step is still active, so completing it comes last.
        DevReport.Say($"Done: {entry.GetStoryQuestStepName()}");
        quests.CompleteQuestStep(entry);
    }

    protected override void OnStart() => selectedQuestText.Text = "Select a quest at the end of this page.";

    /// <summary>
    /// Returns true only if the quest was added now. One that is completed or in progress is left
    /// alone, so it can't be added twice.
    /// </summary>
    private static bool TryUnlock(StoryQuest quest)
    {
        if (quest.IsCompleted || PlayerSaveController.IsQuestInProgress(quest))
            return false;

        Character.AddQuest(quest);
        return true;
    }

    private static void Complete(StoryQuest quest)
    {
        quest.CompleteQuest(collectRewards: true);
        QuestsManager.Instance.AddQuestsOnLevelChange();
    }

    private void OnSelected(Action<StoryQuest> act)
    {
        if (selectedQuest is null)
            DevReport.Say("Select a quest first.");
        else
            act(selectedQuest);
    }
}
