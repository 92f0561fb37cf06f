namespace Verdane.Game.Social;

/// <summary>The two lists of the friends panel.</summary>
public enum FriendListType
{
    FriendList = 0,
    FriendRequestList = 1,
}
