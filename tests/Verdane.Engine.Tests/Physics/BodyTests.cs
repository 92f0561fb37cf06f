/*
 * Runs the physics system on small scenes and compares the outcome with figures worked out by
 * hand. A test builds its ground and bodies with helpers such as Floor, Block, Crate and Ball,
 * advances time with Run in seconds or Simulate in physics steps, and then checks positions,
 * velocities, contacts or sleep. The default step is 1/64 s and a default crate is a cube of side
 * 1, which is where many of the expected numbers come from. Several tests repeat a case with
 * shifted starts, so that an event falls at different points within a step.
 */
namespace Verdane.Engine.Tests.Physics;

public sealed class BodyTests : PhysicsTest
{
    [Fact]
    public void ABodyFallsThroughTheLayersItPassesWhileItsNeighbourRestsOnThem()
    {
        Floor();
        // The slab's top is at 2.25, so a crate resting on it has its centre at 2.75, while one on
        // the floor has it at 0.5.
        Block(new(0, 2, 0), new(10, 0.5f, 10)).Object.Layer = 6;
        var resting = Crate(new(0, 3, 0));
        // Set 1.1 to the side, which leaves a gap of 0.1 to the other crate, so the two do not
        // touch on the way down.
        var passing = new SceneObject("Ghost").At(1.1f, 3, 0);
        passing.Add(new Body { PassesThrough = LayerMask.Of(6) });
        passing.Add(new BoxCollider());
        Run(3);

        Assert.Equal(2.75f, resting.Transform.Position.Y, 0.05f);
        Assert.Equal(0.5f, passing.Transform.Position.Y, 0.05f);
    }

    [Theory]
    [InlineData("box")]
    [InlineData("mesh")]
    [InlineData("terrain")]
    public void ACrateLandsReportsSleepsAndFallsWhenTheGroundGoes(string kind)
    {
        var ground = Ground(kind);
        var crate = Crate(new(0.3f, 1.5f, 0.2f), mass: 2);
        var recorder = crate.Object.Add<TouchRecorder>();
        Run(3);

        Assert.True(crate.IsAsleep);
        AssertNear(new(0.3f, 0.5f, 0.2f), crate.Transform.Position, 0.04f);
        Assert.Equal(["touch"], recorder.Heard);
        var contact = recorder.FirstContact;
        Assert.Same(ground, contact.Other);
        AssertNear(Vector3.Up, contact.Normal, 0.01f);
        // The crate drops 1 m and lands at √(2 · 9.81 · 1) ≈ 4.43 m/s. The sign is that of the
        // ground as seen from the crate, hence upwards.
        AssertNear(Vector3.Up * 4.4f, contact.RelativeVelocity, 0.3f);
        // Stopping 2 kg at 4.43 m/s takes about 8.9; the range leaves room for some rebound.
        Assert.InRange(contact.Impulse.Y, 7, 14);
        Assert.Equal(0, contact.Point.Y, 0.08f);

        // At 4 m/s the crate rises about 0.8 m and is back within a second, which gives one "part"
        // and one more "touch".
        crate.Push(Vector3.Up * 4, PushKind.VelocityChange);
        Run(3);
        ground.Enabled = false;
        Run(1);
        // Disabling the ground adds no further "part". The crate has to be woken by it, though,
        // and falls about 4.9 m in the second that follows.
        Assert.Equal(["touch", "part", "touch"], recorder.Heard);
        Assert.True(crate.Position.Y < -3);
    }

    [Fact]
    public void AThingWokenInTheMomentInWhichItFallsAsleepStaysAwake()
    {
        Floor();
        // Sweeps the moment of waking, step by step, across the time at which a motionless crate
        // falls asleep.
        for (var steps = 28; steps < 40; steps++)
        {
            var crate = Crate(new(0, 2, 0));
            crate.HasGravity = false;
            Simulate(steps);
            crate.HasGravity = true;
            // Falling 1.5 m takes about 36 steps, so 70 leave time to settle. A crate that slept
            // through the change would still be at 2.
            Simulate(70);
            Assert.Equal(0.5f, crate.Position.Y, 0.05f);
            crate.Object.DestroyNow();
        }
    }

    [Theory]
    [InlineData("mesh")]
    [InlineData("terrain")]
    public void AFrictionlessCrateSlidesOverSeamsWithoutTripping(string kind)
    {
        Ground(kind).Material = SurfaceMaterial.Frictionless;
        // In 4 s the crate covers 20 m along x and 4 m along z, so it crosses many seams at a
        // slant. Catching on an edge would show as a change of velocity.
        var crate = Crate(new(-10, 0.5f, 0.3f));
        crate.Velocity = new Vector3(5, 0, 1);
        Run(4);
        AssertNear(new(5, 0, 1), crate.Velocity, 0.1f);
    }

