/*
 * Drives a dynamic hand after a kinematic controller through the springs of a SixAxisJoint, and
 * checks how closely it follows, carries a load, stops at a wall and drags a thing along. The
 * constructor sets up both bodies and the joint at the same point. The tests then call Track once
 * per physics step, which hands the joint the speed of the coming move, moves the controller and
 * runs the step at the given rate.
 */
namespace Verdane.Engine.Tests.Physics;

/// <summary>A hand-sized body driven after a tracked controller, which is the hardest thing asked of the joints.</summary>
public sealed class HandJointTests : PhysicsTest
{
    private readonly Body controller;
    private readonly Body hand;
    private readonly SixAxisJoint joint;

    public HandJointTests()
    {
        controller = new SceneObject("Controller").At(0, 1, 0).Add(new Body { IsKinematic = true });
        hand = Crate(Vector3.Up, size: 0.1f);
        hand.IsContinuous = true;
        hand.SolverIterations = 10;
        joint = controller.Object.Add(new SixAxisJoint
        {
            ConnectedBody = hand,
            ConnectedAnchor = Vector3.Zero,
            SlideDrives = new(10000, 5000, MaxForce: 1500),
            TurnDriveMode = TurnDriveMode.ShortestArc,
            ArcDrive = new(10000, 5000, MaxForce: 200),
        });
    }

    [Theory]
    [InlineData(72)]
    [InlineData(144)]
    public void ItFollowsAtTwoMetresASecond(int rate)
    {
        for (var step = 0; step < rate * 3; step++)
        {
            // 4 radians a second on a radius of 0.5 make 2 m/s. The circle's centre lies 0.5 to
            // the left, so that step 0 starts where the controller already is.
            var turn = Quaternion.FromYaw(step * 4f / rate * Scalar.ToDegrees);
            Track(new Pose(Vector3.Up + turn * Vector3.Right * 0.5f + Vector3.Left * 0.5f, turn), rate);
            AssertNear(controller.Position, hand.Position, 0.05f);
            Assert.True(Quaternion.Angle(controller.Rotation, hand.Rotation) < 5);
        }
    }

    [Theory]
    [InlineData(72, JointFreedom.Free)]
    [InlineData(72, JointFreedom.Locked)]
    [InlineData(144, JointFreedom.Free)]
    [InlineData(144, JointFreedom.Locked)]
    public void ItHoldsFiveKilogramsAtArmsLengthWithoutShaking(int rate, JointFreedom wrist)
    {
        // The anchor at -0.35 falls on the hand, so the weight pulls on a lever of 0.35, about 17
        // Nm. A SleepSpeed of 0 is there so that the stillness measured below comes from the
        // joints and not from sleep.
        var load = Block(new(0, 1, 0.35f), new(0.06f, 0.1f, 0.8f)).Object.Add(new Body { Mass = 5, SleepSpeed = 0 });
        var grip = new SpringDrive(10000, 5000);
        load.Object.Add(new SixAxisJoint
        {
            ConnectedBody = hand, Anchor = new(0, 0, -0.35f),
            Slides = JointFreedom.Locked, Turns = wrist, TwistDrive = grip, SwingDrive = grip,
        });
        // The controller arrives at x 1 after half a second, which leaves 2.5 seconds to settle
        // before anything is measured.
        for (var step = 0; step < rate * 3; step++)
            Track(new Pose(new Vector3(MathF.Min(1, 2f * step / rate), 1, 0)), rate);

        for (var step = 0; step < rate; step++)
        {
            Track(controller.Pose, rate);
            AssertNear(new(1, 1, 0.35f), load.Position, 0.02f);
            AssertNear(Vector3.Zero, load.Velocity, 0.01f);
            AssertNear(Vector3.Zero, hand.AngularVelocity, 0.05f);
        }

        // 5 kg of load and 1 kg of hand weigh 58.9 N. The force points down because it is the one
        // on the joint's own body, the controller.
        AssertNear(Vector3.Down * 6 * 9.81f, joint.Force, 2);
    }

    [Theory]
    [InlineData(72)]
    [InlineData(144)]
    public void DrivenIntoAWallItStaysOutside(int rate)
    {
        Block(new(0.55f, 1, 0), new(0.1f, 4, 4));
        for (var step = 0; step < rate * 3; step++)
        {
            // The controller ends at 1.2, far beyond the wall's face at 0.5. The hand is 0.1 wide,
            // so it touches at 0.45, and up to 0.475 it may sink in by 0.025.
            Track(new Pose(new Vector3(MathF.Min(1.2f, 2f * step / rate), 1, 0)), rate);
            Assert.True(hand.Position.X < 0.475f, $"The hand was at {hand.Position} in step {step}.");
        }

        AssertNear(new(0.45f, 1, 0), hand.Position, 0.03f);
    }

    /// <summary>A thing that a friend moved while this hand had hold of it, and that is this player's from then on.</summary>
    [Fact]
    public void ItTakesAlongWhatHasOnlyJustBeenFree()
    {
        var thing = Crate(Vector3.Up, size: 0.1f);
        thing.IsKinematic = true;
        // Made while thing and hand share one spot, so that is where the joint rests. The three
        // kinematic steps then stretch it by 0.06, which has to close again once the thing is
        // free.
        thing.Object.Add(new SixAxisJoint { ConnectedBody = hand, SlideDrives = new(3000, 1000) });
        for (var step = 0; step < 3; step++)
        {
            thing.Position += Vector3.Right * 0.02f;
            Track(controller.Pose, rate: 72);
        }

        thing.IsKinematic = false;
        for (var step = 0; step < 72; step++)
            Track(new Pose(new Vector3(2f * step / 72, 1, 0)), rate: 72);
        AssertNear(controller.Position, thing.Position, 0.05f);
    }

    private void Track(Pose target, int rate)
    {
        var toLocal = target.Rotation.Inverted;
        // Has to come before the controller's pose is set, or the difference would be zero.
        // Distance times rate is the speed that covers it in one step, turned into the
        // controller's new axes.
        joint.TargetVelocity = toLocal * (target.Position - controller.Position) * rate;
        joint.TargetAngularVelocity = toLocal * Arcs.Between(controller.Rotation, target.Rotation) * rate;
        controller.Pose = target;
        Time.PhysicsStep = 1f / rate;
        // The extra 1e-7 keeps rounding from leaving the frame just short of one whole physics
        // step.
        Host.Step(Time.PhysicsStep + 1e-7f);
    }
}
