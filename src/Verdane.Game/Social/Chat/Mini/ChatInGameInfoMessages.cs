namespace Verdane.Game.Social;

/// <summary>The mini chat's coloured notices: joined, left, and too many messages.</summary>
public sealed class ChatInGameInfoMessages : Component
{
    [Wired] internal PredefinedChatController chatController;
    [Wired] internal ChatInGameOutput chatOutput;
    [Wired] internal ColorPalette colorPalette;
    internal float systemMessageDefaultTime = 2.5f;
    internal string joinMessageLocKey = RelayChatSystemMessagesController.PlayerJoinedKey;
    internal string disconnectMessageLocKey = RelayChatSystemMessagesController.PlayerLeftKey;
    internal string spamMessageLocKey = "Chat_spam";

    private string joinMessage = "";
    private string disconnectMessage = "";
    private string spamMessage = "";

    public void SendJoinMessage(string nick) => chatOutput.SendConnectionMessage(joinMessage, nick);

    public void SendDisonnectMessage(string nick) => chatOutput.SendConnectionMessage(disconnectMessage, nick);

    public void SendSpamMessage() => chatOutput.SendSystemMessage(spamMessage, systemMessageDefaultTime);

    protected override void OnCreate()
    {
        chatController.OnChatSpam += SendSpamMessage;
        LocalizationController.Instance.onLanguageChange += SetLocalizedValues;
        SetLocalizedValues();
    }

    protected override void OnDestroy() => LocalizationController.Instance.onLanguageChange -= SetLocalizedValues;

    private static string Notice(string key, Color color) => ChatMessagesManager.Coloured(LocalizationController.Text(key), color);

    private void SetLocalizedValues()
    {
        joinMessage = Notice(joinMessageLocKey, colorPalette.Green);
        disconnectMessage = Notice(disconnectMessageLocKey, colorPalette.RedLighter);
        spamMessage = Notice(spamMessageLocKey, colorPalette.Red);
    }
}
