using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;

namespace Verdane.Scenarios.Vr;

/// <summary>What a headset's wearer feels of the own body.</summary>
public class ComfortScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task TheViewNarrowsTurnsAndDarkensAsTheSettingsSay() => Scenario.Run(Alone, async game =>
    {
        await game.EnterYard();
        var eyes = Camera.Main!.Transform;
        var tunnel = Stage.Find<MovementTunnelingVision>(includeInactive: true)!;
        Set(settings => settings.vignetteIntencity = 2);
        await game.Hold(Key.W, until: () => tunnel.Aperture < 0.8f, timeout: 2);
        await game.Hold([Key.W, Key.LeftShift], until: () => tunnel.Aperture <= 0.56f, timeout: 2);
        game.Screenshot("vr-vignette");
        await game.Until(() => tunnel.Aperture >= 1, 2);

        var yaw = eyes.Forward.Yaw;
        await game.Press(Key.Right);
        await game.Seconds(0.3f);
        Assert.Equal(30, Scalar.AngleBetween(yaw, eyes.Forward.Yaw), 1f);
        Set(settings => settings.rotationSnapType = 2);
        await game.Hold(Key.Right, seconds: 0.5f);
        Assert.Equal(90, Scalar.AngleBetween(yaw, eyes.Forward.Yaw), 8f);

        Set(settings => settings.movementType = 0);
        var stamina = game.Player.PlayerStaminaController;
        stamina.FullyRestore();
        await Teleport(game, distance: 3);
        Assert.Equal(1, stamina.Stamina);
        await game.Seconds(2);
        await Teleport(game, distance: 6);
        await game.Frames(2);
        Assert.Equal(0.75f, stamina.Stamina, 0.01f);

        var window = Stage.Find<WatchDetailedUI>()!;
        await game.LookAt(() => eyes.Position + eyes.Forward.Flat);
        await game.Hold(Key.Digit0, until: () => window.IsShown, timeout: 2);
        Assert.True(game.Shows("75%"));
        game.Screenshot("vr-watch");
        await game.Until(() => !window.IsShown, timeout: 1);
    });

    private static async Task Teleport(PlayedGame game, float distance)
    {
        var spot = Island.OnGround(game.Position + Camera.Main!.Transform.Forward.Flat.Normalized * distance);
        await game.LookAt(() => spot);
        await game.Hold(Key.T, seconds: 0.6f);
        await game.Until(() => Vector3.Distance(game.Position, spot) < 0.2f, timeout: 1);
    }

    private static void Set(Action<UserGameSettingsData> change)
    {
        change(UserGameSettings.Settings);
        UserGameSettings.Save();
    }
}
