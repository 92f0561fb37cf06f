namespace Verdane.Game.Social;

/// <summary>The user's friends and incoming requests, as a friends service keeps them. Events carry user ids.</summary>
public abstract class FriendsDatabaseMonitor : Component
{
    public event Action<string>? friendAdded;

    public event Action<string>? friendRemoved;

    public event Action<string>? friendRequestAdded;

    public event Action<string>? friendRequestRemoved;

    public List<string> UserFriendsListByNickname { get; set; } = [];

    public List<string> UserFriendsListById { get; set; } = [];

    public List<string> UserFriendsRequestList { get; set; } = [];

    protected Dictionary<string, string> UsernamesById { get; } = [];

    public bool IsFriend(string otherUsername) => UserFriendsListByNickname.Contains(otherUsername);

    public string GetCachedUsername(string userId) => UsernamesById[userId];

    public abstract Task<string> GetUsename(string userId);

    public abstract Task<string> GetFriendId(string username);

    /// <summary>For a service that tells of changes by itself. One that is only asked never calls it.</summary>
    protected void AnnounceFriend(string userId, bool isAdded) => (isAdded ? friendAdded : friendRemoved)?.Invoke(userId);

    /// <inheritdoc cref="AnnounceFriend"/>
    protected void AnnounceRequest(string userId, bool isAdded) => (isAdded ? friendRequestAdded : friendRequestRemoved)?.Invoke(userId);
}
