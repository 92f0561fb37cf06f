/*
 * Records how far a quest has come, with a counter for each step and a mark for quests not yet
 * looked at. Creating one from a StoryQuest sets its identity, then the mark, then the counters.
 * Changes of the mark through IsNew are announced by a static event.
 */
namespace Verdane.Game.Save;

/// <summary>A story quest or an errand in progress.</summary>
public sealed class QuestSave
{
    public QuestSave(StoryQuest quest)
    {
        QuestId = quest.Id;
        QuestType = quest.QuestSaveType;
        IsNew = true;
        SetupQuestProgress(quest);
    }

    private QuestSave()
    {
    }

    public static event Action<QuestSave>? OnNewStatusChanged;

    [Stored("questId", Boxed = true)] public int QuestId { get; private set; }

    /// <summary>One counter a step, in the order of the steps.</summary>
    [Stored("questStepProgress")] public List<QuestStepProgress> QuestStepProgress { get; private set; } = [];

    /// <summary>
    /// Holds the stored value apart from IsNew, so that loading a save does not raise the event.
    /// </summary>
    [Stored("isNew")] private bool StoredIsNew { get; set; }
    [Stored("questType")] public QuestSaveType QuestType { get; private set; }

    public bool IsNew
    {
        get => StoredIsNew;
        set
        {
            if (StoredIsNew == value)
                return;

            StoredIsNew = value;
            OnNewStatusChanged?.Invoke(this);
        }
    }

    /// <summary>
    /// The event is static and keeps its subscribers referenced until they are removed.
    /// </summary>
    public static void ClearNewStatusListeners() => OnNewStatusChanged = null;

    public void SetStepsProgress(List<QuestStepProgress> progress) => QuestStepProgress = progress;

    public void SetupQuestProgress(StoryQuest quest)
    {
        QuestStepProgress = [];
        // The count is taken before the new counter is added, so steps 7, 9, 7 get SameStepOrder
        // 0, 0, 1.
        foreach (var stepId in quest.questSteps.Select(info => info.Step.Id))
            QuestStepProgress.Add(new QuestStepProgress(0, stepId, QuestStepProgress.Count(earlier => earlier.QuestStepId == stepId)));
    }
}
