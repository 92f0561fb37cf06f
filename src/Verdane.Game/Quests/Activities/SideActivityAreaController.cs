/*
 * Switches a group of spots off once the save lists them all as completed. This is checked at the
 * start and, if some are still open, again on each progress event of the same kind until the group
 * is done.
 */
namespace Verdane.Game.Quests;

/// <summary>A group of spots of one kind, which goes away once all are done.</summary>
public sealed class SideActivityAreaController : Component
{
    internal SideActivityType activityType;
    internal List<SideActivitySpotController> sideActivitySpots = [];
    internal bool shouldDisableAreaAfterCompletetion = true;

    /// <summary>
    /// An empty list counts as completed, since TrueForAll holds for it. In PvP an area is never
    /// completed.
    /// </summary>
    public bool IsCompleted() => !PlayerSaveController.CurrentPlayerSave.IsPvp && sideActivitySpots.TrueForAll(spot => spot.IsSpotCompleted);

    public void UpdateIsAreaActive(SideActivityQuest milestone)
    {
        if (milestone.Type != activityType || !IsCompleted())
            return;

        SideActivitiesController.Instance.OnMilestoneProgressUpdate -= UpdateIsAreaActive;
        Object.SetActive(!shouldDisableAreaAfterCompletetion);
    }

    protected override void OnStart()
    {
        if (IsCompleted())
            Object.SetActive(!shouldDisableAreaAfterCompletetion);
        else
            SideActivitiesController.Instance.OnMilestoneProgressUpdate += UpdateIsAreaActive;
    }

    /// <summary>
    /// Removing a handler that was never added, or is already gone, does nothing, so both outcomes
    /// of OnStart are covered.
    /// </summary>
    protected override void OnDestroy() => SideActivitiesController.Current?.OnMilestoneProgressUpdate -= UpdateIsAreaActive;
}
