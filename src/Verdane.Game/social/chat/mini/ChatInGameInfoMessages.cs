/*
 * Turns a localisation key and a palette colour into a coloured notice and hands it to the mini
 * chat's output. Join and leave notices are sent by a caller who supplies the nickname. The spam
 * notice is sent by the chat controller's event, from this component's creation to its
 * destruction.
 */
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

    /// <summary>
    /// The nickname travels beside the coloured text, so Notice colours only the localised part.
    /// </summary>
    public void SendJoinMessage(string nick) => chatOutput.SendConnectionMessage(Notice(joinMessageLocKey, colorPalette.Green), nick);

    public void SendDisonnectMessage(string nick) =>
        chatOutput.SendConnectionMessage(Notice(disconnectMessageLocKey, colorPalette.RedLighter), nick);

    /// <summary>
    /// The display time is given only here; connection messages are sent without one.
    /// </summary>
    public void SendSpamMessage() => chatOutput.SendSystemMessage(Notice(spamMessageLocKey, colorPalette.Red), systemMessageDefaultTime);

    protected override void OnCreate() => chatController.OnChatSpam += SendSpamMessage;

    protected override void OnDestroy() => chatController.OnChatSpam -= SendSpamMessage;

    private static string Notice(string key, Color color) => ChatMessagesManager.Coloured(LocalizationController.Text(key), color);
}
