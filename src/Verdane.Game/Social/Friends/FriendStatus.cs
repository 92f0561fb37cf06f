namespace Verdane.Game.Social;

/// <summary>Where a friend is. The id is the name that they are online under.</summary>
public sealed record FriendStatus(string UserId, bool IsOnline, bool IsInRoom, string Room);
