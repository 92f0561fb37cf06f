using Verdane.Scenarios.Player;

namespace Verdane.Scenarios.Session;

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
        await CheckThatBothStandSideBySide(game);
        game.Screenshot($"joined-{game.Peer}");

        var destination = FastTravelManager.Instance.AllDestinations[0].LocationData;
        await game.TeleportTo(Places.Shore.Arrival.Position);
        await game.Meet("away");
        Assert.True(FastTravelManager.Instance.TryTeleportTo(destination));
        await game.Until(() => Vector3.Distance(game.Position, destination.Position) < 8, timeout: 10);
        await game.Meet("arrived");
        await CheckThatBothStandSideBySide(game);
        game.Screenshot($"travelled-{game.Peer}");
        await game.Meet("seen");
    }

    private static async Task CheckThatBothStandSideBySide(PlayedGame game)
    {
        float Distance() => Vector3.Distance(game.Position, game.Other.MovementTransformRoot.Position);

        await game.Until(() => Distance() < 5);
        Assert.True(Distance() > 0.6f);
    }
}
