namespace Verdane.Game.Quests;

[Flags]
public enum RewardModifiers
{
    None = 0,
    NoNotification = 1,

    /// <summary>The gift goes in even when the backpack is full.</summary>
    IgnoreLimit = 2,
}
