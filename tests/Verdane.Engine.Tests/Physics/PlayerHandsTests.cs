/*
 * Checks that hands pulled by joints stay with the controllers that a walking capsule carries, and
 * that a rifle held by both hands behaves. The constructor builds a floor, the walker and two
 * hands. In a TrackedHand the joint on the kinematic controller pulls a separate body, and
 * Follower tells that joint the controller's velocity before it solves. Physics steps last 1/90 s
 * while the tests pick their own frame rates, so a frame need not hold exactly one step. The
 * capsule must exist before a TrackedHand is made, because that constructor looks up the rig's
 * collider.
 */
namespace Verdane.Engine.Tests.Physics;

/// <summary>A walking capsule that carries two tracked controllers, and the hands that joints pull after them.</summary>
public sealed class PlayerHandsTests : PhysicsTest
{
    private readonly CharacterCapsule walker;
    private readonly TrackedHand left;
    private readonly TrackedHand right;

    public PlayerHandsTests()
    {
        Time.PhysicsStep = 1 / 90f;
        Floor();
        walker = new SceneObject("Rig").Add(new CharacterCapsule { Height = 1.6f, Radius = 0.2f, Center = new(0, 0.82f, 0) });
        walker.Object.Add<StepBlend>();
        left = new TrackedHand(walker.Object, new(-0.1f, 1.3f, 0.6f));
        right = new TrackedHand(walker.Object, new(0.15f, 1.3f, 0.3f));
    }

    [Theory]
    [InlineData(60)]
    [InlineData(90)]
    [InlineData(144)]
    public void HandsKeepUpWithASprint(int fps)
    {
        // Half a second of running goes by before the first reading, so the start from rest is not
        // measured.
        var sprinter = walker.Object.Add(new Sprinter { Speed = 5 });
        Run(0.5f, fps);
        var start = Seen();
        for (var frame = 0; frame < fps; frame++)
        {
            Step(fps: fps);
            Assert.True(right.Lag < 0.002f, $"The hand was {right.Lag * 100} cm behind.");
            // What is seen must advance evenly although physics moves in steps of 5 / 90 = 0.056
            // m. At 144 fps an unblended walker would show either 0 or 0.056 m in a frame instead
            // of 5 / 144 = 0.035 m.
            Assert.Equal(5f / fps, Seen() - start, 0.001f);
            start = Seen();
        }

        sprinter.Speed = 0;
        Run(0.5f, fps);
        Assert.True(right.Lag < 0.001f);

        float Seen() => walker.Transform.Position.Z;
    }

    [Theory]
    [InlineData(40)]
    [InlineData(60)]
    [InlineData(144)]
    public void AHandKnowsItsSpeedWhateverTheFrameRate(int fps)
    {
        var speeds = right.Body.Object.Add<SpeedRecorder>();
        for (var frame = 0; frame < fps; frame++)
        {
            right.Controller.Transform.LocalPosition += Vector3.Forward * 3 / fps;
            Step(fps: fps);
            // The first third is the run-up to 3 m/s and is thrown away. Clearing is also what
            // makes Least usable, since it starts at 0 and no speed could be lower.
            if (frame == fps / 3)
                speeds.Clear();
        }

        Assert.InRange(speeds.Least, 2.99f, 3.01f);
        Assert.InRange(speeds.Most, 2.99f, 3.01f);
    }

    [Fact]
    public void ARifleInTwoHandsIsSteadyAndComesBackFromAWall()
    {
        var rifle = Block(new(0, 1.3f, 0.5f), new(0.05f, 0.1f, 0.8f)).Object.Add(new Body { Mass = 3, SleepSpeed = 0 });
        // The rifle reaches from z 0.1 to 0.9 and the capsule out to 0.2, so they overlap from the
        // start and would push each other apart.
        PhysicsWorld.IgnorePair(rifle.Require<Collider>(), walker);
        foreach (var hand in new[] { left, right })
        {
            // Moves the hand onto the rifle's middle line: the left one grips at z 0.1 and the
            // right one at -0.2 from the rifle's centre. Controller and body both go there, so the
            // joints begin without strain.
            var grip = rifle.Transform.ToLocalPoint(hand.Body.Position) with { X = 0 };
            hand.Controller.Transform.Position = hand.Body.Position = rifle.Transform.ToWorldPoint(grip);
            // Two locked grips already fix where the barrel points. Only the right hand also
            // drives the turning.
            var turn = hand == right ? new SpringDrive(10000, 500) : default;
            rifle.Object.Add(new SixAxisJoint
            {
                ConnectedBody = hand.Body, Anchor = grip, ConnectedAnchor = Vector3.Zero,
                Slides = JointFreedom.Locked, TwistDrive = turn, SwingDrive = turn,
            });
        }

        Run(1, fps: 90);
        var rest = rifle.Position;
        for (var frame = 0; frame < 90; frame++)
        {
            Step(fps: 90);
            AssertNear(Vector3.Zero, rifle.Velocity, 0.0001f);
        }

        // The wall's near face is at z 1.25 and half the rifle is 0.4 long, so its centre stops
        // near 0.85, though the hands ask for 0.5 + 0.6 = 1.1.
        var wall = Block(new(0, 1.3f, 1.3f), new(2, 2, 0.1f));
        MoveHands(Vector3.Forward * 0.6f, seconds: 0.3f);
        Run(0.5f, fps: 90);
        Assert.InRange(rifle.Position.Z, 0.8f, 0.87f);
        wall.Object.DestroyNow();
        Run(0.13f, fps: 90);
        AssertNear(rest + Vector3.Forward * 0.6f, rifle.Position, 0.005f);
    }

