/*
 * Plays quick join with two games in one room list. In one scenario both friends run the same
 * script and should land beside each other, first on joining and again after a fast travel. In the
 * other, Eve fills the list with three rooms that cannot be entered, and Ben has to reach the
 * island regardless. The scripts run side by side and wait for one another through Tell, Hear and
 * Meet, so a message changed on one side must be changed on the other.
 */
namespace Verdane.Scenarios;

public class QuickJoinScenarios
{
    [Fact]
    public Task TwoWhoQuickJoinTogetherMeetAndStandSideBySide() => Scenario.Run(Meet, Meet);

    /// <summary>Eve's rooms look like any other, but two play where no game can, and one has a password that it does not tell of.</summary>
    [Fact]
    public Task RoomsThatNobodyCanEnterKeepNobodyFromTheIsland() => Scenario.Run(OpenDeadRooms, FindTheWay);

    private static async Task OpenDeadRooms(PlayedGame eve)
    {
        await eve.ReachMenu();
        // Scene 999 is on no map, so two of the rooms fail on their scene. Room2 has a real scene
        // and a password, but its properties are built with an empty code, so the list cannot show
        // that it is locked.
        foreach (var (name, scene, password) in new[] { ("Room1", 999, ""), ("Room2", (int)SceneName.Verdane, "secret"), ("Room3", 999, "") })
        {
            var runner = new SceneObject(name).Add(new NetRunner());
            Assert.True(await runner.JoinRoom(new RoomRequest
            {
                Name = name,
                Scene = scene,
                Password = password,
                Properties = new RoomSettings(SceneName.Verdane, false, false, "", 1, 0).GetPropertise(),
                OwnsScene = static _ => false,
            }));
        }

        eve.Tell("open");
        // Keeps Eve's script going until Ben has arrived, so that her rooms stay in play
        // throughout his search.
        await eve.Hear("there");
    }

    private static async Task FindTheWay(PlayedGame ben)
    {
        ben.ExpectError("which is no map of this build");
        ben.ExpectError("Failed to start game");
        ben.ExpectError("The runner shut down: WrongPassword");
        await ben.Hear("open");
        await ben.OpenRoomList();
        await ben.Until(() => LobbyManager.Instance.SessionsList.AvailableSessions.Count == 3);
        await ben.Click("Lobby_Refresh");
        await ben.Click("Lobby_Join");
        await ben.UntilSaid("Lobby_UnknownMap");
        await ben.Seconds(1);
        await ben.CheckScreen("unknown-map");
        await ben.Click("OK");

        // With three dead rooms and two tries to a search, the first quick join must give up with
        // a message. The second gets through, and lands in Room4, a name that none of Eve's rooms
        // has.
        LobbyManager.Instance.mostRoomsToTry = 2;
        await ben.Click("Lobby_QuickJoin");
        await ben.UntilSaid("Lobby_NoRoomToJoin", timeout: 60);
        await ben.Seconds(1);
        await ben.CheckScreen("no-room");
        await ben.Click("OK");
        await ben.Click("Lobby_QuickJoin");
        await ben.UntilOnIsland();
        Assert.Equal("Room4", RelayNetworkConnection.Runner!.RoomInfo!.Name);
        ben.Tell("there");
    }

    private static async Task Meet(PlayedGame game)
    {
        await game.ReachMenu();
        TutorialProgress.Complete(TutorialProgressionState.EquipPistol);
        await game.Until(() => LobbyManager.Instance.IsConnectedToLobby);
        await game.Meet("ready");
        await game.Click("Lobby_QuickJoin");
        await game.UntilOnIsland();
        await game.Until(() => NetworkPool.Instance.PlayerControllers.Count == 2, timeout: 60);
        await game.Meet("in");
        // Neither inside one another nor out of sight: 0.5 is too close, 2 will do, 6 is too far.
        await game.Until(() => DistanceToFriend(game) is > 0.6f and < 5);
        game.Screenshot($"joined-{game.Peer}");
        await game.Frames();

        var destination = FastTravelManager.Instance.AllDestinations[0].LocationData;
        // Both leave for the shore first, so that the journey has a distance to cover and the
        // check on arrival means something.
        await game.TeleportTo(Places.Shore.Arrival.Position);
        await game.Meet("away");
        Assert.True(FastTravelManager.Instance.TryTeleportTo(destination));
        await game.Until(() => Vector3.Distance(game.Position, destination.Position) < 8, timeout: 10);
        await game.Meet("arrived");
        await game.Until(() => DistanceToFriend(game) is > 0.6f and < 5);
        game.Screenshot($"travelled-{game.Peer}");
        await game.Meet("seen");
    }

    /// <summary>
    /// Single throws unless there is exactly one other player, so wait for a count of two before
    /// calling this.
    /// </summary>
    private static float DistanceToFriend(PlayedGame game) => Vector3.Distance(
        game.Position, NetworkPool.Instance.PlayerControllers.Single(player => !player.IsMine).MovementTransformRoot.Position);
}
