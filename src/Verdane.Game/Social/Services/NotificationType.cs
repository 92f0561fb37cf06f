namespace Verdane.Game.Social;

/// <summary>The reminders that the game can ask the device to show later.</summary>
public enum NotificationType
{
    DailyReward = 0,
    Training = 1,
    FreeLootBox = 2,
}
