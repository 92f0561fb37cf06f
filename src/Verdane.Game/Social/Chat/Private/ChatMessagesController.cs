/*
 * Keeps a conversation in order of arrival; a message is in the list before the event is raised,
 * so handlers can redraw from the list.
 */
namespace Verdane.Game.Social;

/// <summary>The conversation with one friend.</summary>
public sealed class ChatMessagesController
{
    public event Action<ChatMessage>? OnNewMessageReceived;

    public List<ChatMessage> Messages { get; } = [];

    public void AddMessageToList(ChatMessage newMessage)
    {
        Messages.Add(newMessage);
        OnNewMessageReceived?.Invoke(newMessage);
    }
}
