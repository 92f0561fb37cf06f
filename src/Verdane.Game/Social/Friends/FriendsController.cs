namespace Verdane.Game.Social;

/// <summary>Answers who is a friend.</summary>
public sealed class FriendsController : SceneSingleton<FriendsController>, IAutoFindSingleton
{
    [Wired] internal FriendsDatabaseMonitor friendsDatabaseMonitor;

    public FriendsDatabaseMonitor FriendsMonitor => friendsDatabaseMonitor;

    public bool IsFriend(string otherUserName) => friendsDatabaseMonitor.IsFriend(otherUserName);

    public bool IsFriend(PlayerId playerRef) =>
        PlayerCustomPropertiesController.GetProperties(playerRef) is { } player && IsFriend(player.Nickname);

    /// <summary>The scene's store, for a view that is of no use without one.</summary>
    internal static FriendsDatabaseMonitor? FindMonitor()
    {
        var monitor = Current?.FriendsMonitor;
        if (monitor is null)
            Log.Error("FriendsDatabaseMonitor not found in the scene");
        return monitor;
    }
}
