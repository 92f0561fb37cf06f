/*
 * Builds the chat inside a room in two layers. Add makes the small chat that everybody gets,
 * fading lines and a menu of ready-made messages, and passes it as a ChatDraft to the front-end,
 * which decides about typing. AddPanel works on such a draft: it puts a scrolling panel with an
 * input field into the same column and ties the small chat's output to it. The draft's column is
 * placed on the HUD only after the front-end has had its turn.
 */
namespace Verdane.Content.Screens;

/// <summary>A room's chat, with the ready-made messages that everybody has. The front-end says where its player types.</summary>
internal static class RoomChat
{
    /// <summary>
    /// Also limits both input fields of the lobby chat, so a change here reaches them too.
    /// </summary>
    public const int LongestMessage = 120;

    private const int Order = 12;
    private const float Width = 340;

    /// <summary>The lines that no longer fit are cut off between two.</summary>
    private const float LineHeight = 19.5f;

    /// <summary>
    /// Each name is the stem of several keys: "Hello" gives the button SayHello, the caption
    /// Chat_Hello and the message Chat_Hello_Message. A new entry needs both texts. The six fill
    /// two rows of the grid, which is three wide.
    /// </summary>
    private static readonly string[] ReadyMade = ["Hello", "Follow", "Help", "Thanks", "Danger", "Bye"];

    public static void Add(SceneDraft scene)
    {
        var root = scene.Child("Chat");
        root.Add(new NetObject());
        var chat = MiniChat(root);
        chat.Column.Width(Width).Docked(Dock.BottomLeft);
        scene.FrontEnd.Screens.AddTyping(chat);
        root.Child("Screen").Hud(Order, chat.Column);
    }

    /// <summary>Adds a panel with all that was said, and a field to type into below it.</summary>
    public static void AddPanel(ChatDraft chat)
    {
        // The panel's controllers go on the root that the small chat already uses, so the draft
        // must come from MiniChat with its notices in place.
        var root = chat.Root;
        root.Add(new RelayChatClient());
        // The visible part is 6 * 19.5 + 8 = 125 high and masked, so longer talk has to be
        // scrolled.
        var panel = Ui.Column(
            Ui.Layers(
                Ui.Cover(Theme.Plate).Rounded(Theme.Radius).As(out var background),
                Ui.Scroll(Ui.Text().Outlined().As(out var messages)).Do(view => view.FollowsEnd = true).As(out var scroll),
                Ui.Plate(Ui.Text().As(out var news)).MaxWidth(Width).Docked(Dock.BottomLeft, 0).Group(out var newsPlate))
                .Height(6 * LineHeight + 8).Masked().As(out var lines),
            Ui.Row(
                Ui.HudButton(Icons.Chat, Theme.ControlHeight).IconAs(out var icon).As(out var toggle),
                chat.Opener(Ui.HudButton(Icons.Hand, Theme.ControlHeight)),
                Ui.TextField("Chat_RoomPlaceholder", LongestMessage).Grow().As(out var input),
                Ui.IconButton(Icons.Send).As(out var send)).Gap(Theme.Tight)).Named("RoomChat").Gap(Theme.Tight);

        var players = root.Add(new RelayChatPlayerMessagesController { senderColor = Theme.Accent, messageColor = Theme.Text });
        // This output is the object that the ready-made messages and the notices of the small chat
        // write to. The link gives it the panel's message controller as well.
        chat.Notices.chatOutput.panelMessages = players;
        var notices = root.Add(new RelayChatSystemMessagesController { senderColor = Theme.Info, messageColor = Theme.Muted });
        // The manager has two receivers, one for what players say and one for the system's
        // notices, each with its own colours.
        var view = panel.Object.Add(new RelayChatUI
        {
            messagesManager = root.Add(new RelayChatMessagesManager { messagesRecievers = [new(players), new(notices)] }),
            input = input,
            sendButton = send,
            messagesText = messages,
            newsText = news,
            newsPlate = newsPlate,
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
        // The panel becomes a part of the small chat's column and so takes over its width and its
        // place at the bottom left.
        chat.Column.Holding(panel);
    }

    /// <summary>
    /// The panel object is created empty because the buttons are wired to it while the layout is
    /// built. Its menu and output are filled in further down, which is early enough as the handlers
    /// read them only on a click.
    /// </summary>
    private static ChatDraft MiniChat(SceneObject root)
    {
        var panel = new ChatInGamePanel();
        var column = Ui.Column(
            Ui.Area(Ui.Text().Outlined().Width(Width).Docked(Dock.BottomLeft, 0).As(out var text))
                .Sized(Width, 6 * LineHeight).Along(Align.Start).Group(out var fade),
            Ui.Plate(Ui.Grid(3, [.. ReadyMade.Select(name => ReadyMadeButton(name, panel))]).Gap(Theme.Tight).As(out var buttons))
                .Hidden().As(out var menu));
        // The lines lie over the game, so they must let clicks and touches through.
        fade.BlocksPointer = false;
        var output = root.Add(new ChatInGameOutput { textField = text, canvasGroup = fade, colorPalette = GamePalette.Colors });
        var notices = root.Add(new ChatInGameInfoMessages
        {
            chatController = root.Add(new PredefinedChatController { chatInGameOutput = output, buttons = buttons.Object }),
            chatOutput = output,
            colorPalette = GamePalette.Colors,
        });
        (panel.chatInputPanel, panel.chatOutput) = (menu.Object, output);
        return new ChatDraft(root, column.With(panel), menu, buttons, panel, notices);
    }

    /// <summary>One message is all that the menu is opened for. It closes first, since that hides the lines so far.</summary>
    private static Button ReadyMadeButton(string name, ChatInGamePanel panel)
    {
        // The caption and the message are given as keys and not as text. Both handlers hang on the
        // one button, in the order in which they are to act.
        var button = Ui.Pressable(new Button(), ButtonStyle.Normal, Ui.Strong().Centered().As(out var label))
            .Named($"Say{name}").Along(Align.Center);
        var text = new PredefinedChatText { buttonTextLocalizationKey = $"Chat_{name}", messageLocalizationKey = $"Chat_{name}_Message" };
        var sender = button.Object.Add(new PredefinedChatButton { buttonText = label, ChatText = text });
        return button.OnClick(panel.OnMenuButton).OnClick(sender.OnSendMessageButton);
    }
}
