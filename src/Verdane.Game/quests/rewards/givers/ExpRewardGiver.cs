/*
 * Gives the custom amount as experience through PlayerSaveController.
 */
namespace Verdane.Game.Quests;

public sealed class ExpRewardGiver : RewardGiver
{
    public override void GiveCustomReward(int customAmount) => PlayerSaveController.AddExperience(customAmount);
}
