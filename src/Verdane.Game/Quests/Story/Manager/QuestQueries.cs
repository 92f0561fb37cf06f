/*
 * Answers questions by combining the manager's active steps and quest list with the current
 * character's save, and changes neither. The extension block lets callers use the answers as if
 * they were members of QuestsManager. Progress is looked up by quest id and step index, and for an
 * active step ActiveSteps supplies that index. The two methods outside the block need only the
 * save and the quest.
 */
namespace Verdane.Game.Quests;

/// <summary>Questions about where the character stands in the campaign.</summary>
public static class QuestQueries
{
    private const string NoQuestLocalizationKey = "Quests_NoQuestAvailableText";
    private const string AllQuestsCompletedText = "Quests_AllQuestsCompleted";
    private const string NoQuestsInPvpKey = "Quests_NoneInPvp";

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    extension(QuestsManager quests)
    {
        public bool IsQuestInProgress(StoryQuest? quest) => quest is not null && quests.ActiveQuest == quest && !quest.IsCompleted;

        public bool IsQuestInProgress(int storyQuestId) => quests.ActiveQuest is { IsCompleted: false } quest && quest.Id == storyQuestId;

        public bool IsQuestStepActive(StoryQuestStep? step) => step is not null && quests.ActiveSteps.ContainsKey(step);

        public bool IsQuestStepInProgress(StoryQuestStep? step) => quests.ActiveQuest is not null && quests.IsQuestStepActive(step);

        // Throws when no quest is active or the step is not among the active ones, so ask
        // IsQuestStepInProgress first.
        public StoryQuestStepInfo GetActiveQuestStepInfo(StoryQuestStep step) => quests.ActiveQuest!.QuestSteps[quests.ActiveSteps[step]];

        public int GetActiveQuestStepIndex(StoryQuestStep step) => quests.ActiveSteps[step];

        public int GetActiveStepProgress(StoryQuestStep step) => quests.GetStepProgress(quests.ActiveQuest!.Id, quests.ActiveSteps[step]);

        // A quest missing from the save and an index past its saved steps both read as 0, just
        // like an untouched step.
        public int GetStepProgress(int questId, int index) =>
            Character.GetQuestInProgress(questId)?.QuestStepProgress.ElementAtOrDefault(index)?.Progress ?? 0;

        // Removing a step keeps the order of the others, so this is the one that has been active
        // longest.
        public StoryQuestStep? GetFirstActiveStep() => quests.ActiveSteps.Count > 0 ? quests.ActiveSteps.GetAt(0).Key : null;

        // A step may belong to several quests, and one where it is done is enough. In a completed
        // quest it counts as done whatever the saved counter says.
        public bool IsQuestStepCompleted(StoryQuestStep step) =>
            quests.questList.Quests.Any(quest => quest.IndexOf(step) is >= 0 and var index
                && (quest.IsCompleted || quests.GetStepProgress(quest.Id, index) >= step.ProgressToComplete));

        /// <summary>Every campaign quest that has the step, with the step's first index in it.</summary>
        public Dictionary<StoryQuest, int> GetStoryQuests(StoryQuestStep step) =>
            quests.questList.Quests.Where(quest => quest.IndexOf(step) >= 0).ToDictionary(quest => quest, quest => quest.IndexOf(step));

        public StoryQuest? GetAvailableQuestStartingWith(StoryQuestStep step) =>
            quests.questList.Quests.FirstOrDefault(quest => IsWaitingAt(quest, step));

        public bool IsItemNeededForActiveStoryQuestStep(Item item) =>
            quests.ActiveSteps.Keys.OfType<StoryQuestStepWithItem>().Any(step => step.ItemId == item.Id);

        /// <summary>What an active step has the player buy, or buy rounds for.</summary>
        public Item? GetItemToBuy() => quests.ActiveSteps.Keys.OfType<StoryQuestStepWithItem>()
            .FirstOrDefault(step => step.StepType is QuestStepType.BuyItem or QuestStepType.BuyAmmo)?.Item;

        public bool AreThereAnyQuestsAtHigherLevel() => quests.GetRequiredLevelForNextQuest() != int.MaxValue;

        // Quests held back by something other than level are left out, and int.MaxValue means
        // there are none. At level 5, with required levels of 3, 8 and 12, the answer is 8.
        public int GetRequiredLevelForNextQuest() =>
            quests.QuestsToUnlock.Select(quest => quest.RequiredLevel)
                .Where(level => level > Character.Level).DefaultIfEmpty(int.MaxValue).Min();

        public string GetNoQuestsInfo() =>
            RoomSettingsController.Instance.IsRoomPVP ? LocalizationController.Text(NoQuestsInPvpKey)
            : quests.AreThereAnyQuestsAtHigherLevel()
                ? LocalizationController.Text(NoQuestLocalizationKey, quests.GetRequiredLevelForNextQuest())
                : LocalizationController.Text(AllQuestsCompletedText);

        /// <summary>What whoever has finished the story may look forward to.</summary>
        public QuestLocationList? GetAnnouncedLocation() =>
            RoomSettingsController.Instance.IsRoomPVP || quests.AreThereAnyQuestsAtHigherLevel()
                ? null
                : quests.questList.FirstOrDefault(location => location.IsComingSoon);
    }

    /// <summary>Whether the quest is open, untouched, and begins with this step.</summary>
    internal static bool IsWaitingAt(StoryQuest quest, StoryQuestStep step) =>
        quest.QuestSteps is [var first, ..]
        && first.Step.Id == step.Id
        && IsUntouched(quest);

    /// <summary>
    /// A quest that is not in the save, or has no saved steps, does not match the pattern and so is
    /// not untouched.
    /// </summary>
    internal static bool IsUntouched(StoryQuest quest) =>
        Character.GetQuestInProgress(quest.Id)?.QuestStepProgress is [{ Progress: 0 }, ..];
}
