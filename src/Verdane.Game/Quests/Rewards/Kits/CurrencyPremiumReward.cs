/*
 * Pays the fixed amount in Premium currency, whatever the source and modifiers.
 */
namespace Verdane.Game.Quests;

public sealed class CurrencyPremiumReward : AmountReward
{
    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers) =>
        Character.GiveCurrency(amount, CurrencyType.Premium);
}
