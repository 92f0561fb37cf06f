/*
 * Turns the saved ids of completed quests into cells for the log.
 */
namespace Verdane.Game.Hud;

/// <summary>The story quests that are done. Errands are never listed.</summary>
public class CompletedQuestsCategory(NotificationNode? notificationNode) : QuestsCategoryBase(notificationNode)
{
    public override IEnumerable<QuestCell> GetQuests() => RowsOf(Save.GetCompletedQuests());

    /// <summary>
    /// Drops ids that have no quest. The query is lazy, so each enumeration looks the quests up
    /// again and makes new cells.
    /// </summary>
    protected static IEnumerable<QuestCell> RowsOf(IEnumerable<int> questIds) =>
        questIds.Select(QuestsManager.Instance.GetQuestById)
            .Where(quest => quest is not (null or GenericQuest))
            .Select(quest => new QuestCell(quest));
}
