namespace Verdane.Content.Screens;

/// <summary>The two chats of a room: the typed one with its notices, and the ready-made messages.</summary>
internal static class RoomChat
{
    private const int Order = 12;
    private const int LongestMessage = 120;
    private const float Width = 340;

    private static readonly string[] ReadyMade = ["Hello", "Follow", "Help", "Thanks", "Danger", "Bye"];

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Chat");
        root.Add(new RelayChatClient());
        root.Add(new ChatController());
        root.Add(new NetObject());

        var chat = Ui.Column(MiniChat(root, out var quick), Panel(root, quick)).Width(Width).Docked(Dock.BottomLeft);

        // A phone's movement stick is in the corner.
        root.Child("Screen").Hud(Order, scene.Build == BuildKind.Phone ? chat.Shifted(210, 0) : chat);
    }

    private static StackLayout Panel(SceneObject root, Button quick)
    {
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

    private static StackLayout MiniChat(SceneObject root, out Button opener)
    {
        var column = Ui.Column(
            Ui.Scroll(Ui.Text().Outlined().As(out var text)).Do(view => view.FollowsEnd = true).Height(84).Group(out var fade),
            Ui.Plate(
                Ui.Grid(3, [.. ReadyMade.Select(ReadyMadeButton)]).Gap(Theme.Tight).As(out var buttons),
                Ui.TextField("Chat_Placeholder", LongestMessage).Named("QuickChatField").As(out var input)).Hidden().As(out var menu));
        fade.BlocksPointer = false;

        var setup = root.Add(new ChatInGameSetup());
        var output = root.Add(new ChatInGameOutput
        {
            textField = text,
            canvasGroup = fade,
            chatSetup = setup,
            colorPalette = GamePalette.Colors,
        });
        var typing = root.Add(new ChatInGameInput { inputField = input, chatSetup = setup, textColor = Theme.Text });
        input.Submitted.Wire(typing.OnSendMessageButton);
        root.Add(new ChatConnectionMessage
        {
            chatInGameInfoMessages = root.Add(new ChatInGameInfoMessages
            {
                chatController = root.Add(new PredefinedChatController { chatInGameOutput = output, buttons = buttons.Object }),
                chatOutput = output,
                colorPalette = GamePalette.Colors,
            }),
        });

        var panel = root.Add(new ChatInGamePanel { chatInputPanel = menu.Object, chatOutput = output });
        opener = Ui.HudButton(Icons.Hand, Theme.ControlHeight).Named("QuickChat").OnClick(panel.OnMenuButton);
        return column;
    }

    private static Button ReadyMadeButton(string name)
    {
        var button = Ui.Pressable(new Button(), ButtonStyle.Normal, Ui.Strong().Centered().As(out var label)).Named($"Say{name}");
        var text = new PredefinedChatText { buttonTextLocalizationKey = $"Chat_{name}", messageLocalizationKey = $"Chat_{name}_Message" };
        return button.OnClick(button.Object.Add(new PredefinedChatButton { buttonText = label, ChatText = text }).OnSendMessageButton);
    }
}
