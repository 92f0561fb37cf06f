/*
 * Holds the selected friend and passes on the new messages of that conversation alone. A selection
 * comes from a pressed friend panel, from the menu's chat panel, or from the first frame after
 * enabling, which takes the first friend in the list. SelectFriend looks up the name, moves its
 * subscription to the new conversation and then tells the display. Sending goes through
 * PrivateMessagesMonitor by the friend's id.
 */
namespace Verdane.Game.Social;

/// <summary>Which friend's conversation is open.</summary>
public sealed class FriendsChatController : Component
{
    [Wired] internal PrivateMessagesMonitor privateMessagesMonitor;
    [Wired] internal FriendsDatabaseMonitor friendsDatabase;
    [Wired] internal FriendsOnlineControllerUI friendsOnlineController;
    [Wired] internal PrivateMessagesController privateMessagesController;

    /// <summary>
    /// True from enabling until the next selection. A friend chosen before the next frame clears
    /// it, and so is not replaced by the first in the list.
    /// </summary>
    private bool justEnabled;

    public event Action<string>? OnSelectedFriendChangedEvent;

    public event Action<ChatMessage>? OnNewMessageReceivedEvent;

    public event Action? OnNoFriendSelected;

    public ChatMessagesController? SelectedFriendMessages { get; private set; }

    public string SelectedFriendId { get; private set; } = "";

    public string SelectedFriendUsername { get; private set; } = "";

    public async void SelectFriend(string? friendId)
    {
        justEnabled = false;
        // Set before the await, so callers can use the id at once, whereas the name and the
        // messages follow only when the lookup is done.
        SelectedFriendId = friendId ?? "";
        if (SelectedFriendId.Length == 0)
        {
            OnNoFriendSelected?.Invoke();
            SelectedFriendUsername = "";
            Log.Info("There is no friend selected");
            return;
        }

        SelectedFriendUsername = await friendsDatabase.GetUsename(SelectedFriendId);
        // Leaves the previous conversation before taking the next; otherwise its messages would
        // still be announced, and choosing the same friend twice would announce each message
        // twice.
        SelectedFriendMessages?.OnNewMessageReceived -= OnNewMessageReceived;
        SelectedFriendMessages = privateMessagesController.GetPrivateMessages(SelectedFriendUsername);
        SelectedFriendMessages.OnNewMessageReceived += OnNewMessageReceived;
        // Raised last, because the display reads the name and the messages from here in its
        // handler.
        OnSelectedFriendChangedEvent?.Invoke(SelectedFriendId);
    }

    /// <summary>
    /// Returns true once the message has been handed on, which tells the display to empty its
    /// field; with no text or no friend nothing is sent.
    /// </summary>
    public bool SendFriendMessage(string inputText)
    {
        if (inputText.Length == 0 || SelectedFriendId.Length == 0)
            return false;
        privateMessagesMonitor.SendPrivateMessage(SelectedFriendId, inputText);
        return true;
    }

    public void ClaimSelectedFriendNotifications() => friendsOnlineController.ClaimNotifications(SelectedFriendId);

    /// <summary>
    /// Knows only the two sides of the open conversation, and returns null for any other id.
    /// </summary>
    public string? GetNicknameFromId(string userId)
    {
        if (userId == SelectedFriendId)
            return SelectedFriendUsername;
        if (userId == CloudDatabase.Instance.UserId)
            return CloudDatabase.Instance.UserName;
        Log.Error("FriendsChat error user id.");
        return null;
    }

    protected override void OnCreate() => friendsOnlineController.OnFriendPanelPressedEvent += SelectFriend;

    protected override void OnEnable() => justEnabled = true;

    protected override void OnFrame()
    {
        // An empty friends list gives null, which SelectFriend treats as no selection, and the
        // display is cleared.
        if (justEnabled)
            SelectFriend(friendsDatabase.UserFriendsListById.FirstOrDefault());
    }

    private void OnNewMessageReceived(ChatMessage message) => OnNewMessageReceivedEvent?.Invoke(message);
}
