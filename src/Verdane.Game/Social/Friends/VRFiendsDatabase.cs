namespace Verdane.Game.Social;

/// <summary>The store of a build without a friends service: its lists stay empty, and a user's id is their name.</summary>
public sealed class VRFiendsDatabase : FriendsDatabaseMonitor
{
    public override Task<string> GetUsename(string userId) => Task.FromResult(userId);

    public override Task<string> GetFriendId(string username) => Task.FromResult(username);
}
