/*
 * Marks a spot as done in the character's save and passes it on to the activity's count, at most
 * once for each spot id.
 */
namespace Verdane.Game.Quests;

/// <summary>A place where a side activity can be done, once for each character.</summary>
public class SideActivitySpotController : Component
{
    [Wired] internal SideActivitySpotData spotData;
    internal bool shouldDisableAreaAfterCompletetion = true;

    public bool IsSpotCompleted => PlayerSaveController.HasCompletedSideActivitySpot(spotData.Id);

    public virtual void SaveCompletedSpot()
    {
        if (IsSpotCompleted)
            return;

        // Saved before Increment, whose progress event makes areas ask IsSpotCompleted. The other
        // way round, the last spot would still seem open.
        PlayerSaveController.AddCompletedSideActivitySpot(spotData);
        SideActivitiesController.Instance.Increment(spotData.type);
    }

    protected override void OnStart()
    {
        if (shouldDisableAreaAfterCompletetion && IsSpotCompleted && !PlayerSaveController.CurrentPlayerSave.IsPvp)
            Object.SetActive(false);
    }
}
