namespace Verdane.Game.Quests;

/// <summary>How far the active quest has come through its steps, and which of them are under way.</summary>
internal sealed class StepSequence
{
    private int nextStepIndex;

    public OrderedDictionary<StoryQuestStep, int> Active { get; } = [];

    public int CompletedCount { get; private set; }

    /// <summary>Passes over what is done, then starts the next step and all that go with it.</summary>
    public List<StoryQuestStepInfo> ActivateBatch(QuestsManager quests, StoryQuest quest, Action<StoryQuestStep> announce)
    {
        List<StoryQuestStepInfo> batch = [];
        while (nextStepIndex < quest.QuestSteps.Count && !(quest.QuestSteps[nextStepIndex].IsPreviousStepNecessary && batch.Count > 0))
        {
            var index = nextStepIndex++;
            var entry = quest.QuestSteps[index];
            if (quests.GetStepProgress(quest.Id, index) >= entry.Step.ProgressToComplete)
            {
                CompletedCount++;
                continue;
            }

            batch.Add(entry);
            Active[entry.Step] = index;
            announce(entry.Step);
            entry.Step.ActivateStep();
        }

        return batch;
    }

    public void Complete(StoryQuestStep step)
    {
        Active.Remove(step);
        CompletedCount++;
        step.OnComplete();
    }

    public void Reset()
    {
        CompletedCount = nextStepIndex = 0;
        var steps = Active.Keys.ToArray();
        Active.Clear();
        foreach (var step in steps)
        {
            step.DeactivateStep();
            step.DeactivateMark();
        }
    }
}
