namespace Verdane.Game.Quests;

/// <summary>A reward that waits for the user in the online service.</summary>
public sealed record GiftFromCloud(RewardType GiftType, int Amount);
