using Verdane.Game.Development;
using Verdane.Game.VrPlayer;

namespace Verdane.Scenarios.Development;

/// <summary>The starts that leave the menu out, and what there is to measure on the test map.</summary>
public class TestMapScenarios
{
    private static readonly GameSetup Development = new() { IsDevelopmentBuild = true, HasRelay = false };

    [Fact]
    public Task ADeveloperMeasuresWeaponsAndFramesOnTheTestGround() =>
        Scenario.Run(Development with { Start = StartPoint.Map }, async game =>
        {
            await ReachTestMap(game);
            Assert.StartsWith("TrsDev", PlayerSaveController.Nickname);
            Assert.Equal(PlayerModelType.Male, UserSaveManager.CurrentPlayerSaveSlot.ModelType);
            game.SwitchTo(GameItems.AssaultRifle);
            await game.Seconds(1);
            game.Screenshot("dev-ground");
            await ShootTheSphere(game);
            await ShootTheTarget(game);

            await game.Press(Key.F1);
            await game.Click("Camera");
            await game.Click("From behind");
            await game.Seconds(1);
            game.Screenshot("dev-behind");
            await game.Press(Key.F2);
            await game.Seconds(1);
            game.Screenshot("dev-selfie");
            await game.Click("As in play");

            await game.Click("Movement");
            await game.Click("Show or hide the position");
            await game.CheckScreen("dev-movement");
            await game.Click("Rooms");
            await game.Click("Show or hide figures");
            await game.CheckScreen("dev-rooms");
            await game.Click("Performance");
            await game.Click("SHOW FPS");
            await game.Click("Show or hide counters");
            await game.Seconds(1);
            await game.CheckScreen("dev-performance");
        });

    [Fact]
    public Task AHeadsetWalksAPathByItself() =>
        Scenario.Run(Development with { Start = StartPoint.Test, Build = BuildKind.Vr }, async game =>
        {
            await game.Until(() => Launch.PassStartUp() || PlayerIdentity.LocalPlayerInstance is not null, timeout: 240);
            await ReachTestMap(game);
            game.Screenshot("dev-vr-ground");
            await game.Press(Key.F1);
            await game.Seconds(1);
            game.Screenshot("dev-vr-panel");
            await game.Press(Key.F1);

            var walks = Stage.Find<TestPathPanelController>()!;
            walks.TestPlayerPath(0);
            var walk = walks.playerPathTesters[0].Require<PlayerPathTester>();
            var finishes = 0;
            walk.OnFinish.Add(() => finishes++);
            await game.Seconds(3);
            game.Screenshot("dev-vr-walk");
            await game.Until(() => !walk.Object.IsActive, timeout: 60);
            Assert.Equal(1, finishes);
            Assert.InRange((game.Position - walk.pathPoints[^1].Position).Flat.Length(), 0, 0.3f);
            await game.Seconds(1);
            game.Screenshot("dev-vr-arrived");
        });

    private static async Task ReachTestMap(PlayedGame game)
    {
        await game.UntilOnIsland();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        Assert.Equal(SceneName.DevTest, RoomSettingsController.Instance.CurrentRoomSettings.SceneName);
        await game.Seconds(1);
    }

    private static async Task ShootTheSphere(PlayedGame game)
    {
        var sphere = Stage.Find<PerformanceEnablerController>()!;
        var recording = sphere.performanceMetricController;
        await game.Hold(Key.K, until: () => recording.IsRecording);
        await game.Seconds(2.5f);
        game.Screenshot("dev-recording");
        await game.Hold(Key.K, until: () => !recording.IsRecording);

        var report = File.ReadAllLines(recording.FilePath);
        Assert.StartsWith("FPS,FPS,ZombiesCount,AnimalsCount,", report[0]);
        Assert.InRange(report.Length, 100, 400);
        sphere.Sphere!.SetActive(false);
    }

    private static async Task ShootTheTarget(PlayedGame game)
    {
        var meter = Stage.Find<DevDPSCounter>()!;
        await game.TeleportBeside(meter.Transform.Position, 3);
        await game.Hold(Key.K, until: () => meter.usesInfo.Text == "USES: 7");
        game.Screenshot("dev-damage");
        var lastHit = Time.Now;
        await game.Until(() => !meter.statsPanel.IsActive);
        Assert.InRange(Time.Now - lastHit, 19, 21.5f);
    }
}
