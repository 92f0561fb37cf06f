/*
 * Gives loot box keys only within a level range that includes both bounds: with 5 and 10, levels 5
 * and 10 qualify and 11 gets nothing.
 */
namespace Verdane.Game.Quests;

public sealed class LootboxKeysReward : AmountReward
{
    internal int minLvlForReward;
    internal int maxLvlForReward;

    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers)
    {
        if (Character.Level >= minLvlForReward && Character.Level <= maxLvlForReward)
            Character.GiveLootBoxKeys(amount);
    }
}
