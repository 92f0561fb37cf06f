/*
 * Assembles the main menu's chat from the public channel, the private conversations, the friends
 * window and the badges that announce news. Add creates the controllers first, then the chat
 * panel, then the friends window that needs this panel, and last the corner with its newest lines
 * and two buttons. One friends monitor, one conversations controller and one controller of online
 * friends are shared by these parts, so a second instance of any would split their state. Panel
 * builds the window with its two tabs and returns the controller, not the layout.
 * ShowWithFirstPage decides when the corner is seen.
 */
namespace Verdane.Content.Screens;

/// <summary>The main menu's chat: its newest lines in a corner, and the panel with the channel and the friends' conversations.</summary>
internal static class LobbyChat
{
    private const string Channel = "Lobby";
    private const int History = 30;
    private const int CornerOrder = 5;
    private const int WindowOrder = 60;

    /// <summary>
    /// The monitor passed in goes to the conversations, the friends' chat and the badge for
    /// requests alike.
    /// </summary>
    public static void Add(SceneDraft scene, FriendsDatabaseMonitor friends)
    {
        var root = scene.Child("Chat");
        root.Add(new ChatController { channelsToJoinOnStart = [Channel], historyLengthOnSubscribe = History });
        var conversations = root.Add(new PrivateMessagesController { friendsDatabaseMonitor = friends });

        // The list is made here and not in Panel because its controller is also needed by the
        // friends' chat, the friends window and the notification of new messages.
        var list = FriendsScreens.OnlineList(out var online);
        var transport = root.Child("PrivateMessages")
            .Add(new PrivateMessagesMonitorRelayChat { privateMessagesController = conversations });
        root.Add(new UpdateServiceRelayChat { privateMessagesMonitorRelayChat = transport });
        // Not attached to any object yet: Panel does that when it has built the friends page.
        var friendsChat = new FriendsChatController
        {
            privateMessagesMonitor = transport,
            privateMessagesController = conversations,
            friendsDatabase = friends,
            friendsOnlineController = online,
        };

        // The panel comes first, as the friends window is given it to open a conversation in. Both
        // then share one screen, the friends window being passed first.
        var panel = Panel(list, online, friendsChat);
        var friendsWindow = FriendsScreens.Window(panel, online);
        root.Child("Windows").Screen(WindowOrder, friendsWindow, panel);

        var rows = Enumerable.Range(0, 3).Select(_ => Ui.Small().Outlined()).ToList();
        var line = root.Add(new MenuChatLineGUI { menuChatPanel = panel.Object, messageTexts = rows, colorPalette = GamePalette.Colors });
        // The list is laid out in reverse, so rows 0, 1, 2 stand as 2, 1, 0 from top to bottom and
        // row 0 is next to the buttons. The static Enumerable.Reverse yields a new sequence.
        // Calling Reverse on the list itself could turn it round in place, and messageTexts holds
        // that same list.
        var corner = root.Child("Corner").Screen(CornerOrder, Ui.Column(
        [
            .. Enumerable.Reverse(rows),
            Ui.Row(
                Ui.Button("Chat_Title", Icons.Chat, ButtonStyle.Hud).OnClick(root.Add(new LobbyPanel()).OpenChatPanel)
                    .As(out var openChat),
                Ui.Button("Friends_Title", Icons.People, ButtonStyle.Hud).OnClick(() => friendsWindow.Object.SetActive(true))
                    .As(out var openFriends)).Along(Align.End),
        ]).Gap(Theme.Tight).Width(340).Docked(Dock.BottomRight));
        ShowWithFirstPage(scene, corner);

        var unread = Badges.On(openChat, null);
        // A second handler on the button that opens the chat: opening it also counts as having
        // seen the messages.
        openChat.OnClick(unread.ClaimAll);
        root.Add(new NotificationNewMessage { newMessageNotificationTarget = unread, privateMessagesController = conversations });
        root.Add(new NotificationNewMessageController { friendsOnlineControllerUI = online, privateMessagesController = conversations });

        // The button is taken from the controller that FriendsScreens.Window put on the window's
        // object, and Require relies on its being there.
        var requestsTab = friendsWindow.Require<FriendsPanelController>().requestsButton;
        // The badge on the corner's friends button is made first and passed to the one on the
        // requests tab. The tab lies in a window that starts hidden, where its own badge can't be
        // seen.
        root.Add(new NotificationNewFriends
        {
            friendsDatabaseMonitor = friends,
            requestButton = requestsTab,
            notificationTarget = Badges.On(requestsTab, Badges.On(openFriends, null)),
        });
    }

