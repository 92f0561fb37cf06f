/*
 * Works a pistol, a door, a dial and a knife with physics hands, the way a player would. Each test
 * builds its object through Make, moves a tracked device with Reach, closes the hand with Squeeze,
 * and then reads the object's state. The steps of a test build on each other, since a grip won
 * early is used for the rest of it. Targets are mostly computed from the object's current
 * Transform, because it may have settled or moved by then.
 */
using Verdane.Content.FrontEnds.Vr;
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

/// <summary>The things of the practice yard, in physics hands.</summary>
public sealed class ByHandTests : HandBench
{
    private static readonly Vector3 OnTable = new(0.15f, TableHeight + 0.1f, 0.4f);
    private static readonly Vector3 Ready = new(0.15f, 1.3f, 0.45f);

    [Fact]
    public void APistolIsTakenLoadedFiredAndCleared()
    {
        var shots = 0;
        var gun = Make(OnTable, owner => YardGuns.Pistol(owner));
        gun.Fired.Add(() => shots++);
        Wait(1);
        Assert.True(gun.Ammo is { CurrentCount: 12 });

        Reach(Right, gun.Transform.Position);
        Squeeze(Right);
        Assert.Equal(gun.Grabbable, Right.GrabbedTarget);
        Reach(Right, Ready);
        // The magazine holds 12 rounds but none is chambered yet, so this pull must fire nothing.
        PullTrigger();
        Assert.Equal(0, shots);

        // The other hand draws the slide back and lets it fly.
        var slide = gun.CockingHandle!;
        Reach(Left, slide.Transform.ToWorldPoint(new Vector3(-0.04f, 0.1f, 0.02f)));
        Squeeze(Left);
        Assert.Equal(slide.Grabbable, Left.GrabbedTarget);
        // Draws the slide back along the gun's own axis. It has to reach the eject point before
        // the hand opens, since the round is chambered on the way home.
        Reach(Left, Device(Left).Position - gun.Transform.Forward * 0.12f);
        Assert.True(slide.IsEjectReached);
        Squeeze(Left, squeezes: false);
        Wait(0.2f);
        Assert.True(gun.IsBulletChambered);

        // Taken before the two shots, so that the later check shows the recoil has settled to
        // within 4 degrees.
        var aim = gun.Transform.Forward;
        PullTrigger();
        PullTrigger();
        Assert.Equal(2, shots);
        Wait(0.5f);
        Assert.InRange(Vector3.Angle(aim, gun.Transform.Forward), 0, 4);

        // The primary button drops the magazine while the same hand keeps the gun.
        Device(Right).Primary.Write(true);
        Wait(0.3f);
        Assert.Null(gun.Ammo);
        Assert.Equal(gun.Grabbable, Right.GrabbedTarget);

        var spare = Make(new Vector3(-0.25f, TableHeight + 0.15f, 0.4f), owner => YardGuns.Magazine(owner, WeaponModels.Pistol, 7));
        Wait(0.5f);
        Take(Left, spare);
        // Brings the magazine to 0.2 and then 0.05 below the socket, along the gun's own up axis.
        // The offset is worked out anew at each stop from where the magazine really is, and
        // opening the hand there seats it.
        foreach (var below in (ReadOnlySpan<float>)[0.2f, 0.05f])
            Reach(Left, Device(Left).Position + gun.AmmoSocket!.Transform.Position - gun.Transform.Up * below - spare.Transform.Position);
        Squeeze(Left, squeezes: false);
        Wait(0.4f);
        Assert.True(gun.Ammo is { CurrentCount: 7 });
    }

