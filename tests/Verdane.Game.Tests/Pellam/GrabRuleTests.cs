/*
 * Exercises the rules for taking, keeping and losing things with two physics hands at a table.
 * Most tests place an object, let it settle, bring a hand to it and squeeze, then look at
 * IsGrabbing or GrabbedTarget. Take does the reaching and squeezing in one go where the grab
 * itself is not in question. Since a grab starts with a fresh squeeze, tests open the hand before
 * they try again.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

/// <summary>What a hand may take, by which control, and what becomes of it afterwards.</summary>
public class GrabRuleTests : HandBench
{
    private static readonly Vector3 OnTable = new(0.2f, TableHeight + 0.056f, 0.4f);

    /// <summary>
    /// Grip is tried first, then trigger. On this bench GripOrTrigger answers to the grip only,
    /// just like GripOnly, while TriggerOnly answers to the trigger only.
    /// </summary>
    [Theory]
    [InlineData(PLMGrabControls.GripOrTrigger, true, false)]
    [InlineData(PLMGrabControls.GripOnly, true, false)]
    [InlineData(PLMGrabControls.TriggerOnly, false, true)]
    public void EachThingHasItsControl(PLMGrabControls control, bool byGrip, bool byTrigger)
    {
        var can = Place("Can", OnTable, new PLMGrabbable { GrabControl = control });
        Wait(0.5f);
        Reach(Right, can.Transform.Position);
        Assert.Equal(byGrip, Takes(Device(Right).Grip));
        Assert.Equal(byTrigger, Takes(Device(Right).Trigger));

        // Notes whether the squeeze took the can, then opens the hand and insists it is empty, so
        // the second control starts from the same state as the first.
        bool Takes(InputControl squeezed)
        {
            squeezed.Write(1f);
            Wait(0.1f);
            var isTaken = Right.IsGrabbing;
            squeezed.Write(0f);
            Wait(0.1f);
            Assert.False(Right.IsGrabbing);
            return isTaken;
        }
    }

    [Fact]
    public void AToggledGrabLastsUntilTheNextSqueeze()
    {
        var can = Place("Can", OnTable, new PLMGrabbable { OverrideGrabTrigger = true, GrabTrigger = PLMGrabTrigger.Toggle });
        Take(Right, can);
        // Opening the hand does not end a toggled grab; only the second squeeze below does.
        Squeeze(Right, squeezes: false);
        Assert.True(Right.IsGrabbing);
        Squeeze(Right);
        Assert.False(Right.IsGrabbing);
    }

    [Fact]
    public void TheTriggerThatTookAThingDoesNotUseIt()
    {
        var uses = 0;
        var torch = Place("Torch", OnTable, new PLMGrabbable
        {
            GrabControl = PLMGrabControls.TriggerOnly, GrabTrigger = PLMGrabTrigger.ManualRelease, OverrideGrabTrigger = true,
        });
        torch.Activated.Add((_, _) => uses++);
        Wait(0.5f);
        Reach(Right, torch.Transform.Position);
        // The first press takes the torch and must count no use; the second, with the torch in
        // hand, counts one. ManualRelease keeps it held between the two.
        for (var press = 0; press < 2; press++)
        {
            Device(Right).Trigger.Write(1f);
            Wait(0.1f);
            Assert.Equal(press, uses);
            Device(Right).Trigger.Write(0f);
            Wait(0.1f);
        }
    }

    [Fact]
    public void NothingIsTakenThroughABoard()
    {
        var can = Place("Can", OnTable);
        // The board fills the heights 0.14 to 0.18 above the table, between the can at 0.056 and
        // the hand at 0.206.
        new SceneObject("Board").At(0.2f, TableHeight + 0.16f, 0.4f).Add(new BoxCollider { Size = new Vector3(0.4f, 0.04f, 0.4f) });
        Reach(Right, OnTable + new Vector3(0, 0.15f, 0));
        // The can is still a candidate in the bag, so the refusal below is due to the board and
        // not to distance.
        Assert.Contains(can, Right.GrabBags[0].ValidGrabbables);
        Squeeze(Right);
        Assert.False(Right.IsGrabbing);
    }

    [Fact]
    public void AHandSeesAThingHoweverCloseItIs()
    {
        var can = Place("Can", OnTable);
        Wait(0.5f);
        var side = can.Colliders[0].ClosestPoint(can.Transform.Position + Vector3.Right);
        // A gap of -0.01 starts the check inside the can and 0 right on its surface, where a plain
        // ray can miss the collider.
        foreach (var gap in (ReadOnlySpan<float>)[-0.01f, 0, 0.003f, 0.01f, 0.1f])
            Assert.True(Right.CheckForLineOfSight(side + Vector3.Right * gap, can, LayerMask.All), $"{gap}");
    }

    [Fact]
    public void AnotherPlayersHandKeepsWhatItHolds()
    {
        var can = Place("Can", OnTable);
        Wait(0.5f);
        (Left.IsMine, Left.PerformUpdate) = (false, false);
        // With IsMine and PerformUpdate off, this hand stands for a remote player and does not act
        // on input, so the grab is forced by a direct call.
        Assert.True(Left.TryGrab(can, force: true));
        Wait(1);
        Reach(Right, can.Transform.Position + new Vector3(0.06f, 0, 0));
        Squeeze(Right);
        Assert.False(Right.IsGrabbing);

        // A player who leaves takes nothing along.
        Left.Object.Destroy();
        Wait(0.2f);
        // The right hand is still closed from the refused attempt and has to open before it can
        // grab again.
        Squeeze(Right, squeezes: false);
        Take(Right, can);
    }

    [Fact]
    public void AHandLetsGoWhileItsPlayerIsSwitchedOff()
    {
        var can = Place("Can", OnTable);
        Wait(0.5f);
        Take(Right, can);
        // The release runs from the disable event, in the middle of switching the rig off, and
        // must still free the can.
        Rig.Add(new ComponentLifecycleEvents()).OnDisableEvent += _ => Right.ForceRelease();
        Rig.SetActive(false);
        Assert.False(can.IsBeingHeld);
    }

    [Fact]
    public void APartFallsWhenItsWholeIsLetGoAndTheHandMovesOver()
    {
        var crate = Place("Crate", OnTable);
        // The handle can be held only while the crate is. DropIfReleased lets it fall with the
        // crate, and GrabRequiredIfReleased passes its hand on to the crate.
        var handle = Place(
            "Handle", OnTable - new Vector3(0.3f, 0, 0), part: new PLMRequireOtherGrabbable
            {
                Grabbable = crate, DropIfReleased = true, GrabRequiredIfReleased = true,
            });
        Wait(0.5f);

        Reach(Left, handle.Transform.Position);
        Squeeze(Left);
        Assert.False(Left.IsGrabbing);
        Squeeze(Left, squeezes: false);
        Take(Right, crate);
        Squeeze(Left);
        Assert.Equal(handle, Left.GrabbedTarget);

        // This one release has two effects: the handle drops, and the left hand ends up with the
        // crate.
        Squeeze(Right, squeezes: false);
        Assert.False(handle.IsBeingHeld);
        Assert.Equal(crate, Left.GrabbedTarget);
    }

    [Fact]
    public void AThingThatHungStillHangsAgainAsItWas()
    {
        var sign = Place("Sign", new Vector3(0.2f, 1.3f, 0.4f), new PLMGrabbable { RemainsKinematic = false });
        // Read before the body is made kinematic, as the value to find again after the release.
        var inertia = sign.Rigidbody!.Inertia;
        sign.Rigidbody.IsKinematic = true;
        Take(Right, sign);
        Assert.False(sign.Rigidbody.IsKinematic);
        // Changed while held, to show that letting go restores the inertia from before the grab.
        sign.Rigidbody.Inertia = Vector3.One;
        Reach(Right, new Vector3(0, 1.5f, 0.3f));
        Squeeze(Right, squeezes: false);
        var left = sign.Transform.Position;
        Wait(0.5f);
        // The sign has not fallen in half a second, so its body is kinematic again.
        AssertNear(left, sign.Transform.Position);
        AssertNear(inertia, sign.Rigidbody.Inertia);
    }
}
