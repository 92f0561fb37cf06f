/*
 * Builds the friends window, its two kinds of row and the list of online friends that the lobby
 * chat shows beside its conversations. Rows are templates: the list controllers take the
 * FriendPanel out of a template, and the handlers wired inside it belong to the single row. Window
 * lays out the tabs, pages and dialogs first, collecting the widgets through out variables, then
 * hands them to one FriendsPanelController and wires the buttons to it. That controller sits on
 * the window's own object, where the rows and the lobby chat look it up. The window starts hidden,
 * and the caller puts it on a screen and opens it.
 */
namespace Verdane.Content.Screens;

/// <summary>The friends window and the rows of its lists.</summary>
internal static class FriendsScreens
{
    /// <summary>
    /// One friend in a list. The layout is made first, because the panels added afterwards are
    /// given its labels and buttons.
    /// </summary>
    private static readonly Template FriendRow = new("FriendRow", root =>
    {
        root.Shows(
            Ui.Cover(Theme.Accent.WithAlpha(0.18f)).Hidden().As(out var glow),
            Ui.Choice(
                Ui.Strong().Grow().As(out var name),
                Ui.Small().As(out var status),
                Ui.IconButton(Icons.Play).Hidden().As(out var join),
                Ui.Icon(Icons.Sleep, 18).As(out var away),
                Ui.IconButton(Icons.Trash, ButtonStyle.Quiet).As(out var remove)).As(out var row));

        // The other panel of the row and the delete handler share this one FriendPanel. The
        // handler reads Username and UserId only when it is clicked, as the template is built
        // before any friend is known.
        var friend = root.Add(new FriendPanel { usernameTextHolder = name, glow = glow.Object, notificationNode = Badges.On(row, null) });
        root.Add(new FriendInGamePanel { friendPanel = friend });
        // The join button starts hidden and the sleep icon visible, so a fresh row offers no
        // joining until this panel has switched the two.
        var joining = root.Add(new FriendJoinToGamePanel
        {
            playerNick = name,
            playerStatusText = status,
            onlineJoinButton = join.Object,
            offlineJoinButton = away.Object,
            fontWhite = Theme.Text,
            fontRed = Theme.Danger,
        });
        row.OnClick(friend.OnButtonPressed);
        join.OnClick(joining.OnJoinFriendInRoom);
        // This row also serves the online list, which lies outside the friends window, so the
        // controller is searched for in the whole stage and not among the row's parents. The
        // search includes inactive objects because the window is hidden for as long as it is
        // closed. Where there is no controller, the click does nothing.
        remove.OnClick(() =>
            Stage.Find<FriendsPanelController>(includeInactive: true)?.OpenDeleteFriendPanel(friend.Username, friend.UserId));
    });

    private static readonly Template RequestRow = new("FriendRequestRow", root =>
    {
        // Created before the layout, unlike the panels of FriendRow, since the two buttons are
        // wired to its methods while they are being built. It joins the row's object only at the
        // end.
        var request = new FriendRequestPanel();
        root.Shows(Ui.Row(
            Ui.Strong().Grow().As(out var name),
            Ui.IconButton(Icons.Check).OnClick(request.OnAccept),
            Ui.IconButton(Icons.Close).OnClick(request.OnDecline)));
        // A request needs a FriendPanel too: List asks its template for one whichever kind of row
        // it gets.
        root.Add(new FriendPanel { usernameTextHolder = name });
        root.Add(request);
    });

    /// <summary>The friends to talk to.</summary>
    public static StackLayout OnlineList(out FriendsOnlineControllerUI controller)
    {
        // The controller is attached to the column that holds the rows, while the note is its
        // sibling in the well and can be shown when the column is empty.
        var list = Ui.Well(Ui.Column().As(out var rows), Ui.EmptyNote(Icons.People, "Friends_None").As(out var note));
        controller = rows.Object.Add(
            new FriendsOnlineControllerUI { friendPanelSingleLine = FriendRow.Get<FriendPanel>(), emptyNote = note.Object });
        return list;
    }

