/*
 * Puts hinges and six-axis joints under load and checks limits, drives, projection, breaking and a
 * whole ragdoll by the pose, speed and force that result. A test makes bodies, adds a joint in the
 * pose that is to count as its rest, and then lets the simulation run. A joint without a
 * ConnectedBody holds its body to the world. Targets and limits are read from the connected body's
 * side, so a body often moves against the sign of the number set.
 */
namespace Verdane.Engine.Tests.Physics;

public sealed class JointTests : PhysicsTest
{
    [Theory]
    [InlineData(1, 100)]
    [InlineData(-1, -20)]
    public void AHingeStopsAtItsLimits(float direction, float limit)
    {
        var door = Block(new(0.5f, 1, 0), new(1, 2, 0.05f)).Object.Add(new Body { Mass = 20 });
        // The anchor is the door's left edge, which puts the axis at x 0 and the door's middle
        // half a metre from it. The final position is that half metre turned by the limit.
        var hinge = door.Object.Add(new HingeJoint { Axis = Vector3.Up, Anchor = Vector3.Left / 2, Limits = (-20, 100) });
        for (var step = 0; step < 150; step++)
        {
            // Applied anew before each step, so the door is still being pressed against its limit
            // when the angle is measured.
            door.Twist(Vector3.Up * direction * 100);
            Simulate();
            Assert.InRange(hinge.Angle, -21, 101);
        }

        Assert.Equal(limit, hinge.Angle, 0.5f);
        AssertNear(Vector3.Up + Quaternion.FromYaw(limit) * Vector3.Right / 2, door.Position, 0.01f);
    }

    [Theory]
    [InlineData(TurnDriveMode.ShortestArc)]
    [InlineData(TurnDriveMode.TwistAndSwing)]
    public void TargetsDescribeTheConnectedBodyInTheJointsAxes(TurnDriveMode mode)
    {
        var body = Crate(Vector3.Zero);
        body.Object.Turned(40);
        var (start, drive) = (body.Rotation, new SpringDrive(5000, 200));
        var joint = body.Object.Add(new SixAxisJoint
        {
            Axis = Vector3.Forward, TurnDriveMode = mode, SlideDrives = drive, ArcDrive = drive, TwistDrive = drive, SwingDrive = drive,
        });
        // Axis makes the body's forward the joint's x. A target of 1 along x places the connected
        // side, here the world, 1 ahead of the body, so the body itself goes 1 back.
        joint.TargetPosition = Vector3.Right;
        Run(2);
        AssertNear(start * Vector3.Back, body.Position, 0.01f);

        // The joint's axes within the body: its x is the body's forward and its z the body's left.
        var (wanted, frame) = (Quaternion.FromEuler(30, 100, -20), Quaternion.Look(Vector3.Left, Vector3.Up));
        joint.TargetPosition = Vector3.Zero;
        // Gives the world's rotation as seen from the wanted one, expressed in the joint's axes.
        // If wanted equalled start, the product would be the identity, which is the rest pose.
        joint.TargetRotation = frame.Inverted * wanted.Inverted * start * frame;
        Run(2);
        Assert.True(Quaternion.Angle(wanted, body.Rotation) < 1);

        // With no spring the drive follows speed alone. The same target turns the body in opposite
        // directions in the two modes, hence the sign in the check.
        joint.ArcDrive = joint.TwistDrive = joint.SwingDrive = new SpringDrive(0, 200);
        joint.TargetAngularVelocity = Vector3.Right;
        Run(0.5f);
        AssertNear(body.Transform.Forward * (mode == TurnDriveMode.ShortestArc ? -1 : 1), body.AngularVelocity, 0.02f);
    }

