namespace Verdane.Game.Quests;

/// <summary>Rewards that repeat in a cycle.</summary>
public sealed class RewardsList : DataAsset
{
    internal List<Reward> rewardsList = [];

    public Reward this[int index] => rewardsList[index % Math.Max(1, rewardsList.Count)];
}
