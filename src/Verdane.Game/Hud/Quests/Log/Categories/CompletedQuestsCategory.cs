/*
 * Turns the ids of completed quests into rows of the quest log. AddRows is shared with
 * StoryQuestsCategory, which passes it other ids.
 */
namespace Verdane.Game.Hud;

/// <summary>The story quests that are done. Errands are never listed.</summary>
public class CompletedQuestsCategory(NotificationNode? notificationNode) : QuestsCategoryBase(notificationNode)
{
    public override void SetQuests() => AddRows(Save.GetCompletedQuests());

    /// <summary>
    /// Ids for which the manager finds no quest are skipped, as are GenericQuest entries, which
    /// ErrandsCategory lists.
    /// </summary>
    protected void AddRows(IEnumerable<int> questIds) => QuestsView.QuestCells.AddRange(
        questIds.Select(QuestsManager.Instance.GetQuestById)
            .Where(quest => quest is not (null or GenericQuest))
            .Select(quest => new QuestCell(quest)));
}
