/*
 * Counts one errand's progress and has QuestsManager refresh its steps when the count crosses the
 * target.
 */
namespace Verdane.Game.Quests;

/// <summary>The live state of one errand.</summary>
public sealed class GenericQuestProgress(GenericQuest genericQuest, int targetId, int progress, int level)
{
    public GenericQuest GenericQuest { get; } = genericQuest;

    /// <summary>An item id or a unit type.</summary>
    public int TargetId { get; } = targetId;
    public int Progress { get; private set; } = progress;
    public int Level { get; } = level;

    public void AddProgress(int progressToAdd)
    {
        var wasCompleted = GenericQuest.HasBeenCompleted(Progress);
        Progress += progressToAdd;
        // Checks both directions, as progress can fall again. With a target of 5, going from 4 to
        // 5 or from 5 to 4 refreshes, and from 5 to 6 does not.
        if (GenericQuest.HasBeenCompleted(Progress) != wasCompleted)
            QuestsManager.Instance.RefreshSteps(GenericQuest.Id);
    }
}
