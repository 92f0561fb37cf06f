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
        if (Environment.GetEnvironmentVariable("GUN") is { } only)
            guns = only == "all" ? [.. GameItems.Catalogue.GetItemsByType(ItemType.Weapon).Where(item => item.WeaponData.BulletsPerMag > 0)] : [.. GameItems.Catalogue.GetItemsByType(ItemType.Weapon).Where(item => only.Contains(item.AssetName))];
        foreach (var mode in new[] { WeaponReloadMode.Arcade, WeaponReloadMode.Realistic })
        {
            if (Environment.GetEnvironmentVariable("MODE") is { } m && m != mode.ToString())
                continue;
            UserGameSettings.Settings.weaponReloadType = mode;
            UserGameSettings.Save();
            foreach (var item in guns)
            {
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
                var shots = Environment.GetEnvironmentVariable("SHOTS") is not null;
                if (shots)
                {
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
                }
                else
                {
                    var ready = 0f;
                    await game.Hold(Key.R, until: () =>
                    {
                        if (ready == 0 && gun.IsBulletChambered && reload.CurrentReloadHandler!.CurrentStep is null)
                            ready = Time.UnscaledNow - start;
                        return IsReady() || Time.UnscaledNow > start + 12;
                    }, timeout: 14);
                    await game.Until(() => !game.Headset.Left.IsBusy);
                    Console.WriteLine($"{name}: ready {ready:0.0} full {IsReady()} {game.Headset.Left.Refusal}");
                }
                Console.WriteLine($"{name}: {Time.UnscaledNow - start:0.0} s");
                Inputs.Mouse.Right.Write(true);
                await game.Seconds(0.9f);
                game.Screenshot($"{name}-aimed");
                await game.Press(Inputs.Mouse.Left);
                await game.Seconds(0.06f);
                game.Screenshot($"{name}-shot");
                await game.Seconds(0.4f);
                game.Screenshot($"{name}-after");
                await game.Seconds(1.4f);
                game.Screenshot($"{name}-again");
                Inputs.Mouse.Right.Write(false);
                await game.Seconds(0.6f);
                Console.WriteLine($"{name} after shot: chambered {gun.IsBulletChambered} mag {gun.Ammo?.CurrentCount} step {reload.CurrentReloadHandler?.CurrentStep?.GetType().Name} {game.Headset.Left.Refusal}");
            }
        }
    });
}
