/*
 * Resolves the character's open records to quests, finds their lowest required level, keeps the
 * quests at that level and takes the first by title. With levels 5, 3 and 3, the title decides
 * between the last two.
 */
namespace Verdane.Game.Quests;

/// <summary>Follows the open quest of the lowest level; among equals, the first by title.</summary>
public sealed class MinRequiredLevelNextQuestStrategy : Component, INextQuestStrategy
{
    public static List<StoryQuest> GetMinRequiredLevelQuests(IReadOnlyList<QuestSave> records) =>
        GetQuestsWithLevelRequirement(records, GetMinQuestRequiredLevel(records));

    /// <summary>
    /// With no quests this is int.MaxValue instead of an exception from Min.
    /// </summary>
    public static int GetMinQuestRequiredLevel(IReadOnlyList<QuestSave> records) =>
        QuestsOf(records).Select(quest => quest.RequiredLevel).DefaultIfEmpty(int.MaxValue).Min();

    public static List<StoryQuest> GetQuestsWithLevelRequirement(IReadOnlyList<QuestSave> records, int requiredLevel) =>
        [.. QuestsOf(records).Where(quest => quest.RequiredLevel == requiredLevel)];

    /// <summary>
    /// Null when no open record leads to a quest, as MinBy gives null for an empty list of objects.
    /// </summary>
    public StoryQuest? GetNextQuest() =>
        GetMinRequiredLevelQuests(PlayerSaveController.CurrentPlayerSave.GetStoryQuestsInProgress())
            .MinBy(quest => quest.Title, StringComparer.CurrentCulture);

    /// <summary>
    /// Records whose id leads to no quest are dropped here by OfType.
    /// </summary>
    private static IEnumerable<StoryQuest> QuestsOf(IReadOnlyList<QuestSave> records) =>
        records.Select(record => QuestsManager.Instance.GetQuestById(record.QuestId)).OfType<StoryQuest>();
}
