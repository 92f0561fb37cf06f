/*
 * Runs the connection that carries private messages. Each frame services the client and, while it
 * cannot chat, starts a connection attempt followed by a three-second wait. Outgoing text is
 * addressed by the user name looked up from the friend's id, and incoming lines are filed with
 * privateMessagesController. A nickname change only disconnects; the frame loop then connects
 * again under the current user name.
 */
namespace Verdane.Game.Social;

/// <summary>Private messages over the relay's chat, under the cloud user's name.</summary>
public sealed class PrivateMessagesMonitorRelayChat : PrivateMessagesMonitor
{
    private const float TryToConnectInterval = 3;

    private readonly ChatConnection chatClient = new();
    private bool isTryingToConnect;

    public bool IsConnectedToChat() => chatClient.CanChat;

    public void ServiceChat() => chatClient.Service();

    public override async void SendPrivateMessage(string friendId, string message)
    {
        // When the lookup gives null there is no one to address, and the message is dropped.
        if (await GetChatUserIdentification(friendId) is { } recipient)
            chatClient.SendPrivate(recipient, message);
    }

    public override Task<string?> GetChatUserIdentification(string friendId) => CloudDatabase.Instance.GetUserName(friendId);

    protected override void OnCreate()
    {
        chatClient.PrivateReceived += OnPrivateMessage;
        PlayerSaveController.OnNicknameChangedEvent += DisconnectFromChat;
    }

    protected override void OnFrame()
    {
        ServiceChat();
        if (!isTryingToConnect && !IsConnectedToChat())
            StartRoutine(TryToConnect());
    }

    /// <summary>
    /// If disabling cuts the routine short during its wait, the flag would stay true and OnFrame
    /// would never try to connect again.
    /// </summary>
    protected override void OnDisable() => isTryingToConnect = false;

    protected override void OnDestroy()
    {
        PlayerSaveController.OnNicknameChangedEvent -= DisconnectFromChat;
        DisconnectFromChat();
    }

    private IEnumerator<Wait> TryToConnect()
    {
        isTryingToConnect = true;
        ConnectToChat();
        yield return Wait.Seconds(TryToConnectInterval);
        isTryingToConnect = false;
    }

    /// <summary>Without a friend there is nobody to write to or hear from.</summary>
    private void ConnectToChat()
    {
        // The list is checked again at each attempt, so a first friend added during play leads to
        // a connection after the current wait.
        if (privateMessagesController.FriendsDbMonitor.UserFriendsListById.Count > 0)
            chatClient.Connect(CloudDatabase.Instance.UserName);
    }

    private void DisconnectFromChat() => chatClient.Disconnect();

    private void OnPrivateMessage(ChatLine line, string recipient)
    {
        // Lines the player wrote come back as well, so the conversation is named after the other
        // side: if Ann plays, her line to Bob and his reply to her both go under Bob.
        var friendName = line.Sender == CloudDatabase.Instance.UserName ? recipient : line.Sender;
        privateMessagesController.AddNewMessage(friendName, new ChatMessage(line.Sender, line.Text));
    }
}
