/*
 * Drives doors, wheels, buttons and drawers with plain forces and torques, without hands. Each
 * test builds its object from a body and the component under test, lets the engine step, and reads
 * back angles, positions and events. Forces are applied again before each step, through Push for
 * turning and through local functions for pushing.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.Tests.Pellam;

public sealed class InteractableTests : EngineTest
{
    [Fact]
    public void ADoorWaitsForItsHandleAndPullsItselfShut()
    {
        var frame = new SceneObject("Door").Add(new Body());
        var handle = frame.Object.Child("Handle").At(0.8f, 0, 0.05f);
        handle.Add(new BoxCollider { Size = new(0.12f, 0.02f, 0.02f) });
        handle.Add(new Body());
        handle.Add(new PLMGrabbable());
        // Moved by half its width, so that the panel runs from x = 0 to 0.9 and the door turns
        // about its edge.
        frame.Object.Add(new BoxCollider { Size = new(0.9f, 2, 0.04f), Center = Vector3.Right * 0.45f });
        frame.Object.Add(new PLMRotationTracker { Axis = PLMAxis.Y });
        var tracker = handle.Add(new PLMRotationTracker { Axis = PLMAxis.Z });
        var knob = handle.Add(new PLMPhysicsDial
        {
            Axis = PLMAxis.Z, ConnectedBody = frame, LimitRotation = true, MaxAngle = 60, Spring = 1, Damper = 0.1f,
        });
        var door = frame.Object.Add(new PLMPhysicsDoor
        {
            Axis = PLMAxis.Y, MaxAngle = 100, CloseAngle = 6, CloseDetectionTime = 0.2f, CloseOverTime = 0.2f, Damper = 2,
            HandleRequiresRotation = true, HandleRotationTracker = tracker, DoorKnob = knob,
        });
        Step();

        // The handle is at rest, so even a strong push may not move the door by more than a
        // degree.
        Push(door.Rigidbody, 20, 0.5f);
        Assert.InRange(door.Tracker.Angle, -1, 1);

        // Turns the handle close to its limit of 60 degrees, which must free the latch.
        Push(knob.Rigidbody, 3, 0.4f, Vector3.Forward);
        Assert.InRange(tracker.Angle, 45, 61);
        Assert.False(door.DoorLatched);
        for (var step = 0; step < 30; step++)
        {
            // The spring would turn the handle back, so it is twisted along with the door until
            // the door is on its way.
            knob.Rigidbody.Twist(Vector3.Forward * 3);
            Push(door.Rigidbody, 20, 0.02f);
        }

        // With no torque left the handle springs back to 0, but the door stays open, as it is
        // beyond its closing angle of 6.
        Run(1);
        Assert.InRange(door.Tracker.Angle, 10, 101);
        Assert.False(door.DoorClosed);
        Assert.InRange(tracker.Angle, -2, 2);

        // Pushes it to just inside the closing angle. The last 4 degrees are left to the door,
        // which needs 0.2 s to notice and 0.2 s to close, well within the second that follows.
        while (door.Tracker.Angle > 4)
            Push(door.Rigidbody, -10, 0.02f);
        Run(1);
        Assert.True(door.DoorClosed && door.DoorLatched);
        Assert.Equal(0, door.Transform.LocalEuler.Y, 0.1f);

        // Once locked, the handle itself must refuse to turn under the torque that moved it
        // before.
        door.Lock();
        Push(knob.Rigidbody, 3, 0.4f, Vector3.Forward);
        Assert.InRange(tracker.Angle, -3, 3);
    }

    /// <summary>Turns a body for a while.</summary>
    private void Push(Body body, float torque, float seconds, Vector3? axis = null)
    {
        // Step is the loop's increment, so the torque is given before each step and the clock
        // moves on with it.
        for (var until = Time.Now + seconds; Time.Now < until; Step())
            body.Twist((axis ?? Vector3.Up) * torque);
    }

    [Fact]
    public void TheLimitsOfAWheelFollowItOverSeveralTurns()
    {
        // Kinematic, so the test sets the angle itself and the joint's limits can be read without
        // stopping the wheel.
        var wheel = new SceneObject("Wheel").Add(new Body { IsKinematic = true });
        var tracker = wheel.Object.Add(new PLMRotationTracker { Axis = PLMAxis.Y, Steps = 4 });
        wheel.Object.Add(new PLMRotationLimiter { MinAngle = 400, MaxAngle = 400 });
        var steps = new List<int>();
        tracker.StepChanged.Add(steps.Add);
        Step();

        // Where the wheel itself would stop, going on from here.
        var room = new List<(int Turned, float Down, float Up)>();
        for (var turned = 0; turned <= 400; turned += 10)
        {
            wheel.Transform.Rotation = Quaternion.FromYaw(turned);
            Step(3);
            // Notes a new entry only when the upper limit has changed. The joint's limits have the
            // opposite sign to the turning of the wheel, so they are negated and swapped.
            if (wheel.Get<SixAxisJoint>() is { } joint && (room.Count == 0 || joint.LowTwistLimit.Value != -room[^1].Up))
                room.Add((turned, -joint.HighTwistLimit.Value, -joint.LowTwistLimit.Value));
        }

        // Four steps make a turn, so within 400 degrees the count runs through 3 and back to 0.
        Assert.Equal([1, 2, 3, 0], steps);
        // The joint is first seen at 230 degrees with 170 left, and renewed at 330 with 70 left:
        // both add up to the maximum of 400. Downward there is more room than the joint is given,
        // so 177 stands in both.
        Assert.Equal([(230, -177, 170), (330, -177, 70)], room.Select(place => (place.Turned, Scalar.Round(place.Down), Scalar.Round(place.Up))));
    }

    [Fact]
    public void AButtonReportsOnePressForEachWayInAndOut()
    {
        var button = new SceneObject("Button").At(0, 1, 0).Add(new Body { Mass = 0.1f });
        button.Object.Add(new SphereCollider { Radius = 0.02f });
        var pressed = button.Object.Add(new PLMPhysicsButton
        {
            Axis = PLMAxis.Y, DownThreshold = 0.01f, ResetThreshold = 0.005f, Spring = 1000, Damper = 10,
            StartPosition = Vector3.Up, EndPosition = new(0, 0.985f, 0),
        });
        var (downs, ups) = (0, 0);
        pressed.ButtonDown.Add(_ => downs++);
        pressed.ButtonUp.Add(_ => ups++);

        // A spring of 1000 yields about 13 mm to 13 N, which is past the 10 mm that count as down.
        Force(13);
        Assert.Equal((1, 0), (downs, ups));
        Assert.Equal(0.985f, button.Position.Y, 0.002f);
        // At 8 N the button rests between 5 and 10 mm, above one threshold and below the other, so
        // neither event may come.
        Force(8);
        Assert.Equal((1, 0), (downs, ups));
        Force(0);
        Assert.Equal((1, 1), (downs, ups));
        AssertNear(Vector3.Up, button.Position, 0.001f);
        // A press from code must give a down and an up as well, though nothing pushes the button.
        pressed.InvokeButtonDown = true;
        Force(0);
        Assert.Equal((2, 2), (downs, ups));

        void Force(float newtons)
        {
            for (var step = 0; step < 30; step++, Step())
                button.Push(Vector3.Down * newtons);
        }
    }

    [Fact]
    public void ADrawerSlidesAsFarAsItIsLong()
    {
        var drawer = new SceneObject("Drawer").Add(new Body());
        drawer.Object.Add(new BoxCollider { Size = new(0.4f, 0.1f, 0.4f) });
        var slide = drawer.Object.Add(new PLMPhysicsDrawer
        {
            Axis = PLMAxis.Z, EndPosition = Vector3.Forward * 0.3f, OpenPosition = Vector3.Forward * 0.05f,
        });
        // Holds before the first step has run, so the state is right from the moment the part is
        // added.
        Assert.True(slide.Closed && !slide.Opened);
        Pull(40);
        Assert.True(slide.Opened && !slide.Closed);
        AssertNear(Vector3.Forward * 0.3f, drawer.Position, 0.005f);
        Pull(-40);
        Assert.True(slide.Closed && !slide.Opened);
        AssertNear(Vector3.Zero, drawer.Position, 0.005f);

        void Pull(float newtons)
        {
            // Pushes along three axes at once; the checks that follow show that the drawer moves
            // along z alone and stops at its ends.
            for (var step = 0; step < 60; step++, Step())
                drawer.Push(new Vector3(newtons, newtons, newtons));
        }
    }
}
