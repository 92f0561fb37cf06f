/*
 * Matches panels to quest progress by quest id, so that showing a quest's progress again updates
 * the same panel; each update first gives the panel the shared notification node, then its values.
 */
namespace Verdane.Game.UI;

/// <summary>A panel for each of the day's quests.</summary>
public sealed class DailyQuestContainerController : PanelsContainerController<DailyQuestPanel, DailyQuestProgress, int>
{
    [Wired] internal NotificationNode notificationNode;

    protected override int GetPanelIdentification(DailyQuestPanel panel) => panel.Id;

    protected override int GetDataToDisplayIdentification(DailyQuestProgress data) => data.DailyQuest.Id;

    protected override void SetPanelValues(DailyQuestPanel panel, DailyQuestProgress data)
    {
        panel.SetNotificationParentNode(notificationNode);
        panel.SetValues(data);
    }
}
