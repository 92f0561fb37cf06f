/*
 * Pays the fixed amount in Basic currency, whatever the source and modifiers.
 */
namespace Verdane.Game.Quests;

public sealed class CurrencyBasicReward : AmountReward
{
    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers) =>
        Character.GiveCurrency(amount, CurrencyType.Basic);
}
