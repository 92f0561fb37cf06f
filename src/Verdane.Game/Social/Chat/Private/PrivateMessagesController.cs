/*
 * Keeps one conversation in memory per friend name, created the first time someone asks for it or
 * files a message in it. AddNewMessage stores the message first and then raises
 * OnNewMessageReceivedFromFriend, so a handler already finds it in the list. LastReadMessage
 * copies a conversation's count and newest text into two properties, which do not follow later
 * messages until it is called again.
 */
namespace Verdane.Game.Social;

/// <summary>The conversations with friends, by name. They are never saved.</summary>
public sealed class PrivateMessagesController : Component
{
    [Wired] internal FriendsDatabaseMonitor friendsDatabaseMonitor;

    private readonly Dictionary<string, ChatMessagesController> friendsMessagesByNickname = [];

    public event Action<string>? OnNewMessageReceivedFromFriend;

    public FriendsDatabaseMonitor FriendsDbMonitor => friendsDatabaseMonitor;

    /// <summary>The newest message of the friend for whom <see cref="LastReadMessage"/> was last called.</summary>
    public string LastMessage { get; private set; } = "";

    /// <summary>How many messages that friend and the player had written by then.</summary>
    public int MessagesCount { get; private set; }

    public ChatMessagesController GetPrivateMessages(string friendName)
    {
        InitPrivateMessagesForFriend(friendName);
        return friendsMessagesByNickname[friendName];
    }

    public void AddNewMessage(string friendName, ChatMessage newMessage)
    {
        GetPrivateMessages(friendName).AddMessageToList(newMessage);
        // The player's own messages are filed here too, but must not be announced as news from a
        // friend.
        if (newMessage.Sender != CloudDatabase.Instance.UserName)
            OnNewMessageReceivedFromFriend?.Invoke(friendName);
    }

    /// <summary>
    /// TryAdd leaves an existing conversation in place, so calling this again for the same friend
    /// loses no messages.
    /// </summary>
    public void InitPrivateMessagesForFriend(string friendId) => friendsMessagesByNickname.TryAdd(friendId, new ChatMessagesController());

    public void LastReadMessage(string friendName)
    {
        // Looks the friend up without creating a conversation, so that asking does not make
        // ContainsMessagesForFriend true.
        var messages = friendsMessagesByNickname.GetValueOrDefault(friendName)?.Messages;
        MessagesCount = messages?.Count ?? 0;
        LastMessage = messages is null ? "" : messages.LastOrDefault()?.Message ?? LastMessage;
    }

    public bool ContainsMessagesForFriend(string friendId) => friendsMessagesByNickname.ContainsKey(friendId);

    public void ClearAllMessagess() => friendsMessagesByNickname.Clear();

    protected override void OnCreate() => NotificationManagerScene.Current?.ClearMessageCountByFriend();
}
