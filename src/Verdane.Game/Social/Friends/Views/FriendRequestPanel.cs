namespace Verdane.Game.Social;

/// <summary>The two answers on a request's row.</summary>
public sealed class FriendRequestPanel : Component
{
    public void OnAccept() => CloudDatabase.Instance.FriendRequestAccept(Require<FriendPanel>().UserId);

    public void OnDecline() => CloudDatabase.Instance.FriendRequestDecline(Require<FriendPanel>().UserId);
}
