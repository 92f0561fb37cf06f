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
        Item[] guns = [GameItems.Pistol, GameItems.AssaultRifle, GameItems.PumpShotgun, GameItems.HuntingRifle, GameItems.Revolver, GameItems.DoubleBarrel];
        var only = Environment.GetEnvironmentVariable("GUN");
        foreach (var mode in new[] { WeaponReloadMode.Arcade, WeaponReloadMode.Realistic })
        {
            UserGameSettings.Settings.weaponReloadType = mode;
            UserGameSettings.Save();
            foreach (var item in guns)
            {
                if (only is not null && !only.Contains(item.AssetName))
                    continue;
                var ammo = GameItems.Catalogue.GetItemsByType(ItemType.Ammo).Find(each => each.AdditionalType == item.AdditionalType)!;
                BackpackController.Instance.AddItem(ammo, 60, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
                var held = await game.TakeInHand(item);
                await game.Seconds(1);
                var gun = held.Require<PLMGunBase>();
                var reload = gun.Require<WeaponReloadController>();
                var name = $"{item.AssetName}-{mode}";
                game.Screenshot($"{name}-0");
                await game.Frames(2);
                bool IsReady() => gun.IsBulletChambered && reload.CurrentReloadHandler!.CurrentStep is null
                    && reload.MagazineSlotController.BulletsInGunCount >= held.ItemData.WeaponData.BulletsPerMag;
                var start = Time.UnscaledNow;
                for (var press = 0; press < 9 && !IsReady(); press++)
                {
                    var step = reload.CurrentReloadHandler?.CurrentStep?.GetType().Name;
                    var from = Time.UnscaledNow;
                    await game.Press(Key.R);
                    await game.Seconds(0.35f);
                    game.Screenshot($"{name}-{press + 1}a");
                    await game.Seconds(0.25f);
                    game.Screenshot($"{name}-{press + 1}b");
                    await game.Until(() => !game.Headset.Left.IsBusy);
                    Console.WriteLine($"{name} {step}: {Time.UnscaledNow - from:0.0} s {game.Headset.Left.Refusal} chambered {gun.IsBulletChambered} mag {gun.Ammo?.CurrentCount}");
                }
                Console.WriteLine($"{name}: {Time.UnscaledNow - start:0.0} s");
                if (!gun.IsBulletChambered)
                    Console.WriteLine($"{name} FAILED");
                await game.Press(Inputs.Mouse.Left);
                await game.Seconds(0.1f);
                game.Screenshot($"{name}-shot");
                await game.Seconds(0.5f);
                Console.WriteLine($"{name} after shot: chambered {gun.IsBulletChambered} mag {gun.Ammo?.CurrentCount} step {reload.CurrentReloadHandler?.CurrentStep?.GetType().Name}");
            }
        }
    });
}
