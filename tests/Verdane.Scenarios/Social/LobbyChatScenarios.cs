/*
 * Runs a lobby conversation between two games, Ann's and that of Joanna, who plays on a phone in
 * Spanish. Each has a script of her own, kept in step by the signals "said", "answered" and "back"
 * and by the meeting at "online". Ann fills the history before Joanna comes, both then write in
 * private, and at last Ann stops and restarts the relay. BefriendTheOther puts in a cloud database
 * that records friend calls, and RemoveAFriendAndAnswerRequests compares that record with what was
 * clicked.
 */
namespace Verdane.Scenarios;

public class LobbyChatScenarios
{
    /// <summary>The second name holds the first, which must not confuse whose conversation is whose.</summary>
    private static readonly string[] Names = ["ann", "joanna"];

    private static bool CanChat => ChatController.Instance.ChatClient.CanChat;

    [Fact]
    public Task ALateComerReadsTheHistoryFriendsWriteInPrivateAndARestartedRelayIsFoundAgain() => Scenario.Run(
        new GameSetup { Guests = new() { Build = Content.Builds.BuildKind.Phone, LanguageTag = "es-ES", Width = 1600 } },
        async ann =>
        {
            await TakeName(ann);
            await ann.Click("Chat_Title");
            // There is one line more than Joanna's three rows can hold. The last carries a
            // placeholder and tags, which must appear as typed and not be formatted.
            foreach (var line in new[] { "Hello", "Is anybody there?", "Anyone for the prison?", "I have {0} <b>rounds</b>" })
                await Say(ann, "LobbyChatField", line);
            await ann.CheckScreen("lobby-chat");
            ann.Tell("said");

            await BefriendTheOther(ann);
            await ann.Click("FriendsChat");
            await Say(ann, "FriendChatField", "Meet me at the <i>farm</i>");
            await ann.UntilShown("joanna: On my way", timeout: 120);
            await ann.CheckScreen("private-chat");

            await ann.Click("PublicChat");
            // Private words must not leak into the public conversation.
            Assert.False(ann.Shows("On my way"));
            // Joanna must be done with the private chat before the relay goes down, or her own
            // steps would fail with it.
            await ann.Hear("answered");
            ann.StopRelay();
            await ann.UntilSaid("Chat_Offline", timeout: 60);
            await ann.CheckScreen("lobby-chat-offline");
            ann.RestartRelay();
            await ann.Until(() => CanChat, timeout: 60);
            await Say(ann, "LobbyChatField", "Back again");
            // Keeps Ann's game running until Joanna has finished her checks on the friends list.
            await ann.Hear("back");
        },
        async joanna =>
        {
            // Joanna enters the menu only after all four lines were sent, so whatever she reads of
            // them comes from the history.
            await joanna.Hear("said");
            await TakeName(joanna);
            var rows = MenuChatLineGUI.Instance.messageTexts;
            await joanna.Until(() => ScreenSearch.WordsOf(rows[0]) == "ann: I have {0} <b>rounds</b>");
            // Rows run from newest to oldest. Exactly two may follow the first, so "Hello" has
            // dropped out of view.
            Assert.Equal(["ann: Anyone for the prison?", "ann: Is anybody there?"], rows.Skip(1).Select(ScreenSearch.WordsOf));

            await BefriendTheOther(joanna);
            await joanna.Until(() => Stage.Find<NotificationNewMessage>()!.newMessageNotificationTarget.Count == 1, timeout: 120);
            await joanna.CheckScreen("lobby-unread");
            await joanna.Click("Friends_Title");
            await joanna.CheckScreen("friends-listed");
            await joanna.Click("Friends/ann");
            await joanna.UntilShown("ann: Meet me at the <i>farm</i>");
            await Say(joanna, "FriendChatField", "On my way");
            await joanna.CheckScreen("private-chat-phone");
            await joanna.Click("PublicChat");
            joanna.Tell("answered");

            // Ann sends this after the restart, so its arrival shows that Joanna's client has
            // found the relay again too.
            await joanna.UntilShown("ann: Back again", timeout: 180);
            await RemoveAFriendAndAnswerRequests(joanna);
            joanna.Tell("back");
        });

