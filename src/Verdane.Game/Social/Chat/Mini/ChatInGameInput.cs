/*
 * Sends the typed text to the channel that ChatInGameSetup has named.
 */
namespace Verdane.Game.Social;

/// <summary>Types into the room's channel from the mini chat.</summary>
public sealed class ChatInGameInput : Component
{
    [Wired] internal TextField inputField;
    [Wired] internal ChatInGameSetup chatSetup;
    internal Color textColor = Color.White;

    public void OnSendMessageButton()
    {
        // Emptiness has to be checked here: once wrapped in colour tags, even an empty message
        // would pass the length check in SendChatMessage. Without a connection the text stays in
        // the field.
        if (inputField.Text.Length == 0 || !ChatController.Instance.ChatClient.CanChat)
            return;
        SendInGameMessage(inputField.Text);
        inputField.Text = "";
    }

    public void SendInGameMessage(string message) =>
        ChatController.Instance.SendChatMessage(chatSetup.CurrentRoomName, ChatMessagesManager.Coloured(message, textColor));
}
