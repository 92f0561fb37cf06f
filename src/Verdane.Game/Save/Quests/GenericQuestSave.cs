namespace Verdane.Game.Save;

/// <summary>What an errand was generated with. The reward's id and amount are -1 when it has none.</summary>
public sealed class GenericQuestSave(int questId, int targetId, int level, int additionalRewardId, int additionalRewardAmount)
{
    private GenericQuestSave() : this(0, 0, 0, 0, 0)
    {
    }

    [Stored("questId", Boxed = true)] public int QuestId { get; private set; } = questId;
    [Stored("targetId", Boxed = true)] public int TargetId { get; private set; } = targetId;
    [Stored("level", Boxed = true)] public int Level { get; private set; } = level;
    [Stored("additionalRewardId", Boxed = true)] public int AdditionalRewardId { get; private set; } = additionalRewardId;
    [Stored("additionalRewardAmount", Boxed = true)] public int AdditionalRewardAmount { get; private set; } = additionalRewardAmount;
}