    private static async Task TakeName(PlayedGame game)
    {
        game.ExpectError("The runner shut down");
        await game.ReachMenu();
        await game.Click("Profile");
        await game.Click("Profile_ChangeName");
        await game.TypeInto("Nickname", Names[game.Peer], submit: true);
        await game.Until(() => CanChat);
    }

    private static async Task Say(PlayedGame game, string field, string text)
    {
        await game.TypeInto(field, text, submit: true);
        // Waiting for the line under the sender's own name also keeps several lines in order, as
        // the next is typed only once this one is shown.
        await game.UntilShown($"{Names[game.Peer]}: {text}", timeout: 30);
    }

    private static async Task RemoveAFriendAndAnswerRequests(PlayedGame game)
    {
        // The window is still closed at this point, so the search has to take in inactive objects.
        var window = Stage.Find<FriendsPanelController>(includeInactive: true)!;
        await game.Click("FriendsChat");
        await game.Click("LobbyChat/Trash");
        await game.CheckScreen("friend-remove");
        await game.Click(window.deleteFriendPanel.GetAllInChildren<Button>()[^1]);
        await game.UntilSaid("Friends_RemovedMessage");
        Assert.Null(window.friendsOnlineControllerUI.GetFriendPanelById("ann"));
        await game.Click("Friends_Ok");

        FriendsController.Instance.FriendsMonitor.UserFriendsRequestList = ["max", "riley"];
        await game.Click("Friends_Requests");
        await game.CheckScreen("friend-requests");
        var requests = Stage.FindAll<FriendRequestPanel>().ToDictionary(row => row.Require<FriendPanel>().UserId);
        // In each request row the first button accepts and the second declines, which the record
        // below confirms.
        await game.Click(requests["max"].Object.GetAllInChildren<Button>()[0]);
        await game.Click(requests["riley"].Object.GetAllInChildren<Button>()[1]);
        // Compares the whole record, so a call that is missing, doubled or out of order fails.
        Assert.Equal(["delete ann", "accept max", "decline riley"], ((CloudThatKnowsNames)CloudDatabase.Instance).Asked);
    }

    /// <summary>Stands in for a friends service, which the game's own builds are without.</summary>
    private static async Task BefriendTheOther(PlayedGame game)
    {
        // The old instance has to be gone before the new one takes its place, hence the two frames
        // in between.
        CloudDatabase.Instance.DeleteInstance();
        await game.Frames(2);
        await new SceneObject("Cloud").Add(new CloudThatKnowsNames { UserName = Names[game.Peer] }).SetServerTime();

        var friends = FriendsController.Instance.FriendsMonitor;
        // Ids and nicknames are the same words here, since GetUserName returns the id it is given,
        // so one list does for both. Peer is 0 or 1, which makes 1 - Peer the other player.
        friends.UserFriendsListById = friends.UserFriendsListByNickname = [Names[1 - game.Peer]];
        await game.Until(Stage.Find<PrivateMessagesMonitorRelayChat>()!.IsConnectedToChat);
        // Neither may write in private until both have their friend listed and are connected.
        await game.Meet("online");
    }

    private sealed class CloudThatKnowsNames : VRCloudDatabase
    {
        public List<string> Asked { get; } = [];

        public override Task<string?> GetUserName(string userId) => Task.FromResult<string?>(userId);

        public override void FriendRequestAccept(string friendId) => Asked.Add($"accept {friendId}");

        public override void FriendRequestDecline(string friendId) => Asked.Add($"decline {friendId}");

        /// <summary>
        /// Unlike the two answers above, a deletion is also passed on to the base class, whose
        /// result the game gets.
        /// </summary>
        public override Task<bool> DeleteFriend(string friendId)
        {
            Asked.Add($"delete {friendId}");
            return base.DeleteFriend(friendId);
        }
    }
}
