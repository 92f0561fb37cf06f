namespace Verdane.Game.Player;

/// <summary>The designers' yardstick for the milestones of side activities.</summary>
public sealed class SideActivitiesBalanceData
{
    public List<SideActivityMilestoneBalanceData> SideActivityMilestoneBalanceDataList { get; init; } = [];
}
