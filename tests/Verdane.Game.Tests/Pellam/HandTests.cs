/*
 * Plays through what a person does with two hands: feeling, grabbing, lifting, throwing, sharing,
 * teleporting and letting go. Most tests place a thing on the table, move a controller with the
 * helpers of HandBench, and then compare the real positions of hand and thing, so joints,
 * collisions and grab logic are tested together. Teleport tests get a handler from AddJourney and
 * call its BeforeTeleport, TeleportUpdate and AfterTeleport themselves, moving the rig after the
 * first of these. Tolerances are in metres and degrees.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public class HandTests : HandBench
{
    /// <summary>
    /// Half the height of a can is 0.055, so this leaves a gap of 1 mm above the table top.
    /// </summary>
    private static readonly Vector3 OnTable = new(0.2f, TableHeight + 0.056f, 0.4f);
    private static readonly Vector3 Raised = new(0.1f, 1.4f, 0.4f);

    [Fact]
    public void AHandFeelsTakesLiftsAndPutsDown()
    {
        var can = Place("Can", OnTable);
        Wait(0.5f);
        Reach(Right, can.Transform.Position);
        // The hand is still open here: hovering and its light vibration come before a grab.
        Assert.Equal(can, Right.HoverTarget);
        Assert.Equal(0.1f, LastVibration, 0.001f);
        // Without a grab point a can is held just where the hand found it, so this offset must
        // survive the lift to within 3 mm.
        var grip = Right.Transform.ToLocalPoint(can.Transform.Position);

        Squeeze(Right);
        Assert.Equal(can, Right.GrabbedTarget);
        Reach(Right, Raised);
        Wait(0.5f);
        var still = can.Transform.Position;
        Wait(0.5f);
        // Half a millimetre in half a second: a held thing must hang still and not tremble on its
        // joint.
        AssertNear(still, can.Transform.Position, 0.0005f);
        AssertNear(grip, Right.Transform.ToLocalPoint(can.Transform.Position), 0.003f);

        Reach(Right, OnTable);
        Squeeze(Right, squeezes: false);
        Assert.Null(Right.GrabbedTarget);
        Reach(Right, new Vector3(0.2f, 1.4f, 0.2f));
        // A can that stands has its centre 0.055 above the table and one that lies has it at
        // 0.035, so both pass, but one still in the hand does not.
        Assert.InRange(can.Transform.Position.Y, TableHeight + 0.03f, TableHeight + 0.06f);
    }

    [Fact]
    public void AHandFeelsAtOnceWhatItTouchesInSlowFrames()
    {
        var (can, tin) = (Place("Can", OnTable), Place("Tin", OnTable with { X = -OnTable.X }));
        Wait(0.5f);
        Device(Right).Track(can.Transform.Position, Quaternion.Identity);
        Device(Left).Track(tin.Transform.Position, Quaternion.Identity);
        // Frames of 0.2 s span 18 physics steps each. The controllers jump to their places without
        // Reach, so three such frames are the whole time the hands have to arrive and notice.
        Step(3, fps: 5);
        Assert.Equal((can, tin), (Right.HoverTarget, Left.HoverTarget));
    }

    [Theory]
    [InlineData(PLMGrabTracking.ConfigurableJoint)]
    [InlineData(PLMGrabTracking.FixedJoint)]
    public void AThingComesIntoThePoseOfItsGrabPoint(PLMGrabTracking tracking)
    {
        // The grip is 4 cm off the centre and turned, while Take goes for the centre, so the torch
        // has to be pulled into place after the grab.
        var torch = Place("Torch", OnTable, new PLMGrabbable { TrackingType = tracking }, grabPoint: new Pose(new Vector3(0, 0, -0.04f), 60));
        Take(Right, torch);
        Reach(Right, Raised);
        Wait(1);
        var point = torch.GrabPointsMeta[0];
        AssertNear(Right.CachedWorldPosition, point.GetPoseWorldPosition(PLMHandSide.Right), 0.003f);
        Assert.Equal(0, Quaternion.Angle(Right.CachedWorldRotation, point.GetPoseWorldRotation(PLMHandSide.Right)), 1f);
        // Says that the pull has ended, not just that the torch happens to be near.
        Assert.False(Right.PullingGrabbable);
        // While it holds, the visible model sits at the grab point; after the release it must
        // return to the hand.
        AssertNear(point.GetPoseWorldPosition(PLMHandSide.Right), Right.HandModel!.Position);

        Squeeze(Right, squeezes: false);
        Wait(0.1f);
        AssertNear(Right.CachedWorldPosition, Right.HandModel!.Position);
    }

    [Fact]
    public void WhatIsLetGoFallsPastTheFingersThatHeldIt()
    {
        var torch = Place("Torch", OnTable, grabPoint: new Pose(new Vector3(0, 0.02f, 0)));
        Take(Right, torch);
        Reach(Right, Raised);
        Wait(0.5f);
        var start = torch.Transform.Position;
        Squeeze(Right, squeezes: false);
        Wait(0.2f);
        AssertNear(start.Flat, torch.Transform.Position.Flat, 0.01f);
        // Squeeze takes 0.1 s and the wait 0.2 s. A free fall of 0.3 s covers about 0.44 m, so
        // fingers that caught or slowed the torch would show here.
        Assert.InRange(torch.Transform.Position.Y, start.Y - 0.5f, start.Y - 0.3f);

        // Dropped again from 30 cm above, the torch must now land on the open hand at 1.4 m:
        // passing through the hand after a release is for a short time only.
        torch.Transform.Position = Right.Transform.Position + new Vector3(0, 0.3f, 0);
        torch.Rigidbody!.Velocity = Vector3.Zero;
        Wait(1);
        Assert.True(torch.Transform.Position.Y > 1.3f, "It fell through the hand.");
    }

    [Fact]
    public void AHandPressedAgainstAShelfTakesWhatStandsOnTheEdge()
    {
        var can = Place("Can", new(0.2f, TableHeight + 0.056f, 0.25f));
        Wait(0.5f);
        // First goes in front of the table, below its top, so that the next move presses the hand
        // against the edge.
        Reach(Right, new Vector3(0.2f, TableHeight - 0.02f, 0));
        // The hand is 10 cm deep and stops with its centre near z = 0.15, short of the controller.
        // The can is still within the 10 cm of its reach.
        Reach(Right, new Vector3(0.2f, TableHeight - 0.02f, 0.2f));
        Squeeze(Right);
        Assert.Equal(can, Right.GrabbedTarget);
    }

    [Theory]
    [InlineData(PLMHoldType.OneHand, 1)]
    [InlineData(PLMHoldType.AllowSwap, 1)]
    [InlineData(PLMHoldType.TwoHanded, 2)]
    public void ASecondHandIsRefusedTakesOverOrHelps(PLMHoldType holdType, int holders)
    {
        var events = new List<string>();
        var can = Place("Can", OnTable, new PLMGrabbable { HoldType = holdType });
        can.HandGrabbed.Add((hand, _) => events.Add($"{hand.HandSide} takes"));
        can.HandReleased.Add((hand, _) => events.Add($"{hand.HandSide} lets go"));
        can.HandFullReleased.Add((_, _) => events.Add("free"));
        Take(Right, can);
        Reach(Right, Raised);

        // Comes in 6 cm beside the can, close enough to reach it.
        Reach(Left, can.Transform.Position - new Vector3(0.06f, 0, 0));
        Squeeze(Left);
        Wait(0.5f);
        Assert.Equal(holders, can.HandGrabbers.Count);
        Assert.Equal(holdType != PLMHoldType.OneHand, can.IsLeftHandGrabbed);
        Assert.Equal(holdType != PLMHoldType.AllowSwap, can.IsRightHandGrabbed);

        // Left still squeezes when Right lets go. With OneHand the can must not jump into that
        // closed hand, so no "Left takes" is expected.
        Squeeze(Right, squeezes: false);
        Squeeze(Left, squeezes: false);
        // The order matters: in a swap the first hand lets go before the second takes, with no
        // "free" between them, as the can passes straight on.
        Assert.Equal(
            holdType switch
            {
                PLMHoldType.OneHand => ["Right takes", "Right lets go", "free"],
                PLMHoldType.AllowSwap => ["Right takes", "Right lets go", "Left takes", "Left lets go", "free"],
                _ => ["Right takes", "Left takes", "Right lets go", "Left lets go", "free"],
            },
            events);
        Assert.False(can.IsBeingHeld);
    }

    [Fact]
    public void TwoHandsPointALongThing()
    {
        // Neither hand turns when Left rises later, so the tilt has to come from where the hands
        // are. A turn spring of 30 instead of 2000 gives way to that.
        var rifle = Place("Rifle", OnTable, new PLMGrabbable
        {
            HoldType = PLMHoldType.TwoHanded,
            TwoHandJointSettings = Drives(10000, 300, turnSpring: 30, turnDamper: 2),
        });
        rifle.Rigidbody!.Mass = 3.5f;
        rifle.Require<BoxCollider>().Size = new Vector3(0.05f, 0.11f, 0.9f);
        Wait(0.5f);
        Reach(Right, OnTable + new Vector3(0.04f, 0, -0.2f));
        Squeeze(Right);
        Reach(Left, OnTable + new Vector3(-0.04f, 0, 0.15f));
        Squeeze(Left);
        Reach(Right, new Vector3(0.04f, 1.4f, 0.2f));
        Reach(Left, new Vector3(-0.04f, 1.4f, 0.55f));
        Wait(0.5f);
        var level = rifle.Transform.Forward;
        Reach(Left, new Vector3(-0.04f, 1.5f, 0.54f));
        // Left is now 0.1 higher and 0.34 ahead of Right, and atan(0.1 / 0.34) is about 16
        // degrees.
        Assert.Equal(16, Vector3.Angle(level, rifle.Transform.Forward), 4f);

        // The front end of the rifle, half of its 0.9 m from the centre, where trembling would
        // show most.
        var muzzle = rifle.Transform.ToWorldPoint(new Vector3(0, 0, 0.45f));
        Wait(0.5f);
        AssertNear(muzzle, rifle.Transform.ToWorldPoint(new Vector3(0, 0, 0.45f)), 0.0005f);
    }

    [Theory]
    [InlineData(40)]
    [InlineData(90)]
    [InlineData(144)]
    public void AThrownThingFliesAsTheHandMoved(float fps)
    {
        var can = Place("Can", OnTable);
        Take(Right, can);
        Reach(Right, new Vector3(0.2f, 1.3f, 0.1f));

        var velocity = new Vector3(0, 3.5f, 3.5f);
        var position = XrSession.RightHand.Position;
        // Speeds up for 0.3 s, holds that speed, and opens the grip at 0.37 s. The hand goes on
        // moving until the grabber has let go, so the release happens at full speed. If it never
        // let go, the loop would not end.
        for (var elapsed = 0f; Right.IsGrabbing; elapsed += 1 / fps)
        {
            position += velocity * (MathF.Min(elapsed / 0.3f, 1) / fps);
            XrSession.RightHand.Track(position, Quaternion.Identity);
            XrSession.RightHand.Grip.Write(elapsed < 0.37f ? 1f : 0f);
            Step(1, fps);
        }

        AssertNear(velocity, can.Rigidbody!.Velocity, 0.1f);
    }

    [Theory]
    [InlineData(false, 0, AfterTeleportOptions.DisableCollision)]
    [InlineData(false, 180, AfterTeleportOptions.DisableCollision)]
    [InlineData(true, 180, AfterTeleportOptions.DisableCollision)]
    [InlineData(true, 180, AfterTeleportOptions.BoundingBoxSweep)]
    public void WhatHandsHoldComesAlongOnATeleportAndTurnsWithThePlayer(bool inBothHands, float turn, AfterTeleportOptions landing)
    {
        var thing = Place("Thing", new(0, 0.9f, 0.45f), new PLMGrabbable { HoldType = PLMHoldType.TwoHanded });
        Take(Right, thing);
        Reach(Right, new(0.03f, 1.2f, 0.4f));
        if (inBothHands)
        {
            Take(Left, thing);
            Reach(Left, new(-0.03f, 1.2f, 0.4f));
        }

        var journey = AddJourney(landing);
        // The pose of the thing as seen from the rig, which has to be the same after the journeys.
        var held = Rig.Transform.Pose.Inverted * thing.Transform.Pose;

        // The second sets out before the first has quite ended, as when the place where a player arrives is taken.
        for (var teleport = 0; teleport < 2; teleport++)
        {
            journey.BeforeTeleport(Rig.Transform.Position);
            // The turn is set and not added: with 180 the rig faces backward after the first
            // teleport and forward again, at 360, after the second. No frame runs between the two.
            Rig.Transform.Pose = new Pose(Rig.Transform.Position + Vector3.Back * 2, turn * (teleport + 1));
            journey.TeleportUpdate(Rig.Transform.Position);
            journey.AfterTeleport();
        }

        // Looks at every frame for half a second, because a thing that is flung away and pulled
        // back would pass a check at the end.
        for (var step = 0; step < 45; step++)
        {
            Step(1, 90);
            Assert.Equal((inBothHands ? thing : null, thing), (Left.GrabbedTarget, Right.GrabbedTarget));
            AssertNear(held.Position, Rig.Transform.ToLocalPoint(thing.Transform.Position), 0.03f);
        }

        Assert.False(thing.Rigidbody!.IsKinematic);
        Assert.InRange(Quaternion.Angle(Rig.Transform.Rotation * held.Rotation, thing.Transform.Rotation), 0, 3f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADrawerOrADialStaysBehindOnATeleport(bool isOnRails)
    {
        var tracking = isOnRails ? PLMGrabTracking.ConfigurableJoint : PLMGrabTracking.None;
        var handle = Place("Handle", OnTable, new PLMGrabbable { TrackingType = tracking });
        // Slides locks the directions first and SlideZ then frees one, so the handle can move
        // along z alone, like a drawer.
        if (isOnRails)
            handle.Object.Add(new SixAxisJoint { Slides = JointFreedom.Locked, SlideZ = JointFreedom.Free, Turns = JointFreedom.Locked });
        else
            (handle.Rigidbody!.IsKinematic, handle.RemainsKinematic) = (true, true);
        Take(Right, handle);
        var place = handle.Transform.Position;
        var journey = AddJourney();
        journey.BeforeTeleport(Rig.Transform.Position);
        Rig.Transform.Position += Vector3.Back * 4;
        journey.TeleportUpdate(Rig.Transform.Position);
        journey.AfterTeleport();
        Wait(0.3f);
        // The rig went 4 m away with the hand, so holding on would have dragged the handle along
        // or torn it off its place.
        Assert.False(Right.IsGrabbing);
        AssertNear(place, handle.Transform.Position, 0.05f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatAHandLetsGoOfOnATeleportHangsInItsHolsterOrFalls(bool hasHolster)
    {
        var can = Place("Can", OnTable);
        Take(Right, can);
        Reach(Right, Raised);
        var place = can.Transform.Position;
        var journey = AddJourney();
        journey.BeforeTeleport(Rig.Transform.Position);
        // Lets go in the middle of the journey, after the handler has noted what the hand holds.
        // Making the can kinematic plays the part of a holster.
        Right.ForceRelease();
        can.Rigidbody!.IsKinematic = hasHolster;
        Rig.Transform.Position += Vector3.Back * 4;
        journey.TeleportUpdate(Rig.Transform.Position);
        journey.AfterTeleport();
        Wait(1);
        // A falling can lands below Raised, at x = 0.1, while OnTable has x = 0.2; the tolerance
        // of 0.2 allows for those 10 cm.
        AssertNear(hasHolster ? place : OnTable, can.Transform.Position, 0.2f);
    }

    /// <summary>
    /// Moves the rig at 3.5 m/s and turns it by 4 degrees a frame, a full circle in a second, while
    /// the controllers stay put within it. The hand may not fall more than 3 cm behind in any
    /// frame.
    /// </summary>
    [Fact]
    public void HandsKeepUpWithAPlayerWhoSprintsAndTurns()
    {
        Take(Right, Place("Can", OnTable));
        Reach(Right, Raised);
        for (var frame = 0; frame < 90; frame++)
        {
            Rig.Transform.Position -= new Vector3(0, 0, 3.5f / 90);
            Rig.Transform.Rotation = Quaternion.FromYaw(frame * 4);
            Step(1, 90);
            AssertNear(Right.TrackedController.Position, Right.Transform.Position, 0.03f);
        }
    }

    [Fact]
    public void AThingDestroyedInTheHandLeavesTheHandFree()
    {
        var (can, other) = (Place("Can", OnTable), Place("Other can", OnTable - new Vector3(0.3f, 0, 0)));
        Take(Right, can);
        Reach(Right, Raised);
        can.Object.Destroy();
        Wait(0.1f);
        Assert.False(Right.IsGrabbing);

        // The grip is still closed around nothing. It has to open first, so that Take makes a
        // fresh squeeze.
        Squeeze(Right, squeezes: false);
        Take(Right, other);
    }

    [Fact]
    public void AHandStopsAtAWallAndComesBackOnceItIsLeftBehind()
    {
        new SceneObject("Wall").At(0, 1, 1.05f).Add(new BoxCollider { Size = new Vector3(3, 2, 0.3f) });
        Reach(Right, new Vector3(0.2f, 1.4f, 1.4f));
        // The wall begins at z = 0.9 and the hand reaches 0.05 ahead of its centre, so it should
        // stop near 0.85.
        Assert.InRange(Right.Transform.Position.Z, 0.8f, 0.9f);

        // The gap to the controller grows from about 0.55 to 0.95, and somewhere between these the
        // hand must give up on the wall and go to the controller.
        Reach(Right, new Vector3(0.2f, 1.4f, 1.8f));
        Wait(0.5f);
        AssertNear(XrSession.RightHand.Position, Right.Transform.Position, 0.01f);
    }

    [Theory]
    [InlineData(PLMGrabTracking.ConfigurableJoint)]
    [InlineData(PLMGrabTracking.None)]
    public void AHandLetsGoOfWhatItLeavesBehind(PLMGrabTracking tracking)
    {
        var knob = Place("Knob", OnTable, new PLMGrabbable { TrackingType = tracking, Stationary = true });
        knob.Rigidbody!.IsKinematic = true;
        Take(Right, knob);
        // At 0.8 m from the fixed knob the hand still holds on; at 1.3 m it must have let go.
        Reach(Right, OnTable + Vector3.Up * 0.8f);
        Assert.Equal(knob, Right.GrabbedTarget);
        Reach(Right, OnTable + Vector3.Up * 1.3f);
        Assert.False(Right.IsGrabbing);
    }

    /// <summary>
    /// Builds the teleport handler on the rig with its teleporter switched off, so that nothing but
    /// the test starts a journey. The short wait lets the new parts start before a test calls them.
    /// </summary>
    private PLMTeleportCollisonHandler AddJourney(AfterTeleportOptions landing = AfterTeleportOptions.DisableCollision)
    {
        var line = Rig.Child("Line").Add(new LineVisual { Material = new Material() });
        var journey = Rig.Add(new PLMTeleportCollisonHandler
        {
            Teleporter = Rig.Add(new PLMTeleporter { LeftHand = Left, RightHand = Right, LineRenderer = line, Enabled = false }),
            LeftHand = Left, RightHand = Right, LeftJointHand = Left.Require<PLMJointHand>(), RightJointHand = Right.Require<PLMJointHand>(),
            AfterTeleportOption = landing,
        });
        Wait(0.1f);
        return journey;
    }
}
