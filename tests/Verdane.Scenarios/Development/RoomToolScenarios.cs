/*
 * Has a developer open two dummy rooms from the lobby's panel while a friend in another process
 * watches the room list. "open" is told once both rooms run, and the developer stays until "seen",
 * since the rooms live in the developer's own process.
 */
using Verdane.Development;

namespace Verdane.Scenarios;

/// <summary>Rooms that a developer opens to fill the lobby.</summary>
public class RoomToolScenarios
{
    private static readonly GameSetup Development = new() { IsDevelopmentBuild = true, Guests = new GameSetup() };

    [Fact]
    public Task AFriendSeesRoomsThatNobodyCanJoin() => Scenario.Run(
        Development,
        async developer =>
        {
            await developer.ReachMenu();
            // Set before the rooms are opened, so that the friend can check that this password
            // does not turn up in their properties.
            RoomSettingsController.Instance.CurrentRoomSettings.Password = "secret";
            await developer.Click("Developer tools");
            await developer.Click("Rooms");
            await developer.Click("PVP, full");
            await developer.Click("Story, free places");
            await developer.CheckScreen("dev-lobby-rooms");
            await developer.Until(() => Stage.FindAll<DummySceneNetworkSceneController>().Count == 2);
            // The controllers alone do not prove that a room is online, so two running runners
            // that are not solo are awaited as well.
            await developer.Until(() => Stage.FindAll<NetRunner>().Count(runner => runner is { IsRunning: true, IsSolo: false }) == 2);

            // The player's own next room is as it was.
            Assert.False(RoomSettingsController.Instance.IsRoomPVP);
            developer.Tell("open");
            await developer.Hear("seen");
        },
        async friend =>
        {
            await friend.OpenRoomList();
            await friend.Hear("open");
            await friend.Until(() => LobbyManager.Instance.SessionsList.AvailableSessions.Count == 2);
            await friend.Click("Lobby_Refresh");
            await friend.UntilShown("[FULL] [PVP] DummyRoom");
            await friend.UntilShown("[4 MAX] [Classic] DummyRoom");
            await friend.CheckScreen("dev-dummy-rooms");
            var rooms = LobbyManager.Instance.SessionsList.AvailableSessions;
            Assert.All(rooms, room => Assert.DoesNotContain("secret", room.Properties.GetValueOrDefault("PSW").Text));
            // A search with the friend's own room settings must not come upon a dummy room, or the
            // friend would be led into one.
            Assert.Null(LobbyManager.Instance.SessionsList.FindAvailableSession(RoomSettingsController.Instance.CurrentRoomSettings));
            friend.Tell("seen");
        });
}
