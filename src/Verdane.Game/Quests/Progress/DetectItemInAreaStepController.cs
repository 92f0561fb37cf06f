/*
 * Keeps questStepItemContainer in line with the items inside the trigger, and reports 1 or -1 for
 * each change. ListedItem drops colliders that belong to no listed item, or to an item that
 * another player owns.
 */
namespace Verdane.Game.Quests;

/// <summary>Counts the listed quest items that have been carried into an area.</summary>
public sealed class DetectItemInAreaStepController : QuestStepController
{
    [Wired] internal QuestStepItemContainer questStepItemContainer;

    protected override void OnTriggerEnter(Collider other)
    {
        // An item with several colliders enters several times but counts once, because the first
        // one already marks it as gathered.
        if (ListedItem(other) is not { } item || questStepItemContainer.IsItemGathered(item))
            return;

        questStepItemContainer.GatherItem(item);
        Report(1);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (ListedItem(other) is not { } item || !questStepItemContainer.IsItemGathered(item))
            return;

        questStepItemContainer.ReturnItem(item);
        Report(-1);
    }

    private ItemDestroyer? ListedItem(Collider other) =>
        other.GetInParents<ItemDestroyer>() is { } item
        && questStepItemContainer.questItemsToGather.Contains(item)
        && item.Get<ItemBehavior>().CountsForLocalPlayer()
            ? item
            : null;
}
