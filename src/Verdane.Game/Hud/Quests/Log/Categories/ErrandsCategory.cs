/*
 * Lists the current errands and has the base class count new ones on the tab's badge.
 */
namespace Verdane.Game.Hud;

/// <summary>The errands in progress.</summary>
public sealed class ErrandsCategory(NotificationNode? notificationNode) : QuestsCategoryBase(notificationNode)
{
    protected override QuestSaveType? BadgedType => QuestSaveType.Errand;

    /// <summary>
    /// ErrandQuestCell keeps the errand's progress object beside its quest, which a plain QuestCell
    /// would lose.
    /// </summary>
    public override void SetQuests() =>
        QuestsView.QuestCells.AddRange(GenericQuestsController.Instance.CurrentQuests.Select(errand => new ErrandQuestCell(errand)));
}
