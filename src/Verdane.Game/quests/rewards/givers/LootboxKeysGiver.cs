/*
 * Adds the custom amount of loot box keys to the current player save.
 */
namespace Verdane.Game.Quests;

public sealed class LootboxKeysGiver : RewardGiver
{
    public override void GiveCustomReward(int customAmount) => PlayerSaveController.CurrentPlayerSave.GiveLootBoxKeys(customAmount);
}
