namespace Verdane.Game.Social;

/// <summary>Keeps private messages arriving while their transport's object is switched off.</summary>
public sealed class UpdateServiceRelayChat : Component
{
    [Wired] internal PrivateMessagesMonitorRelayChat privateMessagesMonitorRelayChat;

    protected override void OnFrame()
    {
        if (!privateMessagesMonitorRelayChat.Object.IsActiveInHierarchy)
            privateMessagesMonitorRelayChat.ServiceChat();
    }
}
