/*
 * Compares the saved kill count for one weapon type with the required amount whenever a zombie is
 * killed, and completes the quest through GlobalQuest, which also unsubscribes it.
 */
namespace Verdane.Game.Quests;

/// <summary>Earned by a number of kills with one kind of weapon.</summary>
public sealed class KillByWeaponTypeAchievement : GlobalQuest
{
    internal WeaponTypes type = WeaponTypes.NotWeapon;
    internal int amount;

    /// <summary>
    /// The kill only prompts the check. The total comes from the save, so kills made before
    /// subscribing count too.
    /// </summary>
    public void CheckQuestProgress(ZombieHitInfo kill)
    {
        if (PlayerSaveController.CurrentPlayerSave.Stats.KillCountByItemType((int)type) >= amount)
            CompleteQuest(collectRewards: false);
    }

    protected override void Subscribe(IQuestNotifier handler) => handler.SubscribeOnZombieKill(CheckQuestProgress);

    protected override void Unsubscribe() => Handler?.UnSubscribeOnZombieKill(CheckQuestProgress);
}
