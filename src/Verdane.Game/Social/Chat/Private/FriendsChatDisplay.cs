/*
 * Draws the conversation that FriendsChatController has open, and passes the typed text to it. A
 * changed selection resets the title and the text, and a new message redraws the text from the
 * whole list. The selection, the name and the messages are read from the controller each time, so
 * nothing is kept here but what the labels show.
 */
namespace Verdane.Game.Social;

/// <summary>Shows the open conversation and sends into it.</summary>
public sealed class FriendsChatDisplay : Component
{
    [Wired] internal FriendsChatController friendsChatController;
    [Wired] internal SceneObject friendNameTitleObject;
    [Wired] internal Label friendNameTitle;
    [Wired] internal Label messagesText;
    [Wired] internal TextField inputField;
    [Wired] internal SceneObject iconNickname;
    [Wired] internal ColorPalette colorPalette;

    public void SendFriendMessage()
    {
        // The field is emptied only when the controller took the message, so text typed with no
        // friend selected is kept.
        if (friendsChatController.SendFriendMessage(inputField.Text))
            inputField.Text = "";
    }

    public void EnableFriendTitlePanel(bool toEnable) => friendNameTitleObject.SetActive(toEnable);

    public void HideFriendNameTitle() => EnableFriendTitlePanel(false);

    public void ClearDisplay()
    {
        HideFriendNameTitle();
        friendNameTitle.Text = messagesText.Text = "";
    }

    protected override void OnCreate()
    {
        friendsChatController.OnSelectedFriendChangedEvent += OnSelectedFriendChanged;
        // The message itself can be ignored, as it is already in the list that is drawn.
        friendsChatController.OnNewMessageReceivedEvent += _ => ShowAllSelectedFriendMessaged();
        friendsChatController.OnNoFriendSelected += ClearDisplay;
    }

    protected override void OnEnable() => friendsChatController.ClaimSelectedFriendNotifications();

    private void OnSelectedFriendChanged(string friendId)
    {
        // Clears first, so the title and lines of the previous friend are gone before the new ones
        // are set.
        ClearDisplay();
        if (friendId.Length == 0)
            return;
        // The name is a player's own text, so it is escaped to keep tags in it from being read as
        // markup.
        friendNameTitle.Text = Markup.Escape(friendsChatController.SelectedFriendUsername);
        iconNickname.SetActive(true);
        EnableFriendTitlePanel(true);
        ShowAllSelectedFriendMessaged();
    }

    private void ShowAllSelectedFriendMessaged()
    {
        // Before a first conversation is loaded there is no list, and the text becomes empty.
        var messages = friendsChatController.SelectedFriendMessages?.Messages ?? [];
        messagesText.Text = string.Join(
            '\n',
            messages.Select(line => ChatMessagesManager.ToLine(line.Sender, line.Message, colorPalette.GrayLighter)));
    }
}