    /// <summary>Shows the chat beside the first page only, as every other page needs the corner for itself.</summary>
    private static void ShowWithFirstPage(SceneDraft scene, UiCanvas corner)
    {
        // Both the page and the menu frame must already be in the scene when this runs, since they
        // are looked up at once.
        var (page, menu) = (scene.Find<LobbyMainView>().Object, scene.Find<MenuFrame>().Manager);
        var visits = page.Add(new ActivationEvents());
        visits.onEnable += Refresh;
        visits.onDisable += Refresh;
        menu.OnMenuShow += _ => Refresh();
        // Hidden until the first event, as nothing calls Refresh here.
        corner.Enabled = false;

        // Works out the state anew from the page and the menu, whichever event called it, so the
        // order of the events doesn't matter. With the page active and the menu shown the result
        // is false; with the page active and no menu it is true. It switches the canvas and leaves
        // the chat's controllers, which sit on the root, alone.
        void Refresh() => corner.Enabled = page.IsActiveInHierarchy && !menu.IsMenuShown;
    }

    /// <summary>
    /// The friends list is moved into the second page, beside the conversation. The whole window
    /// starts hidden, and so does the title above the conversation.
    /// </summary>
    private static MenuChatPanelGUI Panel(Component friendList, FriendsOnlineControllerUI online, FriendsChatController friendsChat)
    {
        var window = Ui.Modal(Ui.Panel(
            Ui.Header(
                "Chat_Title",
                Ui.Chip("Chat_Offline", Theme.Danger, Icons.Signal).Hidden().As(out var offline),
                Ui.CloseButton().OnEscape().As(out var close)),
            Ui.Tabs(
                Ui.Tab(new SelectableButton(), default, Icons.Globe).Named("PublicChat")
                    .Holding(Ui.Strong().As(out var channelName)).As(out var publicTab),
                Ui.Tab(new SelectableButton(), "Friends_Title", Icons.People).Named("FriendsChat").As(out var friendsTab)),
            Conversation("LobbyChatField", out var messages, out var input, out var send).Grow().As(out var publicPage),
            Ui.Row(
                friendList.Grow(0).Width(240),
                Ui.Column(
                    Ui.Row(Ui.Icon(Icons.Person, 20).As(out var friendIcon), Ui.Strong().As(out var friendName)).As(out var friendTitle),
                    Conversation("FriendChatField", out var friendMessages, out var friendInput, out var friendSend).Grow()).Grow())
                .Across(Align.Fill).Grow().As(out var friendsPage)).Sized(760, 520)).Named("LobbyChat").Hidden();

        // The chat controller and its display end up on the same object, the friends page, with
        // the controller attached first.
        var display = friendsPage.With(friendsChat).Object.Add(new FriendsChatDisplay
        {
            friendsChatController = friendsChat,
            friendNameTitleObject = friendTitle.Hidden().Object,
            friendNameTitle = friendName,
            iconNickname = friendIcon.Object,
            messagesText = friendMessages,
            inputField = friendInput,
            colorPalette = GamePalette.Colors,
        });
        friendSend.OnClick(display.SendFriendMessage);
        friendInput.Submitted.Wire(display.SendFriendMessage);

        var panel = window.Object.Add(new MenuChatPanelGUI
        {
            messagesText = messages,
            inputFieldMessage = input,
            offlineNote = offline.Object,
            basicMessagesPanel = publicPage.Object,
            friendsChatPanel = friendsPage.Object,
            publicButton = publicTab,
            friendsButton = friendsTab,
            friendsChatController = friendsChat,
            friendsOnlineControllerUI = online,
            colorPalette = GamePalette.Colors,
        });

        // A click on the tab goes to the channel's OnButtonPress, and the panel learns of it
        // through OnButtonPressed. The tab itself is built without a text, as this label shows the
        // channel's name.
        var channel = publicTab.Object.Add(new ChannelPanel { channelName = channelName });
        // The same constant is in channelsToJoinOnStart, so the tab stands for a channel that is
        // really joined.
        channel.SetChannelName(Channel);
        publicTab.With(new CenterTextWithIcon { textField = channelName });
        channel.OnButtonPressed += panel.ShowChannel;
        publicTab.OnClick(channel.OnButtonPress);
        friendsTab.OnClick(() => panel.ShowFriendsChat(true));
        send.OnClick(panel.SendMessage);
        input.Submitted.Wire(panel.SendMessage);
        close.OnClick(() => window.Object.SetActive(false));
        return panel;
    }

    /// <summary>
    /// Shared by the public page and the friends page. The name tells their two input fields apart,
    /// the length limit is the one of the room chat, and the view stays at the newest line.
    /// </summary>
    private static StackLayout Conversation(string name, out Label messages, out TextField input, out Button send) => Ui.Column(
        Ui.Well(Ui.Scroll(Ui.Text().As(out messages)).Do(view => view.FollowsEnd = true).Grow()).Grow(),
        Ui.Row(Ui.TextField("Chat_Placeholder", RoomChat.LongestMessage).Named(name).Grow().As(out input), Ui.IconButton(Icons.Send).As(out send)));
}
