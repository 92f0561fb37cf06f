/*
 * Tries out the weapons of the top-down game against zombies raised at chosen distances: guns at
 * range and point-blank, interrupted reloads, blades, the bow and grenades. Scenarios act through
 * keys and mouse and read the outcome from hit points, rounds, ammunition and the target marker.
 * The first one is a chain of three helpers: ShootPastAWall hands over a living zombie and a
 * loaded pistol, KillWithARifle uses up the zombie and hands over the rifle, and EmptyAndChange
 * needs both guns.
 */
using Verdane.Game.TopDown;

namespace Verdane.Scenarios;

public class WeaponScenarios
{
    [Fact]
    public Task GunsHitTheMarkedTargetAndReload() => Scenario.Run(async game =>
    {
        await ReachOpenGround(game);
        var survivor = await ShootPastAWall(game);
        var rifle = await KillWithARifle(game, survivor);
        await EmptyAndChange(game, rifle);
    });

    [Fact]
    public Task NoShotMissesAZombieThatIsUponThePlayer() => Scenario.Run(async game =>
    {
        await ReachOpenGround(game);
        // The zombies come up on top of the player or within 0.7, so the player would otherwise be
        // hurt during the checks.
        game.CannotBeHurt();
        foreach (var (gun, ammo, distance) in new[]
        {
            (GameItems.Pistol, GameItems.PistolAmmo, 0f), (GameItems.AssaultRifle, GameItems.RifleAmmo, 0.4f),
            (GameItems.DoubleBarrel, GameItems.ShotgunAmmo, 0.7f),
        })
        {
            BackpackController.Instance.AddItem(ammo, 30, RewardModifiers.IgnoreLimit);
            var held = (FirearmBehavior)await game.TakeInHand(gun);
            // The gun comes to hand before its magazine is filled, and the count taken next would
            // be worthless at zero.
            await game.Until(() => held.BulletsInMag > 0);
            var loaded = held.BulletsInMag;
            var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * distance);
            // Stops at the first wound or after two rounds, so a gun that misses cannot go on
            // until it hits by luck. A double barrel with 2 loaded stops at 0.
            await game.Hold(Key.K, until: () => zombie.Hp < zombie.MaxHp || held.BulletsInMag <= loaded - 2);
            await game.Until(() => zombie.Hp < zombie.MaxHp, timeout: 1, $"{gun.AssetName} wounds the zombie");
            await game.Kill(zombie);
        }

        // Clicks that come faster than the barrels can fire are not taken for one long pull.
        var shotgun = (FirearmBehavior)game.Player.Inventory.DominantHandItem!;
        await game.Press(Key.R);
        await game.Until(() => shotgun.BulletsInMag == 2);
        // Both barrels must go off within ten clicks, about a second in all. The limit ends the
        // loop if clicks are swallowed, and the check after it then fails.
        for (var clicks = 0; clicks < 10 && shotgun.BulletsInMag > 0; clicks++)
        {
            await game.Press(Key.K);
            await game.Seconds(0.1f);
        }

        Assert.Equal(0, shotgun.BulletsInMag);

        // One barrel is more than enough for a rat, and the rest goes on to whoever stands behind.
        await game.Press(Key.R);
        await game.Until(() => shotgun.BulletsInMag == 2);
        var rat = await game.Raise(EnemyTemplates.Rat, game.Position + Vector3.Right * 1.6f);
        var second = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 2.6f, level: 20);
        // Waits for the rising to begin before waiting for it to end, since a zombie that has not
        // begun yet would pass the second wait at once.
        await game.Until(second.Require<Enemy>().IsIn<RiseState>);
        await game.Until(() => !second.Require<Enemy>().IsIn<RiseState>());
        await game.Kill(rat);
        // So short a time after the rat's death leaves room for the pellets that went past it, but
        // hardly for another aimed shot.
        await game.Until(() => second.Hp < second.MaxHp, timeout: 0.3f);
        await game.Kill(second);

