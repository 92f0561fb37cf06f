/*
 * Lists side activity milestones and keeps their badges on the cells, the tab and the quest view
 * in step. Setup listens for milestones and passes those already tracked through the same handler,
 * which records in badged what it has counted. SetQuests builds the rows, SetCell draws them into
 * reused cells, and hovering over a cell claims its badge. The claim lowers the shared counts only
 * for milestones found in badged.
 */
namespace Verdane.Game.Hud;

/// <summary>The next milestone of each side activity, and under a heading those that are done.</summary>
public sealed class SideActivitiesCategory(NotificationNode? notificationNode) : QuestsCategoryBase(notificationNode)
{
    private const string DoneKey = "Done_Caps";

    /// <summary>What the badges count. After a restart a milestone is announced again, at its next spot.</summary>
    private readonly HashSet<int> badged = [];

    /// <summary>
    /// SetVariables must come first, since badging a milestone here already uses QuestsView.
    /// </summary>
    public override void Setup()
    {
        // Goes before the rest because it clears the tab's badge, which would wipe out counts
        // added earlier.
        base.Setup();
        var activities = SideActivitiesController.Instance;
        activities.OnMilestoneInitialized += AddCategoryNotification;
        activities.OnTargetProgressReached += AddCategoryNotification;

        // Some kinds have been open since before the log listened.
        foreach (var milestone in activities.TrackedMilestones.Values.OfType<SideActivityQuest>())
            AddCategoryNotification(milestone);
    }

    public override void SetQuests()
    {
        // The lookup gives an empty group for a missing key, so either half may be absent.
        var milestones = QuestsView.SideActivityQuests.Quests.ToLookup(milestone => Save.IsMilestoneCompleted(milestone));
        // DistinctBy keeps the first unfinished milestone of each activity, so the order of Quests
        // decides which is next. If one activity has its first milestone done and two more open,
        // the rows are the second, the null heading and the first.
        var open = milestones[false]
            .Where(milestone => SideActivitiesController.Instance.HasActiveMilestone(milestone.sideActivityType))
            .DistinctBy(milestone => milestone.sideActivityType);
        // The null becomes the heading, and is left out when nothing is done.
        Quest?[] rows = milestones[true].Any() ? [.. open, null, .. milestones[true]] : [.. open];
        QuestsView.QuestCells.AddRange(rows.Select(quest => new QuestCell(quest)));
    }

    public override void SetCell(IListCell cell, QuestCell row)
    {
        var view = (SideActivityCell)cell;
        // Cells are reused, so the handler is removed before it is added; otherwise one hover
        // would run it several times.
        view.OnHover -= ClaimNotification;
        view.OnHover += ClaimNotification;
        // Drops a badge left by the row this cell showed before.
        view.NotificationNode.ClaimAll();
        if (row.Quest is SideActivityQuest milestone)
            ShowMilestone(view, milestone);
        else
            view.SetAboveText(LocalizationController.Text(DoneKey));
    }

    private static void ShowMilestone(SideActivityCell cell, SideActivityQuest milestone)
    {
        var count = Save.Stats[milestone.sideActivityType];
        var isDone = Save.IsMilestoneCompleted(milestone);
        // Reached is not yet done: at 12 of 10 the row names the NPC to return to and shows 12.
        // Once done it shows the target, 10, however high the count has risen.
        var isReached = count >= milestone.targetCount;
        if ((isDone || isReached) && !Save.NotifiedSideActivitiesProgress.Contains(milestone.Id))
            cell.NotificationNode.SetNotification(1);

        var rewardText = isDone ? milestone.CollectedText
            : isReached ? $"{milestone.ReturnText} {NPCInfo.NameOf(milestone.npc)}"
            : milestone.RewardText;
        cell.ResetCell();
        cell.SetData(milestone, rewardText ?? "", isDone ? milestone.targetCount : count);
        cell.SetupCellColors(canCollectReward: isReached && !isDone);
    }

    private void AddCategoryNotification(Quest quest)
    {
        // Add is tested last, so that only milestones with an unclaimed notification are recorded.
        // It returns false for one already counted, which keeps the two events and the loop in
        // Setup from badging it twice.
        if (quest is not SideActivityQuest milestone || !PlayerSaveController.HasUnclaimedNotification(milestone) || !badged.Add(milestone.Id))
            return;

        NotificationNode?.SetNotification(1);
        QuestsView.AddSideActivitiesNotification();
    }

    private void ClaimNotification(SideActivityCell cell)
    {
        // The row is found by the cell's current index; the heading, or an index outside the list,
        // gives no milestone and ends here.
        if (QuestsView.QuestCells.ElementAtOrDefault(cell.Index)?.Quest is not SideActivityQuest milestone
            || !PlayerSaveController.HasUnclaimedNotification(milestone))
        {
            return;
        }

        PlayerSaveController.AddNotifiedSideActivitiesProgress(milestone.Id);
        cell.NotificationNode.ClaimNotification(1);
        // A cell can carry a badge that was never counted here, and lowering the tab and view for
        // it would upset their totals.
        if (!badged.Remove(milestone.Id))
            return;

        NotificationNode?.ClaimNotification(1);
        QuestsView.RemoveSideActivitiesNotification();
    }
}
