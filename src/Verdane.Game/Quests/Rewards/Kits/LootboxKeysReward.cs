/*
 * Gives keys only while the current character's level is within the two bounds, and otherwise does
 * nothing.
 */
namespace Verdane.Game.Quests;

/// <summary>Keys, for characters within a range of levels.</summary>
public sealed class LootboxKeysReward : AmountReward
{
    internal int minLvlForReward;
    internal int maxLvlForReward;

    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers)
    {
        // Both bounds are included: with 5 and 10, level 10 is paid and level 11 is not.
        if (Character.Level >= minLvlForReward && Character.Level <= maxLvlForReward)
            Character.GiveLootBoxKeys(amount);
    }
}
