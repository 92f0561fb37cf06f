namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>The room's chat on a phone: a field in the menu of ready-made messages, since a panel would lie under the thumbs.</summary>
internal static class ThumbChat
{
    public static void Add(ChatDraft chat)
    {
        chat.Menu.Holding(Typing(chat.Root, chat.Notices));

        // All of it fits below the player's feet, and beside the movement stick in the corner.
        chat.ReadyMade.Columns = 6;
        chat.Column.Width(520).Holding(Ui.Row(chat.Opener(Ui.HudButton(Icons.Chat))).Across(Align.End).With(new PanelClearance())).Shifted(246, 0);
    }

    /// <summary>Has what friends say be read while somebody of the story speaks, or a quest ends, in the same place.</summary>
    public static void Link(SceneDraft scene)
    {
        var hud = scene.Find<HUDManager>();
        scene.Find<PanelClearance>().panels =
            [UiRect.Of(hud.dialogueDisplayer.dialoguePanel), UiRect.Of(hud.panels.questCompletionPanel!.Object)];
    }

    /// <summary>Gives the chat the room's channel, the comings and goings, and a field to type in.</summary>
    private static StackLayout Typing(SceneObject root, ChatInGameInfoMessages notices)
    {
        root.Add(new ChatController());
        root.Add(new ChatConnectionMessage { chatInGameInfoMessages = notices });
        var typing = root.Add(new ChatInGameInput { chatSetup = root.Add(new ChatInGameSetup()), textColor = Theme.Text });
        notices.chatOutput.chatSetup = typing.chatSetup;
        var row = Ui.Row(
            Ui.TextField("Chat_Placeholder", RoomChat.LongestMessage).Named("QuickChatField").Grow().As(out typing.inputField),
            Ui.IconButton(Icons.Send).OnClick(typing.OnSendMessageButton)).Gap(Theme.Tight);
        typing.inputField.Submitted.Wire(typing.OnSendMessageButton);
        return row;
    }
}
