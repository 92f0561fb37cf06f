namespace Verdane.Content.Screens;

/// <summary>
/// A room's chat. A PC types into the HUD's panel and a phone into the mini chat; both read the same channel, and both have the
/// ready-made messages.
/// </summary>
internal static class RoomChat
{
    private const int Order = 12;
    private const int LongestMessage = 120;
    private const float Width = 340;

    private static readonly string[] ReadyMade = ["Hello", "Follow", "Help", "Thanks", "Danger", "Bye"];

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Chat");
        root.Add(new NetObject());
        var panel = new ChatInGamePanel();
        var chat = MiniChat(root, panel, out var notices, out var menu);
        var isPhone = scene.FrontEnd.HasTouchScreen;
        var opener = (isPhone ? Ui.HudButton(Icons.Chat) : Ui.HudButton(Icons.Hand, Theme.ControlHeight))
            .Named("QuickChat").OnClick(panel.OnMenuButton);
        chat.Width(Width).Docked(Dock.BottomLeft);
        if (isPhone)
        {
            menu.Holding(Typing(root, notices));

            // The movement stick is in the corner.
            chat.Holding(Ui.Row(opener)).Shifted(246, 0);
        }
        else
        {
            chat.Holding(Panel(root, opener, notices.chatOutput));
        }

        root.Child("Screen").Hud(Order, chat);
    }

    private static StackLayout Panel(SceneObject root, Button quick, ChatInGameOutput readyMade)
    {
        root.Add(new RelayChatClient());
        var panel = Ui.Column(
            Ui.Layers(
                Ui.Cover(Theme.Plate).Rounded(Theme.Radius).As(out var background),
                Ui.Scroll(Ui.Text().Outlined().As(out var messages)).Do(view => view.FollowsEnd = true).As(out var scroll))
                .Height(120).Masked().As(out var lines),
            Ui.Row(
                Ui.HudButton(Icons.Chat, Theme.ControlHeight).IconAs(out var icon).As(out var toggle),
                quick,
                Ui.TextField("Chat_Placeholder", LongestMessage).Grow().As(out var input),
                Ui.IconButton(Icons.Send).As(out var send)).Gap(Theme.Tight)).Named("RoomChat").Gap(Theme.Tight);

        var players = root.Add(new RelayChatPlayerMessagesController { senderColor = Theme.Accent, messageColor = Theme.Text });
        readyMade.panelMessages = players;
        var notices = root.Add(new RelayChatSystemMessagesController { senderColor = Theme.Info, messageColor = Theme.Muted });
        var view = panel.Object.Add(new RelayChatUI
        {
            messagesManager = root.Add(new RelayChatMessagesManager { messagesRecievers = [new(players), new(notices)] }),
            input = input,
            sendButton = send,
            messagesText = messages,
            scrollRect = scroll,
            mask = lines.Require<UiMask>(),
            messagesLayout = lines,
            chatFieldPadding = (new Edges(0, 0), new Edges(Theme.Gap, Theme.Tight)),
            backgroundImage = background,
            chatRaycastTargetImage = background.Do(plate => plate.CatchesPointer = true),
            chatIconImage = icon,
            openChatIcon = Icons.Chat,
            closeChatIcon = Icons.Close,
        });
        toggle.OnClick(view.Toggle);
        return panel;
    }

    private static StackLayout MiniChat(SceneObject root, ChatInGamePanel panel, out ChatInGameInfoMessages notices, out StackLayout menu)
    {
        var column = Ui.Column(
            Ui.Area(Ui.Text().Outlined().Width(Width).Docked(Dock.BottomLeft, 0).As(out var text))
                .Height(110).Masked().Group(out var fade),
            Ui.Plate(Ui.Grid(3, [.. ReadyMade.Select(name => ReadyMadeButton(name, panel))]).Gap(Theme.Tight).As(out var buttons))
                .Hidden().As(out menu));
        fade.BlocksPointer = false;
        var output = root.Add(new ChatInGameOutput { textField = text, canvasGroup = fade, colorPalette = GamePalette.Colors });
        notices = root.Add(new ChatInGameInfoMessages
        {
            chatController = root.Add(new PredefinedChatController { chatInGameOutput = output, buttons = buttons.Object }),
            chatOutput = output,
            colorPalette = GamePalette.Colors,
        });
        (panel.chatInputPanel, panel.chatOutput) = (menu.Object, output);
        return column.With(panel);
    }

    /// <summary>Gives the mini chat the room's channel, the comings and goings, and a field to type in.</summary>
    private static StackLayout Typing(SceneObject root, ChatInGameInfoMessages notices)
    {
        root.Add(new ChatController());
        root.Add(new ChatConnectionMessage { chatInGameInfoMessages = notices });
        var typing = root.Add(new ChatInGameInput { chatSetup = root.Add(new ChatInGameSetup()), textColor = Theme.Text });
        notices.chatOutput.chatSetup = typing.chatSetup;
        var row = Ui.Row(
            Ui.TextField("Chat_Placeholder", LongestMessage).Named("QuickChatField").Grow().As(out typing.inputField),
            Ui.IconButton(Icons.Send).OnClick(typing.OnSendMessageButton)).Gap(Theme.Tight);
        typing.inputField.Submitted.Wire(typing.OnSendMessageButton);
        return row;
    }

    /// <summary>One message is all that the menu is opened for. It closes first, since that hides the lines so far.</summary>
    private static Button ReadyMadeButton(string name, ChatInGamePanel panel)
    {
        var button = Ui.Pressable(new Button(), ButtonStyle.Normal, Ui.Strong().Centered().As(out var label))
            .Named($"Say{name}").Along(Align.Center);
        var text = new PredefinedChatText { buttonTextLocalizationKey = $"Chat_{name}", messageLocalizationKey = $"Chat_{name}_Message" };
        var sender = button.Object.Add(new PredefinedChatButton { buttonText = label, ChatText = text });
        return button.OnClick(panel.OnMenuButton).OnClick(sender.OnSendMessageButton);
    }
}