    [Fact]
    public void SmallThingsDroppedOnOrIntoAHillEndUpOnIt()
    {
        static float Hill(float x, float z) => MathF.Sin(x / 4) * MathF.Cos(z / 5);
        var terrain = Terrain(Hill);
        var things = Enumerable.Range(0, 100).Select(index =>
        {
            var (x, z) = (index % 10 * 2.03f, index / 10 * 2.07f);
            // Every fourth thing is a larger crate with its centre 0.1 below the surface, which
            // must come up; the others are tiny and fall from heights of 2.25 to 26.75, so they
            // arrive at different speeds.
            var thing = index % 4 == 0 ? Crate(new(x, Hill(x, z) - 0.1f, z), size: 0.4f) : Crate(new(x, index / 4f + 2, z), size: 0.06f);
            thing.Rotation = Quaternion.FromEuler(index * 17, index * 31, 0);
            return thing;
        }).ToArray();

        Run(7);
        // Measures the centre against the ground right beneath it, so anything that sank through
        // the terrain gives a negative number.
        Assert.All(things, thing => Assert.InRange(thing.Position.Y - terrain.HeightAt(thing.Position), 0, 0.3f));
        Assert.All(things, thing => Assert.True(thing.IsAsleep));
    }

    [Theory]
    [InlineData("loose")]
    [InlineData("among carried ones")]
    [InlineData("long and thin")]
    [InlineData("compound")]
    public void ThingsPutIntoOnePlacePartWithAFewContactsEach(string kind)
    {
        const int count = 400;
        Floor();
        var place = new Vector3(0, 1, 0);
        var things = Enumerable.Range(0, count).Select(index => PutInto(place, kind, index)).ToArray();
        var crate = Crate(place, size: 0.3f);
        crate.IsKinematic = kind == "compound";

        var most = 0;
        // Twenty seconds of steps, with the highest contact count noted along the way, because the
        // crowding is worst early on and gone by the end.
        for (var step = 0; step < 64 * 20; step++)
        {
            Simulate();
            most = Math.Max(most, PhysicsSystem.Current.Solver.World.RawData.Contacts.Length);
        }

        // Bounds the peak at 12 contacts per thing, 4800 in all, where 400 things in one place
        // could form 79,800 pairs. The lower bound shows that contacts were there to be counted.
        Assert.InRange(most, count, count * 12);
        // Things may come to rest on the carried crates, whose centres stay at height 1. Otherwise
        // nothing may be left hanging where it started.
        Assert.All(things, thing => Assert.InRange(thing.Position.Y, 0, kind == "among carried ones" ? 1.2f : 0.9f));
        Assert.InRange(things.Count(thing => thing.IsAsleep), count * 0.9f, count);
        // The mark is for the time of crowding; once the heap has spread out, no thing may still
        // bear it.
        Assert.All(things, thing => Assert.False(thing.Motion.Parts.AreSurplus));
    }

