/*
 * Plays two scenarios in a VR build without a relay, in which simulated keys, mouse and hands
 * load, rack and fire guns. Both start with Begin and fetch most guns through Take, which adds
 * ammunition and returns once the right hand holds the weapon. IsReady and LoadedIn read the state
 * that the waits and assertions rest on. The first scenario tries each reload mode with each kind
 * of gun. The second carries one backpack through racking, reloading, leaving and coming back, so
 * its steps build on each other and cannot be reordered. The reload mode is a user setting that
 * stays as last written.
 */
using Verdane.Game.Pellam;
using Verdane.Game.VrPlayer;
using Verdane.Game.VrWeapons;

namespace Verdane.Scenarios;

/// <summary>Every kind of gun, loaded, worked and fired by hand.</summary>
public class GunScenarios
{
    private static readonly GameSetup Alone = new() { Build = BuildKind.Vr, HasRelay = false };

    private static readonly Item[] Kinds =
    [
        GameItems.Pistol, GameItems.AssaultRifle, GameItems.PumpShotgun, GameItems.HuntingRifle, GameItems.Revolver, GameItems.DoubleBarrel,
    ];

    [Fact]
    public Task EveryGunIsLoadedAndFiredInBothWaysToReload() => Scenario.Run(Alone, async game =>
    {
        await Begin(game);
        foreach (var mode in Enum.GetValues<WeaponReloadMode>())
        {
            // Written before a gun of this round comes to hand, so all six kinds are tried under
            // the same mode.
            UserGameSettings.Settings.weaponReloadType = mode;
            UserGameSettings.Save();
            foreach (var kind in Kinds)
            {
                var gun = await Take(game, kind);
                // Both are read before the reload starts, because a gun may come with a round
                // already chambered, and then its time says nothing.
                var (isEmpty, start) = (!gun.IsBulletChambered, Time.UnscaledNow);
                game.Headset.Left.Reload(() => !IsReady(gun));
                await game.Seconds(0.5f);
                game.Screenshot($"gun-{kind}-{mode}");
                await game.Until(() => IsReady(gun), timeout: 8, $"the {kind} is loaded");
                // The wait above allows 8 seconds, but an empty gun has to be ready within 3, the
                // half second before the picture included.
                if (isEmpty)
                    Assert.InRange(Time.UnscaledNow - start, 0, 3);
                await game.Until(() => !game.Headset.Left.IsBusy);

                // Count and drum angle are taken only now that the left hand is idle, as the state
                // from which the shot is measured.
                var owned = gun.itemBehavior!.ItemUsageCount;
                // Parts are found by name and may be missing. A gun with a Hammer must have a
                // Cylinder too, since the last check of the round reads the drum whenever there is
                // a hammer.
                var (drum, hammer) = (gun.Object.Find("Cylinder"), gun.Object.Find("Hammer"));
                var turn = drum?.Transform.LocalRotation ?? default;
                Inputs.Mouse.Right.Write(true);
                await game.Seconds(0.8f);
                game.Screenshot($"gun-{kind}-{mode}-aimed");
                await game.Press(Inputs.Mouse.Left);
                // Waits for exactly one less, so a shot that takes two rounds at once fails as
                // surely as one that takes none.
                await game.Until(() => gun.itemBehavior.ItemUsageCount == owned - 1, timeout: 1);
                await game.Until(() => gun.IsBulletChambered, timeout: 3, $"the {kind} is ready for the next shot");
                Inputs.Mouse.Right.Write(false);
                await game.Until(() => !game.Headset.Left.IsBusy);
                // The drum must end 60 degrees from where it was, a sixth of a full turn, give or
                // take 1. The angle has no sign, so either direction passes.
                if (hammer is not null)
                    Assert.Equal(60, Quaternion.Angle(turn, drum!.Transform.LocalRotation), 1f);
            }
        }

        // Nobody is too close for a long barrel, nor pushes it aside.
        game.CannotBeHurt();
        var rifle = await Take(game, GameItems.HuntingRifle);
        // Right and Left are world axes. With the player at x = 0 the zombie rises at 2, and the
        // player then moves to 1.3, which leaves 0.7 between them.
        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 2);
        game.Headset.Head.LookAt(() => zombie.Transform.Position + Vector3.Up * 1.2f);
        game.Player.MoveToPosition(zombie.Transform.Position + Vector3.Left * 0.7f);
        await game.Seconds(1);
        await game.Press(Inputs.Mouse.Left);
        await game.Until(() => zombie.Hp < zombie.MaxHp, timeout: 2);
        Assert.Equal(rifle.Grabbable, game.RightHand.Held);
    });

    [Fact]
    public Task ARoundIsLostByRackingAgainAndAGunStaysLoadedFromOneGameToTheNext() => Scenario.Run(Alone, async game =>
    {
        await Begin(game);
        await game.TakeInHand(GameItems.Knife);

        // Whoever is in a hurry presses the key before the gun is there.
        Inputs.Keyboard.Press(Key.R);
        await game.Frames(2);
        var gun = await Take(game, GameItems.Pistol);
        await game.Until(() => IsReady(gun), timeout: 5);
        Inputs.Keyboard.Release(Key.R);
        await game.Until(() => !game.Headset.Left.IsBusy);
        var (item, loaded) = (gun.itemBehavior!, LoadedIn(gun));
        var owned = item.ItemUsageCount;
        // Racking a loaded gun throws out the chambered round, so the count in the gun and the
        // count owned both fall by one.
        await game.LeftHand.Pull(gun.CockingHandle!);
        Assert.Equal((loaded - 1, owned - 1), (LoadedIn(gun), item.ItemUsageCount));
        // The lost round is recognised by its timer alone, so nothing else on the stage may carry
        // one at this moment.
        var lost = Assert.Single(Stage.FindAll<PLMDestroyTimer>());
        await game.Until(() => lost.Get<Body>()!.IsAsleep, timeout: 4);
        Assert.Equal(Island.OnGround(lost.Transform.Position).Y, lost.Transform.Position.Y, 0.05f);

        // A look into the backpack meanwhile does no harm.
        gun = await Take(game, GameItems.AssaultRifle);
        var reload = gun.Require<WeaponReloadController>();
        // Waits for the magazine step, so that the backpack opens in the middle of a reload. The
        // same step must be pending again once it closes.
        await game.Until(() => reload.CurrentReloadHandler is { CurrentStep: ArcadeMagazineSocketController }, timeout: 2);
        await game.Press(Key.I);
        await game.Until(() => game.RightHand.Held is null, timeout: 2);
        await game.Press(Key.I);
        await game.Until(() => reload.CurrentReloadHandler is { CurrentStep: ArcadeMagazineSocketController }, timeout: 2);

        // The last shell from the pouch leaves it empty.
        UserGameSettings.Settings.weaponReloadType = WeaponReloadMode.Realistic;
        UserGameSettings.Save();
        game.Give((GameItems.ShotgunAmmo, 3));
        // Does not go through Take, which would add 60 rounds: the pouch runs dry only if the 3
        // shells are the whole supply.
        gun = (await game.TakeInHand(GameItems.PumpShotgun)).Require<PLMGunBase>();
        var pouch = game.Player.Get<PlayerHoldersController>()!.GetAmmoContainer(WeaponTypes.Shotgun, isHandDominant: true)!;
        var shells = pouch.Object.Find("Shotgun rounds")!;
        game.Headset.Head.LookAt(() => pouch.Transform.Position);
        await game.Seconds(1);
        game.Screenshot("pouch");
        Assert.True(shells.IsActiveInHierarchy && pouch.AmmoObject is not null);
        game.Headset.Head.LookAt(null);

        // What the other hand has found goes into the backpack first.
        var way = Camera.Main!.Transform.Forward.Flat.Normalized;
        var cloth = GameItems.Cloth.Prefab!.Instantiate(Island.OnGround(game.Position + way), Quaternion.Identity);
        await game.LeftHand.Take(cloth.Require<PLMGrabbable>());
        // Without this the check after the reload would prove nothing, as the cloth might have
        // been there before.
        Assert.False(BackpackController.Instance.HasItem(GameItems.Cloth.Id));
        await game.Hold(Key.R, until: () => LoadedIn(gun) == 3 && gun.IsBulletChambered, timeout: 14);
        await game.Until(() => !game.Headset.Left.IsBusy);
        Assert.True(BackpackController.Instance.HasItem(GameItems.Cloth.Id));
        Assert.False(shells.IsActive || pouch.AmmoObject is not null);

        // Ends in the lobby, so the Begin that follows starts a second game with what the first
        // one saved.
        await LeaveWithFullHands(game);
        await Begin(game);
        Assert.False(game.Headset.Left.Fingers.AreClosed, "It could not let go of what it is given.");
        gun = (await game.TakeInHand(GameItems.PumpShotgun)).Require<PLMGunBase>();
        await game.Until(() => LoadedIn(gun) == 3, timeout: 2);
        gun = await Take(game, GameItems.Pistol);
        // The variable still holds the pistol's count from before the racking. If that was 12, the
        // pistol must come back with 11, one of them chambered.
        Assert.Equal((loaded - 1, true), (LoadedIn(gun), gun.IsBulletChambered));
    });

    /// <summary>
    /// What was found comes along on a journey, and into the backpack of whoever leaves, even if that is full. What has lain in the world for
    /// everybody is no exception.
    /// </summary>
    private static async Task LeaveWithFullHands(PlayedGame game)
    {
        game.Player.Inventory.UnequipItem(true, false);
        game.Player.Inventory.UnequipItem(false, false);
        var herb = HandScenarios.Place(GameItems.GreenHerb, Ahead(0.6f));
        await game.Seconds(0.5f);
        await game.LeftHand.Take(herb);
        var can = HandScenarios.Place(GameItems.CannedBeans, Ahead(0.6f));
        await game.Seconds(0.5f);
        await game.RightHand.Take(can);
        await game.RightHand.PutDown();
        // Once put down, the can hangs below a NetworkItemController. It is taken up again in that
        // state, unlike the herb, which never left the hand.
        Assert.NotNull(can.GetInParents<NetworkItemController>());
        await game.RightHand.Take(can);

        FastTravelManager.Instance.TeleportTo(FastTravelManager.Instance.AllDestinations[^1].LocationData);
        await game.Seconds(4);
        Assert.Equal((herb, can), (game.LeftHand.Held, game.RightHand.Held));

        game.Give((GameItems.Firewood, 500));
        // Makes sure that the firewood has filled the backpack, or the return of herb and can
        // would show nothing special.
        Assert.False(BackpackController.Instance.CanFitItem(GameItems.GreenHerb));
        // Counted while both things are still in the hands, so each count must be one higher after
        // leaving.
        var owned = (game.Owned(GameItems.GreenHerb), game.Owned(GameItems.CannedBeans));
        LobbyManager.Instance.LeaveSession();
        await game.Until(() => Stage.Find<LobbyMainView>() is not null, timeout: 60);
        Assert.Equal((owned.Item1 + 1, owned.Item2 + 1), (game.Owned(GameItems.GreenHerb), game.Owned(GameItems.CannedBeans)));

        static Vector3 Ahead(float distance) =>
            Camera.Main!.Transform.Position + Camera.Main.Transform.Forward.Flat.Normalized * distance + Vector3.Down * 0.5f;
    }

    private static int LoadedIn(PLMGunBase gun) => gun.Require<PLMMagazineSlotController>().BulletsInGunCount;

    /// <summary>
    /// The count may exceed a magazine, since a round can be chambered on top: with 12 to a
    /// magazine, both 12 and 13 pass. The reload must also have no step left, so a gun in
    /// mid-reload is not ready.
    /// </summary>
    private static bool IsReady(PLMGunBase gun) =>
        gun.IsBulletChambered && gun.Require<WeaponReloadController>().CurrentReloadHandler!.CurrentStep is null
        && LoadedIn(gun) >= gun.itemBehavior!.ItemData.WeaponData.BulletsPerMag;

    private static async Task Begin(PlayedGame game)
    {
        await game.PlayInPeace();
        await game.Seconds(1);
    }

    private static async Task<PLMGunBase> Take(PlayedGame game, Item kind)
    {
        // Gun and ammunition belong together through their AdditionalType. The 60 rounds are added
        // on each call, so they pile up over a scenario.
        var ammo = GameItems.Catalogue.GetItemsByType(ItemType.Ammo).Find(item => item.AdditionalType == kind.AdditionalType)!;
        BackpackController.Instance.AddItem(ammo, 60, RewardModifiers.IgnoreLimit | RewardModifiers.NoNotification);
        var gun = (await game.TakeInHand(kind)).Require<PLMGunBase>();
        await game.Until(() => game.RightHand.Held == gun.Grabbable);
        return gun;
    }
}
