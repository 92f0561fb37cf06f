namespace Verdane.Game.Quests;

/// <summary>Pays a reward in experience.</summary>
public sealed class ExpRewardGiver : RewardGiver
{
    public override void GiveCustomReward(int customAmount) => PlayerSaveController.AddExperience(customAmount);
}
