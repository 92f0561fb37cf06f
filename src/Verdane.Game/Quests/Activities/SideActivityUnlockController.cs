namespace Verdane.Game.Quests;

/// <summary>Opens a kind of side activity: tracks its milestone and shows its unfinished areas on the map.</summary>
public class SideActivityUnlockController : Component
{
    internal SideActivityType type;
    internal List<SideActivityOnMap> sideActivities = [];

    public SideActivityType Type => type;
    public virtual bool IsConditionMet => true;

    public void UnlockSideActivity(bool isUnlocked)
    {
        foreach (var activity in sideActivities)
        {
            if (activity.HasMapAgent)
                activity.MapAgent.Enabled = isUnlocked && !activity.Area.IsCompleted();
        }

        if (isUnlocked)
            SideActivitiesController.Instance.SetupTrackedMilestone(type);
    }

    protected override void OnStart() => UnlockSideActivity(IsConditionMet);
}