    [Fact]
    public void AJointLetsGoWithinTheFrameThatDestroysIt()
    {
        right.Joint.DestroyComponent();
        right.Body.Velocity = Vector3.Zero;
        right.Body.HasGravity = false;
        right.Controller.Transform.LocalPosition += Vector3.Up;
        // This frame spans three physics steps. Without gravity or starting speed, only a joint
        // that still pulls towards the raised controller could set the hand moving.
        Host.Step(1 / 30f);
        AssertNear(Vector3.Zero, right.Body.Velocity);
    }

    /// <summary>
    /// Spreads the way evenly over whole frames at 90 fps: 0.6 m in 0.3 s becomes 27 frames of 2.2
    /// cm.
    /// </summary>
    private void MoveHands(Vector3 way, float seconds)
    {
        var frames = Scalar.Round(seconds * 90);
        for (var frame = 0; frame < frames; frame++)
        {
            left.Controller.Transform.LocalPosition += way / frames;
            right.Controller.Transform.LocalPosition += way / frames;
            Step(fps: 90);
        }
    }

    private sealed class TrackedHand
    {
        public TrackedHand(SceneObject rig, Vector3 at)
        {
            var controller = rig.Child("Controller").At(at);
            controller.Add<StepSpread>();
            Controller = controller.Add(new Body { IsKinematic = true });
            var hand = rig.Child("Hand").At(at);
            hand.Add(new BoxCollider { Size = new Vector3(0.08f) });
            // Although the hand is a child of the rig, it does not follow its parent, so the joint
            // alone carries it along.
            Body = hand.Add(new Body { IsInterpolated = true, FollowsParent = false, SolverIterations = 10, SleepSpeed = 0 });
            PhysicsWorld.IgnorePair(hand.Require<Collider>(), rig.Require<Collider>());
            Joint = controller.Add(new SixAxisJoint
            {
                ConnectedBody = Body, ConnectedAnchor = Vector3.Zero,
                SlideDrives = new(10000, 300), TurnDriveMode = TurnDriveMode.ShortestArc, ArcDrive = new(2000, 20),
            });
            controller.Add(new Follower { joint = Joint });
        }

        public Body Controller { get; }

        public Body Body { get; }

        public SixAxisJoint Joint { get; }

        /// <summary>
        /// Measured between the transforms, as a frame shows them, and not between the positions of
        /// the bodies.
        /// </summary>
        public float Lag => Vector3.Distance(Controller.Transform.Position, Body.Transform.Position);
    }

    /// <summary>Tells the joint how fast its controller travels.</summary>
    [RunOrder(RunOrderAttribute.Late)]
    private sealed class Follower : Component
    {
        internal SixAxisJoint joint = null!;
        private Vector3 before;

        /// <summary>
        /// Without this the first step would take the way from the world's origin for movement and
        /// report a huge speed.
        /// </summary>
        protected override void OnStart() => before = Transform.Position;

        protected override void OnPhysicsStep()
        {
            // The way since the last step includes what the walker added, so a controller at rest
            // on a rig that runs at 5 m/s still reports 5 m/s. The late run order lets Sprinter
            // move the rig first.
            joint.TargetVelocity = Transform.ToLocalDirection(Transform.Position - before) / Time.Delta;
            before = Transform.Position;
        }
    }

    private sealed class Sprinter : Component
    {
        public float Speed { get; set; }

        /// <summary>
        /// The constant 1 m/s downwards presses the capsule onto the floor, also while Speed is 0.
        /// </summary>
        protected override void OnPhysicsStep() => Require<CharacterCapsule>().Move(new Vector3(0, -1, Speed) * Time.Delta);
    }

    private sealed class SpeedRecorder : Component
    {
        public float Least { get; private set; }

        public float Most { get; private set; }

        public void Clear() => (Least, Most) = (float.PositiveInfinity, 0);

        protected override void OnPhysicsStep()
        {
            var speed = Require<Body>().Velocity.Length();
            (Least, Most) = (MathF.Min(Least, speed), MathF.Max(Most, speed));
        }
    }
}
