/*
 * Pays the fixed amount as experience, whatever the source and modifiers.
 */
namespace Verdane.Game.Quests;

public sealed class ExpReward : AmountReward
{
    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers) => PlayerSaveController.AddExperience(amount);
}
