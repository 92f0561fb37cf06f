/*
 * Hands over the whole content on one grab, then reports it and destroys the object. A refused
 * grab changes nothing here, so it can be tried again.
 */
namespace Verdane.Game.World;

/// <summary>A find or hidden stash, taken whole. A full backpack refuses it.</summary>
public class StashGatherer : Component, IItemGathererCallback
{
    /// <summary>One unit for each entry.</summary>
    internal List<Item> items = [];

    internal List<RewardGiver> rewardGivers = [];

    private bool isGathered;

    public static event Action? OnGatherFailed;

    public event Action<SceneObject>? OnAllItemsGathered;

    public virtual void OnGrabbed()
    {
        if (isGathered)
            return;

        if (BackpackController.Instance.IsBackpackFull())
        {
            OnGatherFailed?.Invoke();
            return;
        }

        // Set before anything is given, so that a further grab cannot pay out twice.
        isGathered = true;
        Get<SideActivitySpotController>()?.SaveCompletedSpot();
        // The check above only asks whether the backpack is full already; several items may still
        // exceed the room left.
        items.ForEach(item => BackpackController.Instance.AddItem(item, 1, RewardModifiers.IgnoreLimit));
        rewardGivers.ForEach(giver => giver.GiveReward(RewardSource.Stash, RewardModifiers.None));
        // Comes before DestroyItem, so handlers receive an object not yet destroyed here.
        OnAllItemsGathered?.Invoke(Object);
        DestroyItem();
    }

    protected virtual void DestroyItem() => Object.Destroy();
}
