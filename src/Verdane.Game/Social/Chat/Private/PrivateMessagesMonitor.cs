namespace Verdane.Game.Social;

/// <summary>Carries private messages, and files those that arrive.</summary>
public abstract class PrivateMessagesMonitor : Component
{
    [Wired] internal PrivateMessagesController privateMessagesController;

    /// <summary>The message joins the conversation when the service delivers it back.</summary>
    public abstract void SendPrivateMessage(string friendId, string message);

    /// <summary>The name that the chat service knows a friend by.</summary>
    public abstract Task<string?> GetChatUserIdentification(string friendId);
}
