namespace Verdane.Game.Quests;

/// <summary>Pays a reward in keys.</summary>
public sealed class LootboxKeysGiver : RewardGiver
{
    public override void GiveCustomReward(int customAmount) => PlayerSaveController.CurrentPlayerSave.GiveLootBoxKeys(customAmount);
}
