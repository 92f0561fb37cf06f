/*
 * Pays into the current character's save, in the currency that the subclass passes to the
 * constructor.
 */
namespace Verdane.Game.Quests;

/// <summary>Pays a reward in one kind of money.</summary>
public abstract class CurrencyGiver(CurrencyType currency) : RewardGiver
{
    public override void GiveCustomReward(int customAmount) => PlayerSaveController.CurrentPlayerSave.GiveCurrency(customAmount, currency);

    public override void GiveReward(RewardSource source, RewardModifiers rewardModifiers)
    {
        // Pays before announcing, so OnRewardGive is raised only once GiveCurrency has returned.
        base.GiveReward(source, rewardModifiers);
        Announce(source);
    }
}
