/*
 * Switches the menu's chat between a public channel and the friends' conversations. ShowChannel
 * and OpenFriendChat choose what is shown, and ShowFriendsChat sets both panels and both buttons
 * to match. Public text arrives through ChatController's event and is filtered by the selected
 * name, while a friend's conversation is left to FriendsChatController.
 */
namespace Verdane.Game.Social;

/// <summary>The menu's chat panel: a public channel, or the conversation with a friend.</summary>
public sealed class MenuChatPanelGUI : Component
{
    [Wired] internal Label messagesText;
    [Wired] internal TextField inputFieldMessage;
    [Wired] internal SceneObject offlineNote;
    [Wired] internal FriendsChatController friendsChatController;
    [Wired] internal SceneObject friendsChatPanel;
    [Wired] internal SceneObject basicMessagesPanel;
    [Wired] internal SelectableButton publicButton;
    [Wired] internal SelectableButton friendsButton;
    [Wired] internal FriendsOnlineControllerUI friendsOnlineControllerUI;
    [Wired] internal ColorPalette colorPalette;

    /// <summary>
    /// Remembers the side last shown, so that OnEnable can restore it and OnStart does not put the
    /// default channel over a friend's chat that was asked for first.
    /// </summary>
    private bool showFriendChatCalled;

    public string SelectedChannelName { get; private set; } = "";

    public void ShowChannel(string channelName)
    {
        // Must be set before GetMessages, which raises channelMessagesChanged during the call:
        // UpdateChannelText drops a channel whose name is not the selected one. A channel not
        // found now is reported later, once it is subscribed.
        SelectedChannelName = channelName;
        ChatController.Instance.GetMessages(channelName);
        ShowFriendsChat(false);
    }

    public void ShowFriendsChat(bool show)
    {
        showFriendChatCalled = show;
        friendsChatPanel.SetActive(show);
        friendsButton.ManualSelect(show);
        basicMessagesPanel.SetActive(!show);
        publicButton.ManualSelect(!show);
    }

    /// <summary>Without a connection the text stays in the field.</summary>
    public void SendMessage()
    {
        if (inputFieldMessage.Text.Length == 0 || !ChatController.Instance.ChatClient.CanChat)
            return;
        ChatController.Instance.SendChatMessage(SelectedChannelName, inputFieldMessage.Text);
        inputFieldMessage.Text = "";
    }

    public void OpenFriendChat(string friendId)
    {
        // Set before the activation, because OnEnable reads it. The explicit ShowFriendsChat call
        // then covers a panel that was already active, for which OnEnable does not run again.
        showFriendChatCalled = true;
        Object.SetActive(true);
        ShowFriendsChat(true);
        // SelectFriend stores the id before its first await, so the claim on the next line already
        // concerns this friend though the name may still be loading.
        friendsChatController.SelectFriend(friendId);
        friendsChatController.ClaimSelectedFriendNotifications();
        // Clears the other glows first, so that only this friend's panel is lit. A friend without
        // a panel gets no glow.
        friendsOnlineControllerUI.DeselectAll();
        friendsOnlineControllerUI.GetFriendPanelById(friendId)?.ShowButtonGlow(true);
    }

    protected override void OnEnable() => ShowFriendsChat(showFriendChatCalled);

    protected override void OnStart()
    {
        ChatController.Instance.channelMessagesChanged += UpdateChannelText;
        if (!showFriendChatCalled && ChatController.Instance.DefaultChannel is { } firstChannel)
            ShowChannel(firstChannel);
    }

    protected override void OnFrame() => offlineNote.SetActive(!ChatController.Instance.ChatClient.CanChat);

    protected override void OnDestroy() => ChatController.Current?.channelMessagesChanged -= UpdateChannelText;

    private void UpdateChannelText(ChatChannel channel)
    {
        // Rewrites the whole text from the channel's lines, so a report that repeats known lines
        // does no harm.
        if (channel.Name == SelectedChannelName)
            messagesText.Text = ChatMessagesManager.ToStringMessages(channel, colorPalette.GrayLighter);
    }
}
