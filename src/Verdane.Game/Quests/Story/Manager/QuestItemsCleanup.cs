/*
 * Removes, once the manager has set up its quests, each quest item that no step of the given
 * quests counts or asks for.
 */
namespace Verdane.Game.Quests;

/// <summary>Clears the backpack of quest items that no open quest has a use for.</summary>
internal static class QuestItemsCleanup
{
    public static void VerifyQuestItems(IEnumerable<StoryQuest> openQuests)
    {
        var needed = openQuests.SelectMany(quest => quest.QuestSteps).SelectMany(ItemsOf).Select(item => item.Id).ToHashSet();
        // Copied to an array first, so that removing a record cannot disturb the loop.
        foreach (var (record, item) in BackpackController.Instance.GetOwnedItems(ItemType.Quest).ToArray())
        {
            if (!needed.Contains(item.Id))
                BackpackController.Instance.RemoveItem(record, record.Amount);
        }
    }

    private static IEnumerable<Item> ItemsOf(StoryQuestStepInfo entry)
    {
        var items = (entry.ConditionToUpdate as StoryQuestItemsCondition)?.GetQuestItems() ?? [];
        return entry.Step is StoryQuestStepWithItem step ? items.Append(step.Item) : items;
    }
}
