namespace Verdane.Game.Quests;

/// <summary>A fixed gift, as listed in starting kits and level-up rewards.</summary>
public abstract class Reward : DataAsset
{
    internal Sprite? icon;

    public virtual Sprite? Icon => icon;
    public abstract string Description { get; }

    protected static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    public abstract void GiveReward(RewardSource source, RewardModifiers rewardModifiers);
}