    [Fact]
    public void ADoorOpensByItsHandle()
    {
        var door = Make(new Vector3(-0.6f, 0.1f, 0.8f), YardControls.Door);
        var handle = door.HandleGrabbable!;
        Stage.FindAll<BoxCollider>().First(collider => collider.Object.Name == "Table").Object.Destroy();
        Wait(0.5f);

        var grip = handle.Transform.ToWorldPoint(new Vector3(-0.08f, 0, 0.08f));
        Reach(Right, grip);
        Squeeze(Right);
        Assert.Equal(handle, Right.GrabbedTarget);
        // A straight pull with the handle unturned: the latch must hold the door to 6 degrees at
        // most.
        Reach(Right, grip + new Vector3(0, 0, -0.1f));

        // Its latch has some play, which a firm hand uses up.
        Assert.InRange(door.Tracker.UnsignedAngle, 0, 6);

        // The grip offset is turned by the same 50 degrees as the wrist, so the hand follows the
        // handle's arc instead of pulling away from it.
        Reach(
            Right, handle.Transform.Position + Quaternion.FromEuler(0, 0, 50) * new Vector3(-0.08f, 0, 0.08f), turn: Quaternion.FromEuler(0, 0, 50));
        Assert.False(door.DoorLatched);
        Reach(Right, Device(Right).Position + new Vector3(-0.15f, 0, 0.4f), 0.8f);
        Assert.InRange(door.Tracker.UnsignedAngle, 15, 80);
    }

    [Fact]
    public void ADialTurnsWithTheWrist()
    {
        var dial = Make(new Vector3(0.15f, 1, 0.4f), YardControls.Dial);
        var steps = new List<int>();
        dial.DialStepChanged.Add(steps.Add);
        Right.TrackedController.Object.Add(new PLMTrackedController { HandSide = PLMHandSide.Right });
        var above = dial.Transform.Position + Vector3.Up * 0.08f;
        Reach(Right, above, turn: Quaternion.FromEuler(90, 0, 0));
        Squeeze(Right);
        Assert.Equal(dial.Grabbable, Right.GrabbedTarget);
        // Turns 45 degrees at a time up to 180, which must report just two steps. The yaw is
        // multiplied from the left, so it turns about the world's up axis while the palm keeps its
        // pitch of 90.
        for (var turned = 45; turned <= 180; turned += 45)
            Reach(Right, above, turn: Quaternion.FromYaw(turned) * Quaternion.FromEuler(90, 0, 0));
        Assert.Equal([1, 2], steps);
        Assert.Equal(180, dial.RotationTarget.LocalEuler.Y, 0.5f);
    }

    [Fact]
    public void AKnifeIsDrivenIntoStrawAndPulledOut()
    {
        var post = Make(new Vector3(0.15f, 0, 0.95f), owner =>
        {
            YardTargets.StabPost(owner);
            return owner.Get<PLMStabbable>()!;
        });
        var knife = Make(OnTable, owner => YardTargets.Blade(owner.Turned(0, 90), WeaponModels.Knife, 0.4f));
        Wait(0.5f);
        Take(Right, knife.Require<PLMGrabbable>());
        Reach(Right, new Vector3(0.15f, 1.2f, 0.2f), turn: Quaternion.FromEuler(90, 0, 0));
        // A quick thrust towards the post at z 0.95. The slower pull below goes back past the
        // starting point, to z 0.1, to draw the blade out.
        Reach(Right, new Vector3(0.15f, 1.2f, 0.6f), 0.15f);
        Assert.True(post.IsStabbed);
        Assert.InRange(knife.Depth, 0.02f, 0.25f);
        Reach(Right, new Vector3(0.15f, 1.2f, 0.1f), 0.4f);
        Wait(1);
        Assert.False(post.IsStabbed);
    }

    /// <summary>
    /// Builds under an inactive parent, so the parts come alive together only after the builder has
    /// returned and every reference it sets is in place.
    /// </summary>
    private static T Make<T>(Vector3 position, Func<SceneObject, T> build) where T : Component
    {
        var bench = new SceneObject("Bench");
        bench.SetActive(false);
        var made = build(bench.Child("Thing").At(position));
        bench.SetActive(true);
        return made;
    }

    /// <summary>
    /// Press and release each last 0.15 s, so two calls in a row count as two separate pulls.
    /// </summary>
    private void PullTrigger()
    {
        Device(Right).Trigger.Write(1f);
        Wait(0.15f);
        Device(Right).Trigger.Write(0f);
        Wait(0.15f);
    }
}