    [Fact]
    public void SlideTwistAndSwingLimitsHold()
    {
        var body = Crate(Vector3.Zero);
        var joint = body.Object.Add(new SixAxisJoint
        {
            Slides = JointFreedom.Limited, SlideLimit = 0.5f,
            Turns = JointFreedom.Limited, LowTwistLimit = -60, HighTwistLimit = 10, SwingYLimit = 20, SwingZLimit = 45,
            SwingDrive = new(20, 5), TwistDrive = new(20, 5),
        });
        // A target of -80 turns the body +80 about the axis until a limit stops it. About Right
        // that is LowTwistLimit at 60, about Left it is HighTwistLimit at 10, and Up and Back meet
        // the swing limits 20 and 45.
        foreach (var (axis, reached) in new[] { (Vector3.Right, 60), (Vector3.Left, 10), (Vector3.Up, 20), (Vector3.Back, 45) })
        {
            joint.TargetRotation = Quaternion.AroundAxis(axis, -80);
            Run(3);
            Assert.True(Quaternion.Angle(Quaternion.AroundAxis(axis, reached), body.Rotation) < 1.5f, $"{axis}: {body.Rotation.Euler}");
            // No slide drive is set, so gravity pulls the body down to the end of SlideLimit.
            AssertNear(Vector3.Down / 2, body.Position, 0.01f);
        }
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 0)]
    [InlineData(0, 0.001f)]
    public void ALimitThrowsBackWhatIsBouncyAndMissesWhatItMindsTooLate(float bounciness, float contactDistance)
    {
        var (slider, lid, furthest) = (Crate(Vector3.Zero), Crate(Vector3.Up * 5), 0f);
        slider.HasGravity = lid.HasGravity = false;
        // Slides sets the three directions together and SlideX then changes one, so the order of
        // these assignments matters. The same goes for Turns and TurnX.
        slider.Object.Add(new SixAxisJoint
        {
            Slides = JointFreedom.Locked, SlideX = JointFreedom.Limited, SlideLimit = new(0.5f, bounciness, contactDistance),
        });
        lid.Object.Add(new SixAxisJoint
        {
            Turns = JointFreedom.Locked, TurnX = JointFreedom.Limited,
            LowTwistLimit = new(-30, bounciness, contactDistance), HighTwistLimit = new(30, bounciness, contactDistance),
        });
        // Without gravity the limits are what changes these speeds: a bounciness of 0.5 turns 20
        // into -10, and 0 stops the body.
        slider.Velocity = lid.AngularVelocity = Vector3.Right * 20;
        for (var step = 0; step < 3; step++)
        {
            Simulate();
            furthest = MathF.Max(furthest, slider.Position.X);
        }

        // With a contact distance of 0.001 the limit is noticed within that last millimetre, which
        // a body at this speed leaps over in one step. With 0 it is heeded in time, and the slider
        // halts at 0.5.
        Assert.Equal(contactDistance > 0, furthest > 0.501f);
        if (contactDistance > 0)
            return;
        AssertNear(Vector3.Left * 20 * bounciness, slider.Velocity, 0.5f);
        AssertNear(Vector3.Left * 20 * bounciness, lid.AngularVelocity, 0.5f);
    }

    [Theory]
    [InlineData(JointProjectionMode.None, 0.5f, 1.5f, 60, 90)]
    [InlineData(JointProjectionMode.PositionOnly, 0, 0.051f, 60, 90)]
    [InlineData(JointProjectionMode.PositionAndRotation, 0, 0.051f, 0, 10.1f)]
    public void ProjectionClosesAtOnceWhatATeleportTearsOpen(
        JointProjectionMode mode, float leastGap, float mostGap, float leastAngle, float mostAngle)
    {
        var (hook, load) = (Crate(Vector3.Up), Crate(Vector3.Up * 0.5f, mass: 10));
        hook.IsKinematic = true;
        load.Object.Add(new SixAxisJoint
        {
            ConnectedBody = hook, Slides = JointFreedom.Locked, Turns = JointFreedom.Locked,
            ProjectionMode = mode, ProjectionDistance = 0.05f, ProjectionAngle = 10,
        });
        Run(0.2f);
        // Opens a gap of 1 m and 80 degrees in one go. The load hangs on the axis of that turn, so
        // its proper place is straight below the hook at (1, 0.5, 0) whatever the angle.
        hook.Transform.Pose = new Pose(new Vector3(1, 1, 0), 80);
        Simulate();

        // One step after the jump, projection must have brought the load to within the 0.05 and 10
        // degrees set on the joint, plus a little slack. Without it the solver needs longer, but a
        // second later the joint has to be closed in each mode.
        Assert.InRange(Vector3.Distance(new(1, 0.5f, 0), load.Position), leastGap, mostGap);
        Assert.InRange(Quaternion.Angle(hook.Rotation, load.Rotation), leastAngle, mostAngle);
        Run(1);
        AssertNear(new(1, 0.5f, 0), load.Position, 0.005f);
    }

    /// <summary>However its other turns are held, and for long enough that the code which runs in the end is the fully optimised one.</summary>
    [Fact]
    public void WheelsStayOnTheirAxlesAllTheWayRound()
    {
        for (var round = 0; round < 150; round++)
        {
            var axis = Quaternion.FromEuler(round * 37, round * 61, 0) * Vector3.Right;
            var wheel = Crate(Vector3.Right * round, size: 0.1f);
            // Turns comes before TurnX, or it would overwrite the free axle. The remainder
            // alternates the other two turns between the first two values of the enum.
            wheel.Object.Add(new SixAxisJoint
            {
                Axis = axis, Slides = JointFreedom.Locked, Turns = (JointFreedom)(round % 2), TurnX = JointFreedom.Free,
            });
            wheel.AngularVelocity = axis * 6;
            for (var step = 0; step < 400; step++)
            {
                Simulate();
                // The wheel's own copy of the axis must stay within 1 degree of the fixed one,
                // however far it has spun.
                Assert.InRange(Vector3.Angle(wheel.Rotation * axis, axis), 0, 1);
            }

            wheel.Object.DestroyNow();
        }
    }

    [Fact]
    public void ATwistLimitLetsGoWhereATwistHasNoMeaning()
    {
        var body = Crate(Vector3.Zero);
        body.HasGravity = false;
        body.Object.Add(new SixAxisJoint { Slides = JointFreedom.Locked, TurnX = JointFreedom.Limited, LowTwistLimit = -100, HighTwistLimit = 100 });
        // Mostly a spin about y, which carries x round to point backwards, where a twist about x
        // is undefined. The speed starts near 8, so staying below 12 shows that the limit does not
        // keep feeding energy in.
        body.AngularVelocity = new(0.5f, 8, 0.3f);
        for (var step = 0; step < 1000; step++)
        {
            Simulate();
            Assert.InRange(body.AngularVelocity.Length(), 0, 12);
        }
    }

    [Fact]
    public void AWeldSurvivesPoolingAndBreaksUnderTooMuchLoad()
    {
        var hook = Crate(Vector3.Up);
        hook.IsKinematic = true;
        var load = Crate(Vector3.Up * 0.5f, mass: 10);
        var weld = load.Object.Add(new SixAxisJoint
        {
            ConnectedBody = hook, Slides = JointFreedom.Locked, Turns = JointFreedom.Locked, BreakForce = 200,
        });
        Run(0.2f);
        // Switches off first one side of the weld and then the other, since either may go while
        // its partner stays.
        foreach (var body in new[] { hook, load })
        {
            body.Object.SetActive(false);
            body.Object.SetActive(true);
            Run(0.2f);
        }

        AssertNear(Vector3.Up * 0.5f, load.Position, 0.005f);
        // Force is what the weld exerts on its own body: 10 kg need 98.1 N upwards, below the 200
        // at which it breaks.
        AssertNear(Vector3.Up * 98.1f, weld.Force, 1);

        // The load has to be asleep first, so that moving the hook must also wake it. The breaking
        // force is lifted because a jump of 1 m could tear the weld.
        RunUntil(() => load.IsAsleep);
        weld.BreakForce = float.PositiveInfinity;
        hook.Position += Vector3.Right;
        Run(0.5f);
        AssertNear(new(1, 0.5f, 0), load.Position, 0.005f);

        (load.Mass, weld.BreakForce) = (30, 200);
        // 30 kg weigh 294 N, more than 200, so the weld breaks and is destroyed. A second of free
        // fall is almost 5 m, enough to pass -3 from 0.5.
        Run(1);
        Assert.False(weld.Exists());
        Assert.True(load.Position.Y < -3);
    }

    [Theory]
    [InlineData("box", 1)]
    [InlineData("terrain", -1)]
    public void ARagdollComesToRestInOnePiece(string ground, float shove)
    {
        Ground(ground);
        var hips = Ragdoll.AddLimb(new SceneObject("Hips").At(0, 1, 0), Vector3.Up * 0.2f, 0.13f, 14);
        var limbs = new List<Body> { hips };
        Body Limb(Body parent, Vector3 at, Vector3 tip, float radius, float mass, Vector3 axis, float min, float max, float play)
        {
            // The limb becomes a child of its parent, so its local position is its socket, which
            // turning does not change. The last check relies on that.
            limbs.Add(Ragdoll.AddLimb(parent.Object.Child("Limb").At(at), tip, radius, mass));
            Ragdoll.Join(limbs[^1], parent, axis, min, max, play);
            return limbs[^1];
        }

        var chest = Limb(hips, Vector3.Up * 0.2f, Vector3.Up * 0.3f, 0.14f, 20, Vector3.Right, -20, 40, 15);
        Limb(chest, Vector3.Up * 0.38f, Vector3.Up * 0.2f, 0.1f, 5, Vector3.Right, -30, 40, 25);
        foreach (var side in new[] { Vector3.Left, Vector3.Right })
        {
            var thigh = Limb(hips, side * 0.1f, Vector3.Down * 0.45f, 0.08f, 8, Vector3.Right, -90, 20, 25);
            Limb(thigh, Vector3.Down * 0.45f, Vector3.Down * 0.5f, 0.06f, 4, Vector3.Right, 0, 130, 0);
            var arm = Limb(chest, side * 0.2f + Vector3.Up * 0.28f, side * 0.3f, 0.05f, 2, Vector3.Forward, -80, 80, 50);
            // The cross product gives opposite axes left and right, so the one range of 0 to 130
            // bends both forearms the same way.
            Limb(arm, side * 0.3f, side * 0.3f, 0.04f, 1.5f, Vector3.Cross(side, Vector3.Forward), 0, 130, 0);
        }

        Run(0.1f);
        // Taken while the limbs are still held, before the shove can pull at the joints.
        var sockets = limbs.ToDictionary(limb => limb, limb => limb.Transform.LocalPosition);
        limbs.ForEach(limb => limb.IsKinematic = false);
        chest.Push(new Vector3(40, 0, 120 * shove), PushKind.Impulse);
        // Waits for a time above 1 as well, so that limbs not yet in motion cannot end the wait.
        RunUntil(() => Time.Now > 1 && limbs.All(limb => limb.IsAsleep), timeout: 6);

        Assert.All(limbs, limb => Assert.InRange(limb.Position.Y, 0, 0.55f));
        // The hips are left out, as they hang on no other limb and their local position is free to
        // change.
        Assert.All(limbs.Skip(1), limb => AssertNear(sockets[limb], limb.Transform.LocalPosition, 0.01f));
    }
}
