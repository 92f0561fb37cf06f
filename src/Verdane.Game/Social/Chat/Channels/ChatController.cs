namespace Verdane.Game.Social;

/// <summary>A scene's connection to public chat channels, with their history. It keeps trying to reconnect.</summary>
public sealed class ChatController : SceneSingleton<ChatController>
{
    internal List<string> channelsToJoinOnStart = [];
    internal int historyLengthOnSubscribe;
    internal float tryToConnectInterval = 3;

    private bool tryingToConnect;

    public event Action? OnSubscribedEvent;

    public event Action<ChatChannel>? channelMessagesChanged;

    public ChatConnection ChatClient { get; } = new();

    public string? DefaultChannel { get; private set; }

    /// <summary>In a room a player is known by the room's record of them, which holds the slot's nickname.</summary>
    private static string UserName =>
        GameSceneManager.IsActiveSceneAPlayScene() ? PlayerSaveController.Nickname : UserIdController.GetLocalUserId();

    /// <summary>Whatever region a player's rooms are in, all meet in the same channels.</summary>
    public void ConnectToChat() => ChatClient.Connect(UserName, RelayChatClient.DefaultRegion);

    public void ServiceChat() => ChatClient.Service();

    /// <summary>Joins a channel now if the connection is up, and again with every later connection.</summary>
    public void AddChannel(string channelName)
    {
        channelsToJoinOnStart.Add(channelName);
        if (ChatClient.CanChat)
            ChatClient.Subscribe(channelName, historyLengthOnSubscribe);
    }

    public void GetMessages(string channelName)
    {
        if (ChatClient.FindChannel(channelName) is { } channel)
            channelMessagesChanged?.Invoke(channel);
        else
            Log.Info("Channel not found: " + channelName);
    }

    public void SendChatMessage(string channelName, string textToSend)
    {
        if (textToSend.Length > 0)
            ChatClient.Publish(channelName, textToSend);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        DefaultChannel = channelsToJoinOnStart.FirstOrDefault();
        ChatClient.Connected += () => channelsToJoinOnStart.ForEach(channel => ChatClient.Subscribe(channel, historyLengthOnSubscribe));
        ChatClient.LineReceived += (channel, _) => GetMessages(channel.Name);
        ChatClient.Subscribed += channel =>
        {
            OnSubscribedEvent?.Invoke();
            GetMessages(channel.Name);
        };
        CloudDatabase.Current?.UserNameChanged += ConnectUnderNewName;
        ConnectToChat();
    }

    protected override void OnFrame()
    {
        ServiceChat();
        if (!tryingToConnect && !ChatClient.CanChat)
            StartRoutine(TryToConnect());
    }

    /// <summary>The attempt under way ends here.</summary>
    protected override void OnDisable() => tryingToConnect = false;

    protected override void OnDestroy()
    {
        CloudDatabase.Current?.UserNameChanged -= ConnectUnderNewName;
        ChatClient.Disconnect();
        base.OnDestroy();
    }

    /// <summary>The relay signs each line with the name that the connection was made under.</summary>
    private void ConnectUnderNewName(string name)
    {
        ChatClient.Disconnect();
        ConnectToChat();
    }

    private IEnumerator<Wait> TryToConnect()
    {
        tryingToConnect = true;
        yield return Wait.Seconds(tryToConnectInterval);

        // It may have gone meanwhile, with the game, and with it the name to go by.
        if (CloudDatabase.HasInstance)
            ConnectToChat();
        tryingToConnect = false;
    }
}
