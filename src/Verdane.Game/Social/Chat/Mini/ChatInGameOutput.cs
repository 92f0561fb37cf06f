namespace Verdane.Game.Social;

/// <summary>The mini chat's text, which fades a while after its last line.</summary>
public sealed class ChatInGameOutput : Component
{
    private const float TimeBeforeFadeOut = 5;

    /// <summary>Its parent has room for a few lines, and only a long message or a notice makes it taller than that.</summary>
    [Wired] internal Label textField;
    [Wired] internal UiGroup canvasGroup;
    [Wired] internal ColorPalette colorPalette;
    internal float duration = 3;

    /// <summary>None where the HUD's chat panel shows the room's channel.</summary>
    internal ChatInGameSetup? chatSetup;

    /// <summary>What that panel shows, which takes the lines that are not from the channel, so that a talk reads in its order.</summary>
    internal RelayChatMessagesSource? panelMessages;

    private string chatTextsWithoutSystemMessage = "";
    private string systemMessage = "";
    private float systemMessageTime;
    private bool chatMenuIsOpen;

    public void SendConnectionMessage(string message, string nick) => AppendLocalLine(message, nick);

    public void SendPredefinedMessage(string message, string nick) => AppendLocalLine(message, nick);

    /// <summary>Shows a notice under the lines until its time runs out.</summary>
    public void SendSystemMessage(string message, float lifeTime)
    {
        systemMessage = $"\nSystem:  {message}";
        systemMessageTime = lifeTime;
        Show(chatTextsWithoutSystemMessage);
    }

    public void ShowMiniChat(bool show) => canvasGroup.Alpha = show ? 1 : 0;

    public void ShowChatMenu(bool show)
    {
        chatMenuIsOpen = show;
        ShowMiniChat(show);
        StopRoutines();
    }

    protected override void OnStart()
    {
        if (chatSetup is not null)
            ChatController.Instance.channelMessagesChanged += OutputMessagesChanged;
    }

    protected override void OnFrame()
    {
        if (systemMessageTime <= 0)
            return;
        systemMessageTime -= Time.Delta;
        if (systemMessageTime <= 0)
            textField.Text = chatTextsWithoutSystemMessage;
    }

    protected override void OnDestroy() => ChatController.Current?.channelMessagesChanged -= OutputMessagesChanged;

    private void OutputMessagesChanged(ChatChannel channel)
    {
        if (LobbyManager.Instance.IsConnectedToGame && channel.Name == RelayNetworkConnection.Runner?.RoomInfo?.Name)
            Show(ChatMessagesManager.ToStringMessages(channel, colorPalette.GrayLighter));
    }

    private void AppendLocalLine(string message, string nick)
    {
        if (chatSetup is null)
        {
            panelMessages?.ShowMessage(nick, message);
            return;
        }

        Show($"{chatTextsWithoutSystemMessage}\n{ChatMessagesManager.Neutralise(nick)}: {ChatMessagesManager.ToSafeMessage(message)}");
        GetChannel(chatSetup.CurrentRoomName)?.Append(new ChatLine(nick, message));
    }

    private static ChatChannel? GetChannel(string name)
    {
        var channel = ChatController.Instance.ChatClient.FindChannel(name);

        // Expected for a moment after joining, and whenever the chat connection is down.
        if (channel is null)
            Log.Warning("Missing chat channel");
        return channel;
    }

    private void Show(string lines)
    {
        chatTextsWithoutSystemMessage = LatestOf(lines.Split('\n'));
        textField.Text = systemMessageTime > 0 ? chatTextsWithoutSystemMessage + systemMessage : chatTextsWithoutSystemMessage;
        ShowMiniChat(true);
        StopRoutines();
        if (!chatMenuIsOpen && Object.IsActiveInHierarchy)
            StartRoutine(FadeOut());
    }

    /// <summary>The last message whole, and before it as many as there is room for.</summary>
    private string LatestOf(string[] messages)
    {
        var latest = messages[^1];
        foreach (var earlier in messages.Reverse().Skip(1))
        {
            textField.Text = $"{earlier}\n{latest}";
            if (textField.PreferredHeight > textField.Rect.Parent!.Height)
                break;
            latest = textField.Text;
        }

        return latest;
    }

    private IEnumerator<Wait> FadeOut()
    {
        for (var left = TimeBeforeFadeOut + duration; left > 0; left -= HUDManager.IsCovered ? 0 : Time.Delta)
        {
            canvasGroup.Alpha = Math.Min(1, left / duration);
            yield return Wait.Frame;
        }

        ShowMiniChat(false);
    }
}
