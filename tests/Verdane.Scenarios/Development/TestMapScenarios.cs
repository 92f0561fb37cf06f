/*
 * Starts games in developer scenes in place of the menu and uses the test map's instruments. Both
 * scenarios first go through ReachTestMap, which waits for the island and the end of the loading
 * screen. On the flat screen, the rifle given at the start serves ShootTheSphere, which records
 * performance to a file, and ShootTheTarget, which reads the damage meter; the panel's camera and
 * display tools follow. In a headset, a pistol is fired at the same meter and the player is then
 * walked along a path.
 */
using Verdane.Development;

namespace Verdane.Scenarios;

/// <summary>The starts that leave the menu out, and what there is to measure on the test map.</summary>
public class TestMapScenarios
{
    private static readonly GameSetup Development = new() { IsDevelopmentBuild = true, HasRelay = false };

    [Fact]
    public Task ADeveloperMeasuresWeaponsAndFramesAfterStartUp() =>
        Scenario.Run(Development with { Start = SceneName.DevSplashScreen }, async game =>
        {
            // PassStartUp is called anew at each check until it returns true or a local player
            // exists, so it has to bear repeated calls.
            await game.Until(() => Launch.PassStartUp() || PlayerIdentity.LocalPlayerInstance is not null, timeout: 240);
            await ReachTestMap(game);
            game.Give((GameItems.RifleAmmo, 300));
            await game.TakeInHand(GameItems.AssaultRifle);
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
            await game.Click("FOV/Next");
            Assert.Equal(60, Stage.Find<DevCameraController>()!.CameraFOV);
            // Puts the camera back before the remaining pages are photographed.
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
    public Task ADeveloperStartsAtOnceInAHeadsetAndIsWalkedRound() =>
        Scenario.Run(Development with { Start = SceneName.DevTestPlayer_GS, Build = BuildKind.Vr }, async game =>
        {
            await ReachTestMap(game);
            Assert.StartsWith("TrsDev", PlayerSaveController.Nickname);
            Assert.Equal(PlayerModelType.Male, UserSaveManager.CurrentPlayerSaveSlot.ModelType);
            game.Screenshot("dev-vr-ground");

            var target = Stage.Find<DevDPSCounter>()!;
            game.SwitchTo(GameItems.Pistol);
            await game.Seconds(1);
            // R is held until the left hand has finished, for six seconds at most, so that
            // shooting starts with a free hand.
            await game.Hold(Key.R, until: () => !game.Headset.Left.IsBusy, timeout: 6);
            await game.LookAt(() => target.Transform.Position + Vector3.Up * 1.2f);
            Inputs.Mouse.Right.Write(true);
            await game.Seconds(0.6f);
            for (var shot = 0; shot < 4; shot++)
            {
                await game.Press(Inputs.Mouse.Left);
                await game.Seconds(0.3f);
            }

            Inputs.Mouse.Right.Write(false);
            Assert.True(target.statsPanel.IsActive);
            game.Screenshot("dev-vr-damage");

            await game.Press(Key.F1);
            await game.Click("Movement");
            await game.Seconds(0.5f);
            game.Screenshot("dev-vr-panel");
            await game.Click("Round the test ground");
            await game.Press(Key.F1);
            var walk = Stage.Find<PlayerPathTester>()!;
            var finishes = 0;
            // Counts how often the walk reports its end. It has to be added while the walk is
            // under way, as the check below wants exactly one report.
            walk.OnFinish.Add(() => finishes++);
            await game.Seconds(3);
            game.Screenshot("dev-vr-walk");
            await game.Until(() => !walk.Object.IsActive, timeout: 60);
            Assert.Equal(1, finishes);
            // Height is left out of the distance: what counts is that the player stands within 0.3
            // of the path's last point on the ground.
            Assert.InRange((game.Position - walk.pathPoints[^1].Position).Flat.Length(), 0, 0.3f);
            await game.Seconds(1);
            game.Screenshot("dev-vr-arrived");
        });

    /// <summary>
    /// The player can be on the island while the loading screen still covers it, so both are
    /// awaited, with a second more for things to settle.
    /// </summary>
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
        // The position stays the same; this just turns the player towards the sphere.
        await game.TeleportTo(game.Position, facing: sphere.Sphere!.Transform.Position);
        // Shooting the sphere switches the recording, on here and off below. Fire stops as soon as
        // the state has changed, since further hits could change it back.
        await game.Hold(Key.K, until: () => recording.IsRecording);
        await game.Seconds(2.5f);
        game.Screenshot("dev-recording");
        await game.Hold(Key.K, until: () => !recording.IsRecording);

        var report = File.ReadAllLines(recording.FilePath);
        Assert.StartsWith("FPS,FPS,ZombiesCount,AnimalsCount,", report[0]);
        // 2.5 seconds at 60 frames a second are 150 frames. The wide bounds leave room for a
        // different frame rate and for the time taken to switch the recording off.
        Assert.InRange(report.Length, 100, 400);
    }

    private static async Task ShootTheTarget(PlayedGame game)
    {
        var meter = Stage.Find<DevDPSCounter>()!;
        await game.TeleportBeside(meter.Transform.Position, 3);
        // The text has to be met exactly. Fire stops at the seventh use, and that moment starts
        // the measurement below.
        await game.Hold(Key.K, until: () => meter.usesInfo.Text == "USES: 7");
        game.Screenshot("dev-damage");
        var lastHit = Time.Now;
        await game.Until(() => !meter.statsPanel.IsActive);
        // The statistics should vanish about 20 seconds after the last hit, neither at once nor
        // much later.
        Assert.InRange(Time.Now - lastHit, 19, 21.5f);
    }
}
