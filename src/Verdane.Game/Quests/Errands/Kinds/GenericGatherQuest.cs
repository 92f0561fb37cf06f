/*
 * Picks a random entry of possibleItems as the target and counts a pickup only when its item has
 * the target's id. On completion it takes the required amount out of the player's records.
 */
namespace Verdane.Game.Quests;

/// <summary>Collect a number of one item while on the errand.</summary>
public class GenericGatherQuest : GenericQuest
{
    internal List<Item> possibleItems = [];

    public override GenericQuestType GenericQuestType => GenericQuestType.GatherSpecificItem;
    public override bool HasTarget => possibleItems.Count > 0;

    /// <summary>
    /// Needs a non-empty list, which is what HasTarget reports.
    /// </summary>
    public override int GetRandomTargetId() => Rng.Pick(possibleItems).Id;

    public override string GetTargetName(int targetId) => Find(targetId)?.GetName() ?? "";

    public override bool CanUpdateProgression(int targetId, object? additionalData) => additionalData is Item item && item.Id == targetId;

    /// <summary>What was gathered and then used up is to be gathered again.</summary>
    public override int TakeStock(int targetId, int progress) => Math.Min(progress, CountOwned(targetId));

    public override void AfterCompleteQuest(int targetId)
    {
        if (Find(targetId) is { } item)
            BackpackController.Instance.RemoveAcrossRecords(item, MainStoryQuestStep.ProgressToComplete);
    }

    /// <summary>
    /// Sums over all records of the item: with progress 5 and records of 2 and 1 this gives 3, so
    /// TakeStock lowers progress to 3.
    /// </summary>
    protected static int CountOwned(int itemId) => PlayerSaveController.GetAllItemsWithId(itemId).Sum(record => record.Amount);

    private Item? Find(int id) => possibleItems.Find(item => item.Id == id);
}
