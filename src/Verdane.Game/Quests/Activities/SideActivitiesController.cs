/*
 * Adds to the saved count of each activity kind and tracks the milestone that comes next for it.
 * SetupTrackedMilestone has to run before a kind raises progress events or can be completed.
 * Increment then reports progress and announces a reached target, and CompleteMilestone hands in
 * the items, pays the rewards and moves on to the next milestone in the list.
 */
namespace Verdane.Game.Quests;

/// <summary>Counts finished side-activity spots and moves the character through the milestones of each kind.</summary>
public sealed class SideActivitiesController : SceneSingleton<SideActivitiesController>, IAutoFindSingleton
{
    [Wired] internal SideActivityQuestList sideActivityMilestones;

    /// <summary>
    /// Kinds whose current target has been announced. CompleteMilestone removes the kind, so that
    /// its next milestone can be announced in turn.
    /// </summary>
    private readonly HashSet<SideActivityType> announcedTargets = [];

    public event Action<SideActivityQuest>? OnMilestoneProgressUpdate;
    public event Action<Quest>? OnTargetProgressReached;
    public event Action<SideActivityQuest>? OnMilestoneInitialized;
    public event Action<Quest>? OnMilestoneComplete;

    public Dictionary<SideActivityType, SideActivityQuest?> TrackedMilestones { get; } = [];

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    public SideActivityQuest? GetTrackedMilestone(SideActivityType type) => TrackedMilestones.GetValueOrDefault(type);

    public bool HasActiveMilestone(SideActivityType type) => GetTrackedMilestone(type) is not null;

    /// <summary>
    /// Without a tracked milestone the right side is null, and a comparison with null is false, so
    /// nothing can be claimed.
    /// </summary>
    public bool CanClaimSideActivityMilestone(SideActivityType type) => Character.Stats[type] >= GetTrackedMilestone(type)?.TargetCount;

    public SideActivityQuest? GetNextUndoneMilestoneOfType(SideActivityType type) =>
        sideActivityMilestones.Quests.Find(milestone => milestone.Type == type && !Character.IsMilestoneCompleted(milestone));

    public void Increment(SideActivityType type)
    {
        // Counted before the milestone is looked up, so progress made while none is tracked is not
        // lost.
        Character.Stats[type]++;
        if (GetTrackedMilestone(type) is not { } milestone)
            return;

        OnMilestoneProgressUpdate?.Invoke(milestone);
        // Add is reached only once the target is met, and returns true only the first time. With a
        // target of 5, the fifth spot is announced and the sixth only updates progress.
        if (CanClaimSideActivityMilestone(type) && announcedTargets.Add(type))
            OnTargetProgressReached?.Invoke(milestone);
    }

    public void SetupTrackedMilestone(SideActivityType type)
    {
        // With every milestone of the kind done, the entry in TrackedMilestones is left as it is.
        if (GetNextUndoneMilestoneOfType(type) is not { } milestone)
            return;

        TrackedMilestones[type] = milestone;
        OnMilestoneInitialized?.Invoke(milestone);
    }

    public void CompleteMilestone(SideActivityType type)
    {
        if (GetTrackedMilestone(type) is not { } milestone)
        {
            Log.Error($"Couldn't complete {type} milestone, tracked milestone was null");
            return;
        }

        RemoveQuestItemsFromBackpack(milestone);
        milestone.ClaimRewards(RewardSource.SideActivity);
        OnMilestoneComplete?.Invoke(milestone);
        // Must come before the next lookup, which skips only saved milestones and would otherwise
        // find this one again.
        Character.AddCompletedSideActivityMilestone(milestone);
        // Becomes null after the last milestone, which HasActiveMilestone reports as false.
        TrackedMilestones[type] = GetNextUndoneMilestoneOfType(type);
        announcedTargets.Remove(type);
    }

    /// <summary>Pays the milestones that an old save reached before they had rewards.</summary>
    public bool TryCheckUnclaimedRewards()
    {
        if (!Character.CheckSideActivitiesRewards)
            return false;

        // FindAll makes a list of its own. A record whose milestone is no longer in the list pays
        // nothing but is still marked as claimed.
        foreach (var record in Character.GetAllCompletedSideActivityMilestones().FindAll(record => !record.RewardClaimed))
        {
            sideActivityMilestones.Quests.Find(milestone => milestone.Id == record.Id)?.ClaimRewards(RewardSource.Quest);
            record.SetRewardClaimed(true);
        }

        Character.CheckSideActivitiesRewards = false;
        return true;
    }

    private static void RemoveQuestItemsFromBackpack(SideActivityQuest milestone)
    {
        if (milestone.MilestoneItem is not { } item)
            return;

        var held = BackpackController.Instance.GetAmountOfItem(item.Id);
        // Counts run on across milestones, so whatever was counted but is no longer held is taken
        // as handed in before. With a count of 10, 5 held and a target of 10, 5 went earlier and 5
        // are due now. Max covers a player who holds more than was counted.
        var handedInEarlier = Math.Max(0, Character.Stats[milestone.Type] - held);
        var due = Math.Min(held, milestone.TargetCount - handedInEarlier);
        if (due > 0)
            BackpackController.Instance.RemoveAcrossRecords(item, due);
    }
}