    [Fact]
    public void WhatTheGameTakesOutOfAHeapStaysWhereItIsPut()
    {
        Floor();
        var things = Enumerable.Range(0, 40).Select(_ => Crate(Vector3.Up, size: 0.1f)).ToArray();
        Simulate(2);
        // First throws if no crate is marked, so the test relies on 40 crates in one spot bringing
        // that about within two steps.
        var taken = things.First(thing => thing.Motion.Parts.AreSurplus);
        taken.Position = new(5, 1, 0);
        // Removes the speed that the crowd has given the crate; it should then drop straight down
        // and rest at half its size, 0.05.
        taken.Velocity = Vector3.Zero;
        Simulate(64);
        AssertNear(new(5, 0.05f, 0), taken.Position, 0.02f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AHeapBesideAClosedDoorStaysOnItsSide(bool hasHinge)
    {
        Floor();
        var door = Block(new(0, 5, 0), new(20, 10, 0.06f)).Object;
        door.Add(new Body { Mass = 10_000, IsKinematic = !hasHinge });
        // With limits of (0, 0) the hinge alone must keep the dynamic door shut against the
        // pressure; without a hinge the door is kinematic.
        if (hasHinge)
            door.Add(new HingeJoint { Axis = Vector3.Up, Limits = (0, 0) });
        // The door reaches to z = 0.03. Crates at 0.1 are clear of it, while those at 0.06 begin
        // at 0.01 and so overlap it by 0.02, with the rest of the heap pressing them further in.
        var things = Enumerable.Range(0, 200).Select(index => Crate(new(0, 0.1f, index % 2 == 0 ? 0.1f : 0.06f), size: 0.1f)).ToArray();
        Simulate(64 * 8);
        Assert.All(things, thing => Assert.InRange(thing.Position.Z, 0, 10));
    }

    [Fact]
    public void ACrateThatIsMendedAmongItsSplintersIsSolidAtOnce()
    {
        Floor();
        for (var splinter = 0; splinter < 10; splinter++)
            Block(new(splinter % 2 * 0.12f - 0.06f, 0.1f + splinter * 0.04f, 0), new(0.11f, 0.035f, 0.52f)).Object.Add(new Body { Mass = 0.4f });
        Simulate();
        // The crate spans 0 to 0.54 in height and encloses all ten splinters from the start.
        var crate = Crate(new(0, 0.27f, 0), size: 0.54f, mass: 12);
        Simulate();
        // The ray passes at 0.05, below the lowest splinter, whose underside starts at 0.0825, so
        // what it hits can only be the crate.
        Assert.True(Probe.CastRay(new(5, 0.05f, 0), Vector3.Left, out var hit));
        Assert.Same(crate, hit.Body);
    }

    [Fact]
    public void ABouncyBallComesBackUp()
    {
        Floor().Material = new SurfaceMaterial { Bounce = 0.8f };
        var ball = Ball(Vector3.Up * 2.5f);
        RunUntil(() => ball.Velocity.Y > 0.1f);
        // Falling 2 m gives about 6.3 m/s, and 0.8 of that is 5.0.
        Assert.InRange(ball.Velocity.Y, 4.4f, 5.4f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASmallFastBodyDoesNotPassThroughAThinWall(bool isMesh)
    {
        var wall = Block(new(0, 0, 10), new(40, 40, 0.05f));
        if (isMesh)
            AsMesh(wall);
        // At 50 m/s a ball moves 0.78 m per step, far more than the wall is thick. The starts are
        // spread over 0.82 m, so the wall is met at many points within a step.
        var shots = Enumerable.Range(0, 20).Select(index => Ball(new(index - 10, 0, index * 0.043f), radius: 0.02f)).ToArray();
        foreach (var shot in shots)
        {
            (shot.IsContinuous, shot.Velocity) = (true, Vector3.Forward * 50);
            shot.Object.Add<TouchRecorder>();
        }

        Run(0.5f);
        Assert.All(shots, shot =>
        {
            Assert.InRange(shot.Position.Z, 9, 9.98f);
            var contact = shot.Require<TouchRecorder>().FirstContact;
            Assert.Equal(50, contact.RelativeVelocity.Length(), 1f);
            // The near face of the wall is at 10 - 0.025 = 9.975.
            Assert.Equal(9.975f, contact.Point.Z, 0.03f);
        });
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.8f)]
    public void AThrownKnifeStopsAtAThinWallAlsoWhenThatComesToMeetIt(float leap)
    {
        var wall = Block(new(0, 0, 5), new(200, 40, 0.03f)).Object.Add(new Body { IsKinematic = true });
        // The knives are 2 m apart, so they do not meet each other. Their starts spread over about
        // 1 m, some four steps of travel at 0.25 m each.
        var knives = Enumerable.Range(0, 80).Select(index => Block(new(index * 2 - 80, 0, index * 0.013f), new(0.03f, 0.01f, 0.28f))
            .Object.Add(new Body { Mass = 0.3f, HasGravity = false })).ToArray();
        foreach (var (index, knife) in knives.Index())
        {
            knife.Velocity = Vector3.Forward * 16;
            // Each knife tumbles about a different axis, so they reach the wall at different
            // angles.
            knife.AngularVelocity = Quaternion.FromYaw(index * 40) * Vector3.Right * 15;
        }

        Simulate(14);
        // By now the knives have flown 3.5 m and are at 3.5 to 4.5. A leap of 0.8 takes the wall
        // to 4.2, past the foremost of them, and these too must end up on its near side.
        wall.Transform.Position += Vector3.Back * leap;
        Simulate(50);
        Assert.All(knives, knife => Assert.InRange(knife.Position.Z, -20, wall.Transform.Position.Z));
    }

    /// <summary>
    /// The gain is the change of velocity per unit pushed: forces and accelerations are multiplied
    /// by the step of 1/64 s, and forces and impulses are divided by the mass of 4.
    /// </summary>
    [Theory]
    [InlineData(PushKind.Force, 1 / 64f / 4)]
    [InlineData(PushKind.Acceleration, 1 / 64f)]
    [InlineData(PushKind.Impulse, 1 / 4f)]
    [InlineData(PushKind.VelocityChange, 1)]
    public void PushesActOnceAndRespectFrozenAxes(PushKind kind, float gain)
    {
        var crate = Crate(Vector3.Zero, mass: 4);
        crate.Frozen = FrozenAxes.MoveY | FrozenAxes.TurnX;
        crate.PushAt(new(0, 64, 64), Vector3.Right * 0.1f, kind);
        // Three steps, although the push may count in just one of them; a force that lingered
        // would give three times the speed.
        Simulate(3);
        AssertNear(Vector3.Forward * 64 * gain, crate.Velocity);
        // The arm of 0.1 gives a torque of (0, -6.4, 6.4). A unit cube's inertia is mass / 6, so
        // the turn is 6 · 6.4 = 38.4 times the gain. The speed limit is divided by the gain
        // because the result is multiplied by it afterwards.
        AssertNear(new Vector3(0, -38.4f, 38.4f).LimitedTo(crate.MaxAngularSpeed / gain) * gain, crate.AngularVelocity, gain);
    }

    [Theory]
    [InlineData(1 / 30f)]
    [InlineData(1 / 144f)]
    public void DragAndInterpolationDoNotDependOnTheStep(float step)
    {
        Time.PhysicsStep = step;
        var (slowed, smooth) = (Ball(Vector3.Zero), Ball(Vector3.Right * 5));
        (slowed.Drag, slowed.Velocity, smooth.Velocity) = (1, Vector3.Forward * 10, Vector3.Forward * 2);
        (smooth.IsInterpolated, smooth.HasGravity) = (true, false);
        Run(1, fps: 200);
        // With a drag of 1, speed decays by a factor of e per second, to about 3.68, whatever the
        // step.
        Assert.Equal(10 / MathF.E, slowed.Velocity.Z, 0.15f);

        for (var frame = 0; frame < 50; frame++)
        {
            var before = smooth.Transform.Position.Z;
            // Turning the transform each frame must not disturb the interpolated position.
            smooth.Transform.Turn(Vector3.Up);
            Step(fps: 200);
            // 2 m/s at 200 frames a second is 0.01 per frame, even with a step of 1/30 s, when
            // several frames pass between steps.
            Assert.Equal(0.01f, smooth.Transform.Position.Z - before, 0.001f);
        }
    }

    [Fact]
    public void CollidersJoinTheNearestBodyAsTheHierarchyChanges()
    {
        Floor();
        var root = new SceneObject("Root").At(0, 3, 0);
        var foot = root.Child("Foot").At(0, -1, 0).Add<BoxCollider>();
        // Simulates once without a body, so the collider is already in the world when the body
        // added above it has to take it over.
        Simulate();
        var body = root.Add<Body>();
        Run(2);
        // The foot hangs 1 below the root and has a half height of 0.5, so the root rests at 1.5.
        // Halving the foot's height below lowers that to 1.25.
        AssertNear(Vector3.Up * 1.5f, body.Position, 0.03f);
        AssertNear(Vector3.Down, body.CenterOfMass);

        foot.Size = new Vector3(1, 0.5f, 1);
        Run(2);
        AssertNear(Vector3.Up * 1.25f, body.Position, 0.03f);

        // With a body of its own, the foot stays put while its parent falls through the floor.
        foot.Object.Add<Body>();
        Run(2);
        Assert.True(body.Position.Y < -5);
        AssertNear(Vector3.Up * 0.25f, foot.Transform.Position, 0.03f);

        foot.Body!.DestroyComponentNow();
        var other = Crate(new(5, 0.5f, 0));
        foot.Object.SetParent(other.Object);
        Assert.Same(other, foot.Body);
        // The foot keeps its place in the world when it changes parents, about 5 to the left of
        // the crate, and so draws the centre of mass that way.
        Assert.True(other.CenterOfMass.X < -1);
    }

    [Fact]
    public void AMovedColliderShovesASleepingCrateUnlessThePairIsIgnored()
    {
        Floor();
        var (shoved, spared) = (Crate(new(0, 0.5f, 2)), Crate(new(0, 0.5f, -2)));
        var plough = Block(new(-3, 0.5f, 0), new(1, 1, 8));
        PhysicsWorld.IgnorePair(plough, spared.Require<Collider>());
        // Gives both crates time to fall asleep, so the plough has to wake the one it shoves.
        Run(2);
        for (var step = 0; step < 150; step++)
        {
            plough.Transform.Position += Vector3.Right * 0.04f;
            Simulate();
        }

        // The plough's centre moves 150 · 0.04 = 6 to x = 3, its front face is then at 3.5, and
        // the crate before it has its centre at 4.
        Assert.InRange(shoved.Position.X, 3.9f, 4.3f);
        Assert.Equal(0, spared.Position.X, 0.01f);
    }

    [Fact]
    public void WhatIsNotFiniteIsRefusedByName()
    {
        Floor();
        var ball = Ball(Vector3.Up);
        var joint = ball.Object.Add(new SixAxisJoint { XDrive = new(10, 1) });
        Action[] mistakes =
        [
            () => ball.Position = Vector3.NaN,
            () => ball.Velocity = Vector3.PositiveInfinity,
            () => ball.Mass = float.NaN,
            () => ball.Push(Vector3.NaN),
            () => ball.Twist(Vector3.NaN, PushKind.Impulse),
            () => ball.Blast(float.PositiveInfinity, Vector3.Zero, 5),
            () => ball.Require<SphereCollider>().Radius = float.NaN,
            () => joint.TargetPosition = Vector3.NaN,
        ];
        foreach (var mistake in mistakes)
        {
            // The bad value is expected to be logged as an error naming the object, not thrown.
            // Time then runs on, so that a value which got through would spoil the final position.
            mistake();
            Run(0.2f);
            Assert.Contains("Ball", Logged.Take(LogLevel.Error)[0].ToString());
        }

        AssertNear(Vector3.Up * 0.5f, ball.Position, 0.03f);
    }

    [Fact]
    public void ACarDrivesSteersAndBrakes()
    {
        Floor();
        var car = Block(new(0, 1, -50), new(1.8f, 0.6f, 4)).Object.Add(new Body { Mass = 1200 });
        // The first two hubs are the front ones. ToList creates the wheels once; a lazy query
        // would add new children each time it was enumerated.
        var wheels = new Vector3[] { new(-0.8f, -0.1f, 1.4f), new(0.8f, -0.1f, 1.4f), new(-0.8f, -0.1f, -1.4f), new(0.8f, -0.1f, -1.4f) }
            .Select(hub => car.Object.Child("Wheel").At(hub).Add<Wheel>()).ToList();
        Run(3);
        // The springs together carry the car's weight, 11,772 N. Reading Ground this way also
        // requires that all four wheels touch.
        Assert.Equal(1200 * 9.81f, wheels.Sum(wheel => wheel.Ground!.Value.Load), 200f);
        Assert.Equal(wheels[0].Radius, wheels[0].HubPose.Position.Y, 0.01f);

        wheels.ForEach(wheel => wheel.MotorTorque = 300);
        Run(3);
        AssertNear(Vector3.Forward * 8.5f, car.Velocity, 0.5f);

        wheels.ForEach(wheel => wheel.MotorTorque = 0);
        wheels[0].SteerAngle = wheels[1].SteerAngle = 15;
        Run(1.5f);
        // With 2.8 m between the axles, 15 degrees gives a turning circle of about 10.5 m radius.
        // At 8.5 m/s that is some 70 degrees in 1.5 s.
        Assert.InRange(car.Velocity.Yaw, 45, 90);

        wheels.ForEach(wheel => wheel.BrakeTorque = 2000);
        Run(3);
        AssertNear(Vector3.Zero, car.Velocity, 0.05f);
        // Allows a tilt of about 8 degrees, so the car may not have tipped over in the turn or
        // under braking.
        Assert.True(car.Transform.Up.Y > 0.99f);
    }

    private static Body PutInto(Vector3 place, string kind, int index)
    {
        // Adds one kinematic crate per thing in the same place, so the movable ones must get out
        // from among bodies that do not give way.
        if (kind == "among carried ones")
            Crate(place, size: 0.1f).IsKinematic = true;
        var thing = Crate(place, size: 0.1f);
        if (kind == "long and thin")
            thing.Require<BoxCollider>().Size = new(0.6f, 0.1f, 0.04f);
        if (kind == "compound")
            thing.Object.Add(new SphereCollider { Radius = 0.04f, Center = new(0.08f, 0, 0) });
        // Derives a different rotation from each index, so the things do not coincide exactly and
        // every run starts alike.
        thing.Rotation = Quaternion.FromEuler(index * 17, index * 31, 0);
        return thing;
    }
}
