/*
 * Fires a rifle at a crate four metres ahead and checks the shots, the ammunition and the crate's
 * life against one another. Both tests build the target with Crate and the gun with Rifle, put the
 * gun in a bench hand and work the trigger through OnActivate. A round has to be chambered before
 * the trigger does anything.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public sealed class RayCastGunTests : EngineTest
{
    [Theory]
    [InlineData(FireType.Single, 1, 1)]
    [InlineData(FireType.ThreeRoundBurst, 3, 3)]
    [InlineData(FireType.Automatic, 5, 10)]
    public void ItFiresWhileTheHandUsesIt(FireType type, int atLeast, int atMost)
    {
        var hand = BenchHand.Make(PLMHandSide.Right);
        var (gun, ammo) = Rifle();
        (gun.FireType, gun.Cooldown) = (type, 0.05f);
        var (shots, crate) = (0, Crate());
        gun.Fired.Add(() => shots++);
        hand.TryGrab(gun.Grabbable);

        // The magazine is full but no round is chambered, so this pull must fire nothing.
        gun.Grabbable.OnActivate(hand);
        Step();
        Assert.Equal(0, shots);
        gun.ChamberRound();
        gun.Grabbable.OnActivate(hand);
        Run(0.4f);
        gun.Grabbable.OnDeactivate(hand);
        Run(0.5f);
        // Automatic fire for 0.4 seconds at a cooldown of 0.05 makes about 8 shots, hence the
        // range of 5 to 10.
        Assert.InRange(shots, atLeast, atMost);
        // Chambering already took one of the 12 rounds, so three shots leave 8 in the magazine.
        Assert.Equal(11 - shots, ammo.CurrentCount);
        Assert.Equal(100 - 25 * shots, crate.Life);
    }

    [Fact]
    public void FourHitsBreakACrateWhosePiecesAreClearedAway()
    {
        var hand = BenchHand.Make(PLMHandSide.Right);
        var (gun, crate) = (Rifle().Gun, Crate());
        crate.Object.Add(new PLMDestructible
        {
            DestroyedVersion = new Template("Splinters", root =>
            {
                for (var index = 0; index < 3; index++)
                    root.Child("Splinter").Add(new Body { HasGravity = false });
            }),
        });
        hand.TryGrab(gun.Grabbable);
        gun.ChamberRound();
        for (var shot = 0; shot < 4; shot++)
        {
            // Each hit takes 25 of 100, so the crate must survive three shots and go with the
            // fourth.
            Assert.True(crate.Exists());
            gun.Grabbable.OnActivate(hand);
            Run(0.1f);
        }

        Assert.False(crate.Exists());
        Run(4);
        // The pieces outlast 4 seconds but not 10.5.
        Assert.Equal(3, Stage.FindAll<PLMDestroyTimer>().Count(timer => timer.Get<Body>() is not null));
        Run(6.5f);
        Assert.Empty(Stage.FindAll<PLMDestroyTimer>());
    }

    private PLMDamageHandler Crate()
    {
        var crate = new SceneObject("Crate").At(0, 0, 4);
        crate.Add(new BoxCollider { Size = new(1, 1, 0.2f) });
        return crate.Add(new PLMDamageHandler());
    }

    private (PLMAssaultRifle Gun, PLMAmmo Ammo) Rifle()
    {
        var gun = new SceneObject("Rifle");
        gun.Add(new Body { IsKinematic = true });
        gun.Add(new PLMGrabbable());
        var ammo = gun.Child("Magazine").Add(new PLMAmmo { StartingCount = 12 });
        var rifle = gun.Add(new PLMAssaultRifle { BulletOrigin = gun.Transform, HitLayerMask = LayerMask.All, Ammo = ammo });
        Step();
        return (rifle, ammo);
    }
}
