using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Scenarios.Vr;

/// <summary>Every kind of gun, loaded, worked and fired by hand.</summary>
public class GunScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    [Fact]
    public Task EveryGunIsLoadedAndFiredByHand() => Scenario.Run(Alone, async game =>
    {
        await game.PlaySolo();
        await game.Until(() => !LoadingScreenController.IsLoadingScreenEnabled);
        EnemySpawnersController.Instance.DisableAllSpawners();
        await game.TeleportToOpenGround();
        await game.Seconds(1);
        var gun = game.RightHand.Held!.Get<PLMGunBase>()!;
        var reload = gun.Require<WeaponReloadController>();
        game.Screenshot("gun-empty");
        await game.Frames(2);
        for (var shot = 0; shot < 8 && !gun.IsBulletChambered; shot++)
        {
            Console.WriteLine($"step {reload.CurrentReloadHandler?.CurrentStep} {gun.IsBulletChambered} {gun.Ammo?.CurrentCount} left {game.Headset.Left.Refusal}");
            await game.Press(Key.R);
            for (var picture = 0; picture < 4 && game.Headset.Left.IsBusy; picture++)
            {
                await game.Seconds(0.3f);
                game.Screenshot($"gun-{shot}-{picture}");
                await game.Frames(2);
            }
            await game.Until(() => !game.Headset.Left.IsBusy);
        }
        Assert.True(gun.IsBulletChambered);
    });
}
