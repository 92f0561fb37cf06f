namespace Verdane.Game.Social;

/// <summary>A source whose lines all have the same two colours.</summary>
public abstract class RelayChatMessagesSource : Component, IRelayChatMessagesProvider
{
    internal Color senderColor = Color.White;
    internal Color messageColor = Color.White;

    public event Action<RelayChatMessageData>? OnMessageReceived;

    public void ShowMessage(string sender, string message) =>
        OnMessageReceived?.Invoke(new RelayChatMessageData(sender, message, senderColor, messageColor));
}
