/*
 * Reports 1 when a matching item enters the area and -1 when it leaves or is destroyed. The set of
 * items inside ties both ends together, so each item is taken off only if it was added.
 */
namespace Verdane.Game.Quests;

/// <summary>Counts the items of one kind that lie in an area.</summary>
public sealed class TopDownDetectQuestItemInAreaController : QuestStepController
{
    [Wired] internal Item itemToProgressStep;

    private readonly HashSet<ItemBehavior> inside = [];

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.GetInParents<ItemBehavior>() is not { } item || item.ItemId != itemToProgressStep.Id)
            return;

        // Add comes last and returns false for an item already inside, so several colliders of one
        // item count once.
        if (!item.CountsForLocalPlayer() || !inside.Add(item))
            return;

        item.Get<IDestroyableObject>()?.OnItemDestroyEvent += OnItemDestroyed;
        Report(1);
    }

    protected override void OnTriggerExit(Collider other) => Forget(other.GetInParents<ItemBehavior>());

    private void OnItemDestroyed(IDestroyableObject destroyed) => Forget((destroyed as Component)?.Get<ItemBehavior>());

    private void Forget(ItemBehavior? item)
    {
        if (item is null || !inside.Remove(item))
            return;

        item.Get<IDestroyableObject>()?.OnItemDestroyEvent -= OnItemDestroyed;
        Report(-1);
    }
}
