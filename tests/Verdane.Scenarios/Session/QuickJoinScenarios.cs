namespace Verdane.Scenarios;

public class QuickJoinScenarios
{
    [Fact]
    public Task TwoWhoQuickJoinTogetherMeetAndStandSideBySide() => Scenario.Run(Meet, Meet);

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
        await game.Until(() => DistanceToFriend(game) is > 0.6f and < 5);
        game.Screenshot($"joined-{game.Peer}");
        await game.Frames();

        var destination = FastTravelManager.Instance.AllDestinations[0].LocationData;
        await game.TeleportTo(Places.Shore.Arrival.Position);
        await game.Meet("away");
        Assert.True(FastTravelManager.Instance.TryTeleportTo(destination));
        await game.Until(() => Vector3.Distance(game.Position, destination.Position) < 8, timeout: 10);
        await game.Meet("arrived");
        await game.Until(() => DistanceToFriend(game) is > 0.6f and < 5);
        game.Screenshot($"travelled-{game.Peer}");
        await game.Meet("seen");
    }

    private static float DistanceToFriend(PlayedGame game) => Vector3.Distance(
        game.Position, NetworkPool.Instance.PlayerControllers.Single(player => !player.IsMine).MovementTransformRoot.Position);
}
