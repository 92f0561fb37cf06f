/*
 * Moves quests through a character's log: added to the quests in progress, counted step by step,
 * then removed and listed as completed. These are separate calls, so finishing a quest takes both
 * AddCompletedQuest and RemoveQuestProgress. An errand also has a GenericQuestSave with the same
 * quest id, and RemoveGenericQuest removes both. Most lookups go through GetQuestInProgress, whose
 * null result turns a call into nothing.
 */
namespace Verdane.Game.Save;

/// <summary>A character's story quests and errands. What names a quest that is not in progress does nothing.</summary>
public static class CharacterQuestLog
{
    extension(PlayerCharacterSave save)
    {
        public bool IsQuestActive(int questId) => questId == save.ActiveQuestId;

        /// <summary>Stops following the quest; true if it was the one followed.</summary>
        public bool RemoveActiveQuest(int questId)
        {
            if (!save.IsQuestActive(questId))
                return false;

            // Zero stands for no followed quest.
            save.ActiveQuestId = 0;
            return true;
        }

        public QuestSave? GetQuestInProgress(int questId) => save.QuestInProgress.FindBy(static quest => quest.QuestId, questId);

        public IReadOnlyList<QuestSave> GetStoryQuestsInProgress() =>
            save.QuestInProgress.FindAll(quest => quest.QuestType == QuestSaveType.StoryQuest);

        public IReadOnlyList<QuestSave> GetErrandsInProgress() =>
            save.QuestInProgress.FindAll(quest => quest.QuestType == QuestSaveType.Errand);

        public IReadOnlyList<int> GetCompletedQuests() => save.CompletedQuests;

        public void AddQuest(StoryQuest storyQuest)
        {
            // Stored before the event, so listeners can already find the quest.
            save.QuestInProgress.Add(new QuestSave(storyQuest));
            save.RaiseNewQuestAdded(storyQuest);
        }

        public void AddGenericQuest(
            StoryQuest storyQuest, int targetId, int level, int? additionalRewardId = null, int? additionalRewardAmount = null)
        {
            // AddQuest raises its event before the GenericQuestSave below is stored.
            save.AddQuest(storyQuest);
            save.GenericQuestSaves.Add(
                new GenericQuestSave(storyQuest.Id, targetId, level, additionalRewardId ?? -1, additionalRewardAmount ?? -1));
        }

        // Leaves the record in progress alone, which RemoveQuestProgress takes away.
        public void AddCompletedQuest(int id)
        {
            save.CompletedQuests.Add(id);
            save.RaiseCompletedQuestAdded(id);
        }

        public void RemoveQuestProgress(int id)
        {
            if (save.GetQuestInProgress(id) is not { } quest)
                return;

            quest.QuestStepProgress.Clear();
            // Raises OnNewStatusChanged if the quest was still marked new. At that moment it is
            // still in the list, but its counters are gone.
            quest.IsNew = false;
            save.QuestInProgress.Remove(quest);
        }

        /// <summary>Takes along any copy of it that an old save may hold.</summary>
        public void RemoveGenericQuest(int questId)
        {
            save.GenericQuestSaves.RemoveAll(errand => errand.QuestId == questId);
            // Each pass removes the record it has just found, so the loop ends when none is left.
            while (save.GetQuestInProgress(questId) is not null)
                save.RemoveQuestProgress(questId);
        }

        // Sets the counter outright. The index must fit the quest's steps, or the list throws.
        public void SetStepProgress(int questId, int stepIndex, int progress) =>
            save.GetQuestInProgress(questId)?.QuestStepProgress[stepIndex].Progress = progress;

        /// <summary>Adds to a step of the followed quest, unless that would take it below zero.</summary>
        public void ChangeStepProgress(int stepIndex, int progress)
        {
            // A change that would go below zero is dropped whole, not cut: from 2, a change of -2
            // gives 0, but -3 leaves 2.
            if (save.GetQuestInProgress(save.ActiveQuestId)?.QuestStepProgress[stepIndex] is { } step && step.Progress + progress >= 0)
                step.Progress += progress;
        }

        // The quests and their steps stay in the log, with each counter back at 0.
        public void ClearQuestsProgress()
        {
            foreach (var step in save.QuestInProgress.SelectMany(quest => quest.QuestStepProgress))
                step.Progress = 0;
        }

        public void ClearCompletedQuests() => save.CompletedQuests.Clear();

        // Null when no record exists for the step. Otherwise it is the live list, which the two
        // methods below change.
        public List<int>? GetPickedUpQuestItems(int stepId) => save.ItemsForQuestStep.Find(step => step.StepId == stepId)?.ItemIndexes;

        public void AddPickedUpQuestItem(int stepId, int itemIndex)
        {
            if (save.GetPickedUpQuestItems(stepId) is { } indexes)
                indexes.Add(itemIndex);
            else
                save.ItemsForQuestStep.Add(new QuestStepItemSave(stepId, itemIndex));
        }

        // The record stays when its last index goes, so the step then gives an empty list and not
        // null.
        public void RemovePickedUpQuestItem(int stepId, int itemIndex) => save.GetPickedUpQuestItems(stepId)?.Remove(itemIndex);
    }
}
