namespace Verdane.Game.Social;

/// <summary>The places in the game that offer an advertisement.</summary>
public enum AdPlacement
{
    DefaultVideo = 0,
    RewardedVideo = 1,
    PlayerRespawn = 2,
    RewardsDoubled = 3,
    FreeLootbox = 4,
    FreeBonus = 5,
    DailyQuestExtraReward = 6,
}