        BackpackController.Instance.AddItem(GameItems.Arrow, 3, RewardModifiers.IgnoreLimit);
        await game.TakeInHand(GameItems.HuntingBow);
        var close = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 0.7f);
        // Only a full pull is let go, here at a target 0.7 away.
        await game.Hold(Key.K, until: () => game.TopDown.ArrowShooter.PullForce > 0.99f);
        await game.Until(() => close.Hp < close.MaxHp, timeout: 1);
    });

    [Fact]
    public Task AReloadThatIsBrokenOffFillsNoOtherGun() => Scenario.Run(async game =>
    {
        await ReachOpenGround(game);
        await game.DrawPistol();
        BackpackController.Instance.AddItem(GameItems.RifleAmmo, 90, RewardModifiers.IgnoreLimit);
        var rifle = (FirearmBehavior)await game.TakeInHand(GameItems.AssaultRifle);
        await game.Until(() => rifle.BulletsInMag > 0);
        // Uses up part of the magazine, so that a wrongly finished reload would show as a change
        // from this count.
        await game.Hold(Key.K, seconds: 0.4f);
        var left = rifle.BulletsInMag;

        // Breaks the reload off at moments from 1 to about 1.4 seconds, 0.05 apart, because a
        // mistake may show only when the change of guns falls close to the end of the reload.
        for (var seconds = 1f; seconds < 1.4f; seconds += 0.05f)
        {
            game.SwitchTo(GameItems.Pistol);
            await game.Seconds(0.4f);
            // A full magazine would leave nothing to reload, so the pistol fires once before R.
            await game.Press(Key.K);
            await game.Press(Key.R);
            await game.Seconds(seconds);
            game.SwitchTo(GameItems.AssaultRifle);
            await game.Seconds(0.3f);
            Assert.Equal(left, rifle.BulletsInMag);
        }
    });

    [Fact]
    public Task BladesBowsAndGrenadesKill() => Scenario.Run(async game =>
    {
        await ReachOpenGround(game);
        await game.TakeInHand(GameItems.Machete);
        var marker = game.Player.GetInChildren<TopDownTargetMarker>()!;
        var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 4);
        // At a distance of 4 the zombie is marked but out of the machete's reach: the marker keeps
        // these two apart.
        await game.Until(() => marker.Target == zombie.Transform);
        Assert.False(marker.IsInReach);
        game.Screenshot("out-of-reach");
        await game.WalkUntil(zombie.Transform.Position, () => marker.IsInReach);
        await game.Press(Key.K);
        await game.Until(() => zombie.Hp < zombie.MaxHp, timeout: 0.6f, "a stroke hits whoever the ring marks");
        game.Screenshot("melee");
        await game.Kill(zombie);

        var backpack = BackpackController.Instance;
        backpack.AddItem(GameItems.Arrow, 10);
        await game.TakeInHand(GameItems.HuntingBow);
        zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 9);
        // A short tap does not draw the bow far enough, so a second later all 10 arrows must still
        // be there.
        await game.Press(Key.K);
        await game.Seconds(1);
        Assert.Equal(10, backpack.GetAmountOfItem(GameItems.Arrow.Id));
        // Pressed and released by hand instead of through Hold, to take a picture at full pull.
        // Letting go is what looses the arrow.
        Inputs.Keyboard.Press(Key.K);
        await game.Until(() => game.TopDown.ArrowShooter.PullForce > 0.99f);
        game.Screenshot("bow");
        await game.Frames();
        Inputs.Keyboard.Release(Key.K);
        await game.Until(() => zombie.Hp < zombie.MaxHp, timeout: 3);
        game.Screenshot("arrow");
        Assert.Equal(9, backpack.GetAmountOfItem(GameItems.Arrow.Id));
        await game.DrawPistol();
        await game.Kill(zombie);

        await game.TakeInHand(GameItems.Grenade, amount: 2);
        var throwing = game.Player.Require<TopDownThrowingController>();
        // Facing right with the crawler on the left puts it squarely behind the player, where no
        // arc may show. Turning round afterwards must bring the arc up.
        game.Player.RotateTo(Quaternion.FromYaw(Vector3.Right.Yaw));
        zombie = await game.Raise(EnemyTemplates.Crawler, game.Position + Vector3.Left * 8);
        await game.Seconds(0.5f);
        Assert.False(throwing.ShouldActiveCurve, "a throw turns to somebody behind the player");
        game.Player.RotateTo(Quaternion.FromYaw(Vector3.Left.Yaw));
        await game.Until(() => throwing.ShouldActiveCurve);
        await game.Seconds(0.3f);
        game.Screenshot("grenade-arc");
        // Kept as a fixed point, because the crawler may move while the grenade is in the air.
        var aimedAt = zombie.Transform.Position;
        await game.Press(Key.K);
        await game.Until(() => backpack.GetAmountOfItem(GameItems.Grenade.Id) == 1, timeout: 2);
        var grenade = Stage.FindAll<ThrowableWeapon>().Single(thrown => thrown.IsThrown);
        await game.Until(() => Vector3.Distance(grenade.Transform.Position, aimedAt) < 1, timeout: 3);
        game.Screenshot("grenade");
        // The first grenade has to be gone, or the search for a thrown one further down could find
        // it instead of the second.
        await game.Until(() => !grenade.IsLive);

        // Somebody who presses close at the player's side gets the next one, at a safe distance.
        await game.Raise(EnemyTemplates.Crawler, game.Position + Vector3.Forward * 1.5f);
        await game.Seconds(0.5f);
        game.Screenshot("grenade-aside");
        await game.Press(Key.K);
        // The crawler came up 1.5 to the side, so a grenade more than 2.5 away on that axis has
        // gone past it and not down at the player's feet.
        await game.Until(() => Stage.FindAll<ThrowableWeapon>().Exists(
            thrown => thrown.IsThrown && (thrown.Transform.Position - game.Position).Z > 2.5f), timeout: 2);
        await game.Until(() => game.Player.Inventory.DominantHandItem is FirearmBehavior, timeout: 3, "the last gun follows the last grenade");
    });

    /// <summary>Leaves the one behind the wall dead, and gives the other.</summary>
    private static async Task<EnemyStats> ShootPastAWall(PlayedGame game)
    {
        var pistol = await game.DrawPistol();

        // In the fight a click shoots, and opens nothing that the pointer happens to rest on.
        await game.Hover("OpenMap");
        var marker = game.Player.GetInChildren<TopDownTargetMarker>()!;
        // The wall stands at 1.5 and the zombie at 3 on the same side, so the wall cuts the line
        // between them. The layer makes it count as part of the world.
        var wall = new SceneObject("Wall").At(game.Position + Vector3.Left * 1.5f).OnLayer(LayerType.WorldCollision);
        wall.Add(new BoxCollider { Size = new(0.3f, 6, 6) });
        var behind = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Left * 3);
        await game.Seconds(0.2f);
        game.Screenshot("behind-a-wall");
        // Nobody else is there yet, so an empty marker can only mean that the wall hides the
        // zombie.
        Assert.Null(marker.Target);
        var ahead = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Right * 10);
        await game.Until(() => marker.Target == ahead.Transform);

        // However short the press, the gun is up when it fires.
        var muzzle = 0f;
        pistol.OnShoot += _ => muzzle = pistol.FirePoint.Position.Y - game.Position.Y;
        await game.Press(Key.K);
        await game.Until(() => muzzle > 0, timeout: 1);
        Assert.InRange(muzzle, 1.2f, 1.7f);

        // It still lies where it came up, beside its root.
        await game.Until(() => ahead.Hp < ahead.MaxHp, timeout: 0.5f);
        // Shows that the hit landed while the zombie was still rising, and not later when it stood
        // upright.
        Assert.True(ahead.Require<Enemy>().IsIn<RiseState>());
        var left = ahead.Hp;
        wall.Destroy();
        // With the wall gone, the zombie at 3 must take the mark from the one at 10.
        await game.Until(() => marker.Target == behind.Transform);

        await game.Hold(Key.K, until: () => behind.Hp < behind.MaxHp);
        game.Screenshot("pistol");
        // The farther zombie has lost nothing since the mark moved, so the shots went to the
        // marked one. It also has to live on for the rifle.
        Assert.True(ahead.Hp >= left);
        await game.Kill(behind);
        await game.Press(Key.R);
        await game.Seconds(0.6f);
        game.Screenshot("reloading");
        // The full magazine matters later too: EmptyAndChange expects the pistol to be offered as
        // a gun that is ready.
        await game.Until(() => pistol.BulletsInMag == pistol.WeaponStats.BulletsPerMag);
        await game.UntilShown($"{pistol.BulletsInMag}/{pistol.Ammo}");
        return ahead;
    }

    private static async Task<FirearmBehavior> KillWithARifle(PlayedGame game, EnemyStats target)
    {
        BackpackController.Instance.AddItem(GameItems.RifleAmmo, 90);
        var rifle = (FirearmBehavior)await game.TakeInHand(GameItems.AssaultRifle);
        await game.Until(() => rifle.BulletsInMag > 0);
        // Aiming is held through the whole burst and released at the end, so that it does not
        // carry over into the next helper.
        Inputs.Mouse.Right.Write(true);
        await game.Seconds(0.6f);
        game.Screenshot("rifle");
        var grip = rifle.Require<TopDownItemGrabPoints>().LeftHandPoint!;
        // The left hand has to lie on the rifle's own grip point, within 0.12, while the player
        // aims.
        Assert.InRange(Vector3.Distance(game.Player.ModelData.HandDataLeft.handTransform.Position, grip.Position), 0, 0.12f);
        await game.Hold(Inputs.Mouse.Left, true, until: () => !target.IsAlive);
        Inputs.Mouse.Right.Write(false);
        return rifle;
    }

    /// <summary>A gun that is of no more use brings up one that is.</summary>
    private static async Task EmptyAndChange(PlayedGame game, FirearmBehavior rifle)
    {
        var ready = Stage.Find<ReadyWeaponHint>()!.icon;
        Assert.Null(ready.Sprite);
        // With the reserve gone, the rounds in the magazine are the last, and emptying it cannot
        // start another reload.
        BackpackController.Instance.RemoveItem(GameItems.RifleAmmo, BackpackController.Instance.GetAmountOfItem(GameItems.RifleAmmo.Id));
        await game.Hold(Key.K, until: () => rifle.BulletsInMag == 0);
        // The hint was empty while the rifle had rounds. Now it must offer the pistol, but the
        // rifle stays in hand until somebody takes the offer.
        await game.Until(() => ready.Sprite == GameItems.Pistol.GetIcon(), timeout: 1);
        await game.Seconds(0.5f);
        game.Screenshot("out-of-rounds");

        // On a phone a tap takes it.
        Stage.Find<ReadyWeaponHint>()!.TakeInHand();
        await game.Until(() => game.Player.Inventory.DominantHandItem?.ItemId == GameItems.Pistol.Id, timeout: 3);
        await game.Press(GamepadButton.LeftShoulder);
        // Down on the wheel is the empty hand. The stick is back at rest before the shoulder
        // closes the wheel, so the choice has to outlast the push.
        game.Pad.RightStick.Write(-Vector2.UnitY);
        await game.Seconds(0.3f);
        game.Pad.RightStick.Write(default);
        await game.Press(GamepadButton.LeftShoulder);
        await game.Until(() => !game.Player.Inventory.IsHoldingAnything, timeout: 3);
    }

    private static async Task ReachOpenGround(PlayedGame game)
    {
        await game.PlaySolo();
        await game.TeleportToOpenGround();
    }
}
