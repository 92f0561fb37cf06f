namespace Verdane.Game.Social;

/// <summary>Marks a row as a friend's, as opposed to a request's.</summary>
public sealed class FriendInGamePanel : Component
{
    [Wired] internal FriendPanel friendPanel;
}
