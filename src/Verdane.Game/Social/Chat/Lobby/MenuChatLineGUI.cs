/*
 * Mirrors the newest lines of one public channel into a fixed set of rows. ChatController reports
 * a changed channel, which is ignored unless it is the one selected in the chat panel. The rows
 * then shift by one or are all rewritten, depending on how far the line id has moved since the
 * last report shown.
 */
namespace Verdane.Game.Social;

/// <summary>A few rows in the lobby with the selected channel's newest lines, the newest in row 0.</summary>
public sealed class MenuChatLineGUI : SceneSingleton<MenuChatLineGUI>, IAutoFindSingleton
{
    [Wired] internal SceneObject menuChatPanel;
    [Wired] internal ColorPalette colorPalette;
    internal List<Label> messageTexts = [];

    private MenuChatPanelGUI menuChatPanelGUI = null!;
    private ChatChannel? lastChannelDisplayed;
    /// <summary>
    /// Means something only together with lastChannelDisplayed. After id 7, id 8 of the same
    /// channel shifts the rows by one, while id 10 rewrites them all, as a shift would lose two
    /// lines.
    /// </summary>
    private int lastMessageId;

    public void ShowMenuChat() => menuChatPanel.SetActive(true);

    protected override void OnCreate()
    {
        base.OnCreate();
        menuChatPanelGUI = menuChatPanel.Require<MenuChatPanelGUI>();
        messageTexts.ForEach(row => row.Text = "");
        ChatController.Instance.channelMessagesChanged += MessagesFromChannelChanged;
    }

    protected override void OnDestroy()
    {
        ChatController.Current?.channelMessagesChanged -= MessagesFromChannelChanged;
        base.OnDestroy();
    }

    private void MessagesFromChannelChanged(ChatChannel channel)
    {
        if (!ShouldBeNewMessageDisplayed(channel))
            return;

        // Several lines can arrive in one report, as a channel's history does.
        if (channel == lastChannelDisplayed && channel.LastLineId == lastMessageId + 1)
            AddLastMessageToDisplay(channel);
        else
            AddAllMessagesToDisplay(channel);
        (lastChannelDisplayed, lastMessageId) = (channel, channel.LastLineId);
    }

    private bool ShouldBeNewMessageDisplayed(ChatChannel channel)
    {
        // The name is empty until the panel has shown a channel, and until then the default
        // channel's lines are let through.
        var selected = menuChatPanelGUI.SelectedChannelName;
        return channel.Lines.Count > 0 && channel.Name == (selected.Length == 0 ? ChatController.Instance.DefaultChannel : selected);
    }

    private void AddAllMessagesToDisplay(ChatChannel channel)
    {
        for (var row = 0; row < messageTexts.Count; row++)
        {
            // Counts back from the newest line: with two lines and three rows, row 0 takes index
            // 1, row 1 takes index 0, and row 2 gets -1 and is blanked.
            var index = channel.Lines.Count - 1 - row;
            messageTexts[row].Text = index < 0 ? "" : LineAt(channel, index);
        }
    }

    private void AddLastMessageToDisplay(ChatChannel channel) => RefreshMessages(LineAt(channel, channel.Lines.Count - 1));

    private void RefreshMessages(string newMessage)
    {
        // Runs from the last row up, so that each text is copied before it is overwritten; the
        // other way round, row 0 would spread to every row.
        for (var row = messageTexts.Count - 1; row > 0; row--)
            messageTexts[row].Text = messageTexts[row - 1].Text;
        messageTexts[0].Text = newMessage;
    }

    private string LineAt(ChatChannel channel, int index) =>
        ChatMessagesManager.GetMessageToDisplayFromIndex(channel, index, colorPalette.GrayLighter);
}
