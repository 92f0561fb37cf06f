namespace Verdane.Game.Hud;

/// <summary>Describes a reward for coming back on another day.</summary>
public sealed class DailyReward : DataAsset
{
    internal RewardType rewardType;
    internal RarityType rewardRarity;
    internal int rewardAmount;
    internal Sprite? rewardImage;
    internal int rewardLevel;
}
