namespace Verdane.Game.Social;

/// <summary>The newest lines of the room chat, from all its sources.</summary>
public sealed class RelayChatMessagesManager : Component
{
    internal int messagesCountLimit = 30;
    internal List<InterfaceField<IRelayChatMessagesProvider>> messagesRecievers = [];

    private readonly Queue<RelayChatMessageData> messages = new();

    /// <summary>Oldest first.</summary>
    public event Action<RelayChatMessageData[]>? OnMessagesListChanged;

    /// <summary>The line shows once the relay sends it back.</summary>
    public static void SendChatMessage(string? text)
    {
        if (!string.IsNullOrEmpty(text))
            RelayChatClient.SendMessage(text);
    }

    public void AddMessage(RelayChatMessageData data)
    {
        messages.Enqueue(data);
        if (messages.Count > messagesCountLimit)
            messages.Dequeue();
        OnMessagesListChanged?.Invoke([.. messages]);
    }

    protected override void OnEnable() => messagesRecievers.ForEach(source => source.Value?.OnMessageReceived += AddMessage);

    protected override void OnDisable() => messagesRecievers.ForEach(source => source.Value?.OnMessageReceived -= AddMessage);
}
