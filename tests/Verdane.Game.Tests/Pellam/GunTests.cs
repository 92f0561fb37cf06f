/*
 * Fires, empties and reloads guns with BenchHand, whose grabs take effect in the call, so timing
 * can be checked frame by frame. Gun builds a weapon with slide, socket and seated magazine, and
 * counts its Fired events in shots. A test then takes the gun with the right hand, calls Rack to
 * chamber a round with the left, and pulls the trigger through Shoot or by single values. A
 * freshly built gun has an empty chamber, so Rack must come before the first shot.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public sealed class GunTests : EngineTest
{
    private readonly BenchHand right;
    private readonly BenchHand left;
    /// <summary>
    /// Raised by the listener that Gun adds. The test framework makes a new instance for each case,
    /// so it starts at 0.
    /// </summary>
    private int shots;

    public GunTests() => (left, right) = (BenchHand.Make(PLMHandSide.Left), BenchHand.Make(PLMHandSide.Right));

    /// <summary>The trigger frame by frame, and how many shots have been fired after each: it takes three frames to fire again.</summary>
    [Theory]
    [InlineData(FireType.Single, "0.7 0.71 0.65 0.9 0.6 0.9 0.9 0.9 0.9", "0 1 1 1 1 2 2 2 2")]
    [InlineData(FireType.ThreeRoundBurst, "1 0 0 0 1 0 0 0 0 0 0 1", "1 1 1 2 2 2 3 3 3 3 3 4")]
    [InlineData(FireType.Automatic, "1 1 1 1 1 1 0.69 0 0", "1 1 1 2 2 2 2 2 2")]
    public void TheTriggerMustComeBackBetweenPulls(FireType type, string trigger, string expected)
    {
        // Single fires at 0.71 but not at 0.7, and a return to 0.65 is too little for another shot
        // where 0.6 is enough. A burst fires its three shots three frames apart and ignores a pull
        // in between. Automatic fires on frames 1 and 4; on frame 7 the value of 0.69 is too low.
        var gun = Gun<PLMPistol>(rounds: 10);
        (gun.FireType, gun.Cooldown) = (type, 0.04f);
        right.TryGrab(gun.Grabbable);
        Rack(gun);
        Run(1);

        var counts = trigger.Split(' ').Select(value =>
        {
            right.PullTrigger(float.Parse(value, System.Globalization.CultureInfo.InvariantCulture));
            Step();
            return shots;
        });
        Assert.Equal(expected, string.Join(' ', counts));
        // Racking moves one of the 10 rounds into the chamber, and each shot draws the next one
        // from the magazine.
        Assert.Equal(9 - shots, gun.Ammo!.CurrentCount);
    }

    [Fact]
    public void AnEmptyPistolLocksOpenAndIsReloadedByHand()
    {
        var gun = Gun<PLMPistol>(rounds: 2);
        var slide = gun.CockingHandle!;
        right.TryGrab(gun.Grabbable);
        // A loaded magazine alone does not close the slide, so the pull below finds an empty
        // chamber.
        Assert.True(slide.EmptyOpen);
        Shoot();
        Assert.Equal(0, shots);

        Rack(gun);
        Assert.Equal((true, 1), (gun.IsBulletChambered, gun.Ammo!.CurrentCount));
        Shoot();
        Assert.False(slide.EmptyOpen);
        Shoot();
        // The third pull has nothing left to fire. The second shot emptied the gun, and its slide
        // stays locked at the eject position.
        Shoot();
        Assert.Equal((2, true, false), (shots, slide.EmptyOpen, gun.IsBulletChambered));
        AssertNear(slide.EjectPosition, slide.Transform.LocalPosition);

        // Kept here because the gun no longer refers to the magazine once it is released.
        var empty = gun.AmmoGrabbable!;
        gun.ReleaseAmmo();
        Step();
        Assert.False(gun.AmmoSocket!.IsGrabbing);
        Assert.True(empty.Rigidbody!.Velocity.Y < -0.5f);
        Run(3.5f);
        Assert.False(empty.Exists());

        Seat(gun, Magazine(15));
        Run(0.1f);
        // Seating takes time: the magazine cannot be removed after 0.1 s, but can be after 0.3 s.
        Assert.False(gun.AmmoSocket.CanRemoveGrabbable);
        Run(0.2f);
        Assert.True(gun.AmmoSocket.CanRemoveGrabbable);
        AssertNear(Vector3.Zero, gun.AmmoGrabbable!.Transform.LocalPosition, 0.001f);

        // A touch is enough to let the slide go home.
        left.TryGrab(slide.Grabbable!);
        Run(0.1f);
        // Of 15 rounds one went to the chamber. The slide has also slipped out of the hand, which
        // no longer grabs anything.
        Assert.Equal((true, 14, false), (gun.IsBulletChambered, gun.Ammo!.CurrentCount, left.IsGrabbing));
        Shoot();
        Assert.Equal(3, shots);

        // Put away with a hand on its slide, it is closed when it is drawn again.
        left.Transform.Position = slide.Transform.Position;
        left.TryGrab(slide.Grabbable!);
        Slide(-0.14f);
        // Switched off with the slide still drawn back, and the hand lets go only afterwards. The
        // slide must be forward again all the same.
        gun.Object.SetActive(false);
        left.ForceRelease();
        Step();
        AssertNear(slide.ForwardPosition, slide.Transform.LocalPosition);
    }

    [Fact]
    public void APumpThrowsOutTheSpentShellAndLoadsTheNext()
    {
        // With ChambersAfterFiring off, the second pull does nothing until the pump is worked. The
        // spent casing shows in the meantime.
        var gun = Gun<PLMShotgun>(rounds: 5, PLMCockingHandleType.Pump);
        (gun.ChambersAfterFiring, gun.AnimateGun) = (false, false);
        gun.ChamberedCasing = gun.Object.Child("Casing").Inactive();
        var hits = 0;
        gun.OnHitEvent += (_, _) => hits++;
        var wall = new SceneObject("Wall").At(0, 0, 5);
        wall.Add(new BoxCollider { Size = new(10, 10, 0.5f) });
        var handler = wall.Add(new PLMDamageHandler { Life = 1000 });

        right.TryGrab(gun.Grabbable);
        Rack(gun);
        Shoot();
        Shoot();
        Assert.Equal((1, true), (shots, gun.ChamberedCasing.IsActive));
        // One shot sends 5 pellets of 25 damage each, which leaves 875 of 1000.
        Assert.Equal((5, 1000 - 5 * 25), (hits, handler.Life));

        Rack(gun);
        Assert.False(gun.ChamberedCasing.IsActive);
        Shoot();
        // Two rackings took two of the 5 shells; firing takes none from the magazine here.
        Assert.Equal((2, 3), (shots, gun.Ammo!.CurrentCount));
    }

    [Fact]
    public void AnotherPlayersGunFiresButHurtsNothing()
    {
        var gun = Gun<PLMAutomaticGun>(rounds: 10);
        gun.FireType = FireType.Automatic;
        var wall = new SceneObject("Wall").At(0, 0, 3);
        wall.Add(new BoxCollider { Size = new(10, 10, 0.5f) });
        var handler = wall.Add(new PLMDamageHandler());
        right.TryGrab(gun.Grabbable);
        Rack(gun);

        // Handed to another player only after the gun has been racked. From here on
        // NetworkedTriggerValue works the trigger: the effects play, but no Fired event comes and
        // the wall keeps its life of 100.
        gun.isLocalPlayerGun = false;
        var effects = 0;
        gun.InvokeFiredEffects.Add(() => effects++);
        Run(0.1f);
        gun.NetworkedTriggerValue = 1;
        Run(0.5f);
        Assert.True(effects > 3);
        Assert.Equal((0, 100), (shots, handler.Life));
    }

    /// <summary>
    /// The 0.3 s after the trigger is let go give the gun time to finish its cycle, so the next
    /// call is a new pull.
    /// </summary>
    private void Shoot()
    {
        right.PullTrigger(1);
        Run(0.1f);
        right.PullTrigger(0);
        Run(0.3f);
    }

    /// <summary>Pulls the handle back by hand and lets it go, or pushes a pump home.</summary>
    private void Rack(PLMGunBase gun)
    {
        var handle = gun.CockingHandle!;
        // A slide that is locked open needs just a touch, so there is nothing to pull or measure.
        if (handle.EmptyOpen)
        {
            left.TryGrab(handle.Grabbable!);
            Run(0.1f);
            return;
        }

        // The hand starts on the handle, so that its movement from here on equals the pull.
        left.Transform.Position = handle.Transform.Position;
        left.TryGrab(handle.Grabbable!);
        // 0.14 is more than the slide's whole travel of 0.06, so it passes the eject point at 0.04
        // and the chambering point at 0.05.
        Slide(-0.14f);
        Assert.True(handle.IsEjectReached);
        // A pump has to be pushed home by hand. For a reciprocating slide the distance 0 only lets
        // ten frames pass, and the slide runs forward on release.
        Slide(handle.Type == PLMCockingHandleType.Pump ? 0.2f : 0);
        left.ForceRelease();
        Run(0.1f);
        AssertNear(handle.ForwardPosition, handle.Transform.LocalPosition);
    }

    /// <summary>
    /// Spreads the distance over ten frames, so the handle passes its positions in turn instead of
    /// jumping. Negative values pull backwards.
    /// </summary>
    private void Slide(float distance)
    {
        for (var step = 0; step < 10; step++, Step())
            left.Transform.Position += Vector3.Forward * distance / 10;
    }

    private void Seat(PLMGunBase gun, PLMGrabbable magazine)
    {
        gun.AmmoSocket!.TryGrab(magazine, force: true);
        Step();
    }

    private static PLMGrabbable Magazine(int rounds)
    {
        var magazine = new SceneObject("Magazine");
        magazine.Add(new Body { Mass = 0.2f });
        magazine.Add(new BoxCollider { Size = new(0.03f, 0.1f, 0.05f) });
        magazine.Add(new PLMAmmo { StartingCount = rounds, MaxCount = 15 });
        magazine.Add(new PLMSocketable());
        return magazine.Add(new PLMGrabbable());
    }

    /// <summary>
    /// Builds the gun inactive and switches it on once its parts are wired. The bullet pool is set
    /// up beforehand, and the magazine is seated only when the gun is live.
    /// </summary>
    private T Gun<T>(int rounds, PLMCockingHandleType type = PLMCockingHandleType.Reciprocating) where T : PLMGunBase, new()
    {
        var bullet = new Template("Bullet", root =>
        {
            root.Add(new PLMBullet());
            root.Add(new PLMBulletTracker());
        });
        new SceneObject("Bullets").Add(new BulletTrackerPoolController { bulletPrefab = bullet });

        var gun = new SceneObject("Gun").Inactive();
        // Kinematic, so the gun stays where it is although a BenchHand does not carry it.
        gun.Add(new Body { IsKinematic = true });
        gun.Add(new BoxCollider { Size = new(0.04f, 0.1f, 0.2f) });
        gun.Add(new PLMGrabbable { HoldType = PLMHoldType.TwoHanded });
        var slide = gun.Child("Slide").At(0, 0.05f, 0);
        slide.Add(new BoxCollider { Size = new(0.04f, 0.04f, 0.2f) });
        slide.Add(new PLMGrabbable { TrackingType = PLMGrabTracking.None });
        var well = gun.Child("Well").At(0, -0.05f, 0);
        var made = gun.Add(new T
        {
            BulletOrigin = gun.Child("Muzzle").At(0, 0.05f, 0.2f).Transform,
            HitLayerMask = LayerMask.All,
            isLocalPlayerGun = true,
            AmmoSocket = well.Add(new PLMMagazineSocket { ScaleGrabbable = false }),
            CockingHandle = slide.Add(new PLMCockingHandle
            {
                Type = type, ForwardPosition = new(0, 0.05f, 0), BackwardPosition = new(0, 0.05f, -0.06f),
                EjectPosition = new(0, 0.05f, -0.04f), ChamberRoundPosition = new(0, 0.05f, -0.05f),
            }),
        });
        made.Fired.Add(() => shots++);
        gun.SetActive(true);
        Step(2);
        Seat(made, Magazine(rounds));
        // Outlasts the seating of the magazine, so a test starts with the gun ready to be racked.
        Run(0.3f);
        return made;
    }
}
