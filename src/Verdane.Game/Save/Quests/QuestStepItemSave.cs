namespace Verdane.Game.Save;

/// <summary>Which of a quest step's items have been picked up.</summary>
public sealed class QuestStepItemSave
{
    public QuestStepItemSave(int stepId, int itemIndex)
    {
        StepId = stepId;
        ItemIndexes.Add(itemIndex);
    }

    private QuestStepItemSave()
    {
    }

    [Stored("stepId", Boxed = true)] public int StepId { get; private set; }
    [Stored("itemIndexes", Boxed = true)] public List<int> ItemIndexes { get; private set; } = [];
}
