/*
 * Tells the friend list from the request list; unset means FriendList.
 */
namespace Verdane.Game.Social;

public enum FriendListType
{
    FriendList = 0,
    FriendRequestList = 1,
}
