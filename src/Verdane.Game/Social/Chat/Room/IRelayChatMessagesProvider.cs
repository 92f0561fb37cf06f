namespace Verdane.Game.Social;

/// <summary>A source of lines for the room chat.</summary>
public interface IRelayChatMessagesProvider
{
    event Action<RelayChatMessageData>? OnMessageReceived;
}
