/*
 * Unlocks the activity when its required quest is completed, listening for that only if it has not
 * happened by the start.
 */
namespace Verdane.Game.Quests;

public sealed class SideActivityUnlockByQuestController : SideActivityUnlockController
{
    [Wired] internal StoryQuest requiredQuest;

    /// <summary>The spot that the quest itself had the player do.</summary>
    internal SideActivitySpotController? firstSideActivitySpotController;

    public override bool IsConditionMet => requiredQuest.IsCompleted;

    protected override void OnStart()
    {
        if (!IsConditionMet)
            requiredQuest.OnCompleted += OnQuestCompleted;

        base.OnStart();
    }

    protected override void OnDestroy() => requiredQuest.OnCompleted -= OnQuestCompleted;

    private void OnQuestCompleted()
    {
        UnlockSideActivity(true);
        // Counts the quest's own spot towards the activity. It may be unset, and a spot already
        // saved is not counted twice.
        firstSideActivitySpotController?.SaveCompletedSpot();
        requiredQuest.OnCompleted -= OnQuestCompleted;
    }
}
