/*
 * Remembers a reached milestone by id and type. The public constructor marks the reward as claimed
 * at once, and SetRewardClaimed can change that later.
 */
namespace Verdane.Game.Save;

/// <summary>A side-activity milestone that has been reached.</summary>
public sealed class SideActivityQuestSave
{
    public SideActivityQuestSave(int id, SideActivityType type) => (Id, Type, RewardClaimed) = (id, type, true);

    private SideActivityQuestSave()
    {
    }

    [Stored("id")] public int Id { get; private set; }
    [Stored("type")] public SideActivityType Type { get; private set; }
    [Stored("rewardClaimed")] public bool RewardClaimed { get; private set; }

    public void SetRewardClaimed(bool claimed) => RewardClaimed = claimed;
}