    /// <summary>
    /// The given online controller must be the one that OnlineList made for the same chat, so that
    /// the window and the chat speak of the same friends. The three dialogs are siblings of the
    /// main panel, each hidden on its own.
    /// </summary>
    public static LayerLayout Window(MenuChatPanelGUI chat, FriendsOnlineControllerUI online)
    {
        var window = Ui.Modal(
            Ui.Panel(
                Ui.Row(Ui.Heading().Grow().As(out var title), Ui.CloseButton().OnEscape().As(out var close)),
                Ui.Tabs(
                    Ui.Tab(new SelectableButton(), "Friends_MyFriends", Icons.People).As(out var friendsTab),
                    Ui.Tab(new SelectableButton(), "Friends_Requests", Icons.Mail).As(out var requestsTab),
                    Ui.Tab(new SelectableButton(), "Friends_Social", Icons.Globe).As(out var socialTab),
                    Ui.Tab(new SelectableButton(), "Friends_Add", Icons.AddPerson).As(out var addTab)),
                List(FriendListType.FriendList, FriendRow, Icons.People, "Friends_None", out var friendRows).As(out var friends),
                List(FriendListType.FriendRequestList, RequestRow, Icons.Mail, "Friends_NoRequests", out _).As(out var requests),
                Ui.Well(Ui.EmptyNote(Icons.Chat, "Friends_SocialNote").Grow()).Grow().As(out var social)).Sized(760, 480),
            Ui.Modal(Ui.Dialog(
                "Friends_Add",
                Ui.TextField("Friends_Nickname", 16).As(out var nickname),
                Ui.Actions(Cancel(out var cancelAdd), Ui.Primary("Friends_Send").As(out var sendRequest)))).Hidden().As(out var addDialog),
            Ui.Modal(Ui.Dialog(
                "Friends_Remove",
                Ui.Strong().As(out var removed),
                Ui.Actions(Cancel(out var cancelRemove), Ui.Primary("Friends_Remove").As(out var remove))))
                    .Hidden().As(out var removeDialog),
            Ui.Modal(Ui.Dialog(
                "Friends_Title",
                Ui.Text().As(out var message),
                Ui.Actions(Ui.Primary("Friends_Ok").OnEscape(takesEnter: true).As(out var dismiss))))
                .Hidden().As(out var messageBox)).Named("Friends").Hidden();

        // LobbyChat requires this component from the returned window and reads requestsButton from
        // it for its badge, so it has to stay on the window's object.
        var controller = window.Object.Add(new FriendsPanelController
        {
            menuChatPanelGUI = chat,
            friendsOnlineControllerUI = online,
            tabTitleText = title,
            myFriendsPanel = friends.Object,
            friendsRequestsPanel = requests.Object,
            socialPanel = social.Object,
            addFriendPanel = addDialog.Object,
            addFriendInputField = nickname,
            deleteFriendPanel = removeDialog.Object,
            friendToRemoveText = removed,
            messageBoxPanel = messageBox.Object.Add(new MessageBoxPanel { errorMessageHolder = message }),
            myFriendsButton = friendsTab,
            requestsButton = requestsTab,
            socialButton = socialTab,
            addFriendButton = addTab,
        });
        nickname.With(new TypingAtOnce { back = cancelAdd });
        // Pressing a friend opens the conversation. The request list's controller is discarded
        // above, so its rows get no such handler.
        friendRows.OnUserPanelPressed += controller.OpenFriendChatPanel;
        friendsTab.OnClick(controller.OnMyFriendsButton);
        requestsTab.OnClick(controller.OnRequestsButton);
        socialTab.OnClick(controller.OnSocialButton);
        addTab.OnClick(controller.OnOptionsAddFriendButton);
        sendRequest.OnClick(controller.OnSendFriendRequest);
        // Submitting the field takes the same path as the send button.
        nickname.Submitted.Wire(controller.OnSendFriendRequest);
        cancelAdd.OnClick(controller.CloseAddFriendsPanel);
        remove.OnClick(controller.OnApplyDeleteFriend);
        // This button, like the two after it, merely switches an object off, and the controller
        // isn't told. Cancelling the adding of a friend does go through the controller.
        cancelRemove.OnClick(() => removeDialog.Object.SetActive(false));
        dismiss.OnClick(() => messageBox.Object.SetActive(false));
        close.OnClick(() => window.Object.SetActive(false));
        return window;
    }

    /// <summary>
    /// The out parameter lets a dialog create the button in the middle of its layout, to be wired
    /// later when the controller exists.
    /// </summary>
    private static Button Cancel(out Button button) => Ui.Button("Friends_Cancel").OnEscape().As(out button);

    /// <summary>
    /// The template must contain a FriendPanel. The controller is created before the column it is
    /// attached to, and it returns through the out parameter for callers that want its events.
    /// </summary>
    private static StackLayout List(FriendListType type, Template row, Sprite icon, string emptyKey, out FriendsControllerUI rows)
    {
        var note = Ui.EmptyNote(icon, emptyKey);
        rows = new FriendsControllerUI { friendListType = type, friendPanelSingleLine = row.Get<FriendPanel>(), emptyNote = note.Object };
        return Ui.Well(Ui.Column().With(rows), note).Grow();
    }
}
