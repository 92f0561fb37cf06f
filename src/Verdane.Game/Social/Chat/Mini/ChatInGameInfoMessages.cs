/*
 * Words the mini chat's notices and gives each its colour. Join, death and leave notices become
 * lines of the chat through Announce, whereas the spam notice is a system message that disappears
 * when its time is up. The spam notice is triggered by PredefinedChatController, the others by
 * whoever calls the Send methods.
 */
namespace Verdane.Game.Social;

/// <summary>The mini chat's coloured notices: who joined, died and left, and too many messages.</summary>
public sealed class ChatInGameInfoMessages : Component
{
    [Wired] internal PredefinedChatController chatController;
    [Wired] internal ChatInGameOutput chatOutput;
    [Wired] internal ColorPalette colorPalette;
    /// <summary>
    /// Seconds for which the spam notice stays, as ChatInGameOutput counts it down by the frame
    /// time.
    /// </summary>
    internal float systemMessageDefaultTime = 2.5f;
    internal string joinMessageLocKey = RelayChatSystemMessagesController.PlayerJoinedKey;
    internal string deathMessageLocKey = RelayChatSystemMessagesController.PlayerDiedKey;
    internal string disconnectMessageLocKey = RelayChatSystemMessagesController.PlayerLeftKey;
    internal string spamMessageLocKey = "Chat_spam";

    public void SendJoinMessage(string nick) => Announce(nick, joinMessageLocKey, colorPalette.Green);

    public void SendDeathMessage(string nick) => Announce(nick, deathMessageLocKey, colorPalette.RedLighter);

    public void SendDisonnectMessage(string nick) => Announce(nick, disconnectMessageLocKey, colorPalette.RedLighter);

    public void SendSpamMessage() => chatOutput.SendSystemMessage(
        ChatMessagesManager.Coloured(LocalizationController.Text(spamMessageLocKey), colorPalette.Red), systemMessageDefaultTime);

    /// <summary>
    /// The event comes once per cooldown, however often the player goes on clicking, so the notice
    /// is not renewed by each click.
    /// </summary>
    protected override void OnCreate() => chatController.OnChatSpam += SendSpamMessage;

    /// <summary>Has the radio say it, since after a player's own name it would read as their words.</summary>
    private void Announce(string nick, string key, Color color) => chatOutput.SendConnectionMessage(
        ChatMessagesManager.Coloured($"{nick} {LocalizationController.Text(key)}", color),
        LocalizationController.Text(RelayChatSystemMessagesController.SenderNameLocalizationKey));
}
