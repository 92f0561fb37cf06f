/*
 * Uses the reward giver itself as the key, so showing an equal one again refreshes its tile; the
 * key is nullable because a tile's RewardGiver is.
 */
namespace Verdane.Game.UI;

/// <summary>A tile for each reward.</summary>
public sealed class RewardGiverContainerController : PanelsContainerController<RewardGiverDisplay, RewardGiver, RewardGiver?>
{
    protected override RewardGiver? GetPanelIdentification(RewardGiverDisplay panel) => panel.RewardGiver;

    protected override RewardGiver? GetDataToDisplayIdentification(RewardGiver data) => data;

    protected override void SetPanelValues(RewardGiverDisplay panel, RewardGiver data) => panel.ShowReward(data);
}
