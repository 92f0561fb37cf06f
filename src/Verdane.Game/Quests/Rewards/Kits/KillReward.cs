/*
 * Pays experience and two currencies to the current character, each scaled by one multiplier.
 * GiveReward is the full payout, with a multiplier of 1; AddPartialReward pays a share.
 */
namespace Verdane.Game.Quests;

/// <summary>The bounty for killing another player.</summary>
public sealed class KillReward : Reward
{
    internal int basicCurrenctRewardAmount;
    internal int expRewardAmount;
    internal int premiumCurrencyReward;
    internal Vector2 randomRewardVariance;

    public Vector2 RandomRewardVariance => randomRewardVariance;

    public override string Description =>
        $"Kill rewards: exp {expRewardAmount}, basic currency {basicCurrenctRewardAmount}, premium currency {premiumCurrencyReward}";

    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers) => AddPartialReward(1);

    public void AddPartialReward(float multiplier)
    {
        // Negated so that NaN is turned away too, along with zero and negative shares.
        if (!(multiplier > 0))
            return;

        // The cast drops fractions: 25 experience at 0.5 pays 12. The currencies below are cut the
        // same way.
        if (expRewardAmount > 0)
            PlayerSaveController.AddExperience((int)(expRewardAmount * multiplier));

        if (basicCurrenctRewardAmount > 0)
            Character.GiveCurrency((int)(basicCurrenctRewardAmount * multiplier), CurrencyType.Basic, isMultiplied: true);

        if (premiumCurrencyReward > 0)
            Character.GiveCurrency((int)(premiumCurrencyReward * multiplier), CurrencyType.Premium);
    }
}
