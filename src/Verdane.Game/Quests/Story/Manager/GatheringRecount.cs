namespace Verdane.Game.Quests;

/// <summary>Has players gather again what they have eaten, sold or lost before they could hand it over.</summary>
internal static class GatheringRecount
{
    /// <summary>Whether a step that was done is open again, with what is left of it.</summary>
    public static bool ReopenWhatIsShort(QuestsManager quests, StoryQuest quest)
    {
        var open = quest.QuestSteps.FindIndex(entry => !IsDone(entry));
        if (open < 0 || quest.QuestSteps[open].ConditionToUpdate is not StoryQuestItemsCondition { items: var asked })
            return false;

        var isAnyShort = false;
        foreach (var (item, amount) in asked)
        {
            // These cannot be lost, and each lies there only once.
            if (item.Type == ItemType.Quest)
                continue;
            var owned = BackpackController.Instance.GetAmountOfItem(item.Id);
            var gathering = quest.QuestSteps.FindLastIndex(
                open, entry => entry.Step is StoryQuestStepWithItem { StepType: QuestStepType.PickUpItem } step && step.Item == item);
            if (owned >= amount || gathering < 0 || gathering == open)
                continue;
            PlayerSaveController.CurrentPlayerSave.SetStepProgress(quest.Id, gathering, owned);
            isAnyShort = true;
        }

        return isAnyShort;

        bool IsDone(StoryQuestStepInfo entry) =>
            quests.GetStepProgress(quest.Id, quest.QuestSteps.IndexOf(entry)) >= entry.Step.ProgressToComplete;
    }
}
