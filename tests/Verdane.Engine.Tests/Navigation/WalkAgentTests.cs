/*
 * Puts walking agents on baked ground and checks how they move, avoid one another and report their
 * state. Use adds a WalkSurface to the scene and Spawn adds an agent, usually in that order, since
 * an agent without a surface refuses to go anywhere. GoTo only asks for a route; it takes a step
 * of the engine before the agent has one. The tests therefore step frame by frame and either watch
 * distances on the way or compare the state at the end.
 */
namespace Verdane.Engine.Tests.Navigation;

public sealed class WalkAgentTests : EngineTest
{
    [Theory]
    [InlineData(0, 60)]
    [InlineData(45, 60)]
    [InlineData(30, 60)]
    [InlineData(85, 30)]
    public void FiftyAgentsPassOneDoorwayWithoutOverlappingOrJamming(float yaw, float fps)
    {
        var ground = new TestGround(yaw).WallWithDoor();
        Use(ground);
        // Five rows of ten, 1 m apart: x runs from -4.5 to 4.5 and z from -3 back to -7, all on
        // the near side of the wall.
        var agents = Enumerable.Range(0, 50).Select(i => Spawn(ground.At(i % 10 - 4.5f, 0, -3 - i / 10))).ToList();
        foreach (var agent in agents)
        {
            agent.Priority = Rng.Range(0, 99);
            agent.GoTo(ground.At(0, 0, 14));
        }

        var closest = float.MaxValue;
        // Passing z = 1 behind the wall is enough, as fifty agents can't all stand on the one spot
        // they head for.
        while (agents.Exists(agent => ground.Unturned(agent.Position).Z < 1))
        {
            Step(fps: fps);
            // Also ends the loop when an agent never gets through.
            Assert.True(Time.Now < 30, "The doorway is jammed.");
            // Keeps the smallest distance between any two agents over all frames, so an overlap
            // that lasts a single frame still counts.
            closest = MathF.Min(closest, agents.Min(a => agents.Where(b => b != a).Min(b => Vector3.Distance(a.Position, b.Position))));
        }

        Assert.True(closest > 0.57f, $"Two agents came within {closest} m.");
    }

    [Fact]
    public void AgentsGetRoundEachOtherAndRoundAnObstacle()
    {
        Use(new TestGround());
        var obstacle = new SceneObject("Obstacle").At(5, 0, 0).Add(new WalkObstacle { Radius = 0.5f });
        WalkAgent[] agents = [Spawn(new(0, 0, -5)), Spawn(new(0, 0, 5)), Spawn(new(5, 0, -5))];
        // Mirrors z, so the first two agents swap places and meet head on, while the third has the
        // obstacle at z = 0 right on its line.
        Array.ForEach(agents, agent => agent.GoTo(agent.Position * new Vector3(1, 1, -1)));

        for (var frame = 0; frame < 270; frame++)
        {
            Step();
            Assert.True(Vector3.Distance(agents[0].Position, agents[1].Position) > 0.59f);
            Assert.True(Vector3.Distance(agents[2].Position, obstacle.Transform.Position) > 0.79f);
        }

        Assert.All(agents, agent => AssertNear(agent.Destination, agent.Transform.Position, 0.05f));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyTheCourteousGoRoundWhoeverAsksForIt(bool isCourteous)
    {
        Use(new TestGround());
        // The person stands at the origin, halfway along the agent's straight line, so the length
        // of the agent's position is its distance from the person.
        new SceneObject("Person").Add(new WalkObstacle { Radius = 0.5f, AsksCourtesy = true });
        var agent = Spawn(new(0, 0, -3));
        agent.IsCourteous = isCourteous;
        agent.GoTo(new(0, 0, 3));
        var closest = float.MaxValue;
        for (var frame = 0; frame < 200; frame++)
        {
            Step();
            closest = MathF.Min(closest, agent.Position.Length());
        }

        // Works both ways: a courteous agent must stay beyond 0.79 m, and any other must come
        // closer than that.
        Assert.Equal(isCourteous, closest > 0.79f);
        AssertNear(agent.Destination, agent.Position, 0.05f);
    }

    [Fact]
    public void ChasersThatBecomeObstaclesOnArrivalSurroundTheirPrey()
    {
        Use(new TestGround());
        // Two staggered files, so those behind have to find a way round those who arrive first.
        var chasers = Enumerable.Range(0, 8).Select(i => Spawn(new(i % 2 * 0.7f, 0, -6 - i))).ToList();
        chasers.ForEach(chaser => (chaser.StopDistance, chaser.BrakesEarly) = (1.3f, false));

        RunUntil(() =>
        {
            foreach (var chaser in chasers.Where(chaser => chaser.Enabled))
            {
                chaser.GoTo(Vector3.Zero);
                // Steers by hand at full speed and takes only the direction from the agent, so it
                // does not slow down near the prey.
                chaser.Velocity = chaser.DesiredVelocity.Normalized * chaser.Speed;
                if (chaser.Position.Length() < 1.5f)
                {
                    // The agent is switched off before its object becomes an obstacle, so the
                    // object is not both at once. The limit of 1.5 m lies just outside the stop
                    // distance of 1.3 m.
                    chaser.Enabled = false;
                    chaser.Object.Add<WalkObstacle>();
                }
            }

            return chasers.TrueForAll(chaser => !chaser.Enabled);
        });
    }

    [Fact]
    public void AnAgentReportsItsRouteFromAskingToStopping()
    {
        Use(new TestGround());
        var agent = Spawn(new(0, 1, 0));
        agent.StopDistance = 2;
        // Spawned 1 m up, the agent has been set down on the floor before any step.
        AssertNear(Vector3.Zero, agent.Transform.Position);

        Assert.False(agent.GoTo(new(500, 0, 0)));
        Assert.True(agent.GoTo(new(10, 0, 0)));
        // GoTo has accepted the goal, but the route itself appears only with the next step.
        Assert.Equal((true, false), (agent.IsRoutePending, agent.HasRoute));
        Step();
        Assert.Equal((false, true), (agent.IsRoutePending, agent.HasRoute));

        agent.IsHalted = true;
        Run(1);
        // A halted agent keeps its route and covers none of it.
        Assert.Equal(10, agent.DistanceLeft, 0.05f);
        agent.IsHalted = false;
        Run(5);
        Assert.InRange(agent.DistanceLeft, 1.9f, 2);
        Assert.Equal(Vector3.Zero, agent.Velocity);
        AssertNear(Vector3.Right, agent.Transform.Forward, 0.01f);

        agent.Enabled = false;
        Assert.Equal((false, false), (agent.IsOnMesh, agent.HasRoute));
        agent.Transform.Position = new(-5, 0, -5);
        agent.Enabled = true;
        // Once enabled again the agent starts from where its object was moved to, with that place
        // as its destination and not the old goal.
        AssertNear(new(-5, 0, -5), agent.Destination);
    }

    [Fact]
    public void AnImposedVelocityMovesTheAgentButNotThroughWallsAndCanLeaveTheObjectBehind()
    {
        Use(new TestGround().WallWithDoor(15));
        var agent = Spawn(new(0, 0, -2));
        agent.MovesObject = false;
        for (var frame = 0; frame < 20; frame++)
        {
            agent.Velocity = new(1, 0, 8);
            Step(fps: 10);
        }

        // Twenty frames of 0.1 s carry it 2 m along x. Along z it would get to 14, but the wall at
        // z = 0 holds it, and the door is far off at x = 15.
        AssertNear(new(2, 0, -0.45f), agent.Position, 0.15f);
        AssertNear(new(0, 0, -2), agent.Transform.Position);
    }

    [Fact]
    public void AnAgentWaitsForAMeshAndFindsANewRouteWhenItIsReplaced()
    {
        var agent = Spawn(new(0, 0, -5));
        Assert.False(agent.GoTo(new(0, 0, 5)));
        Use(new TestGround());
        Assert.True(agent.GoTo(new(0, 0, 5)));
        Step();

        Use(new TestGround().WallWithDoor(10));
        Assert.True(agent.IsRouteStale);
        Step();
        Assert.False(agent.IsRouteStale);
        // The straight way was 10 m. Through the door at x = 10 it is more than 21 m, so the
        // length shows that the route was searched anew.
        Assert.True(agent.DistanceLeft > 20);
    }

    [Fact]
    public void ValuesThatAreNotFiniteAreRefusedByName()
    {
        Use(new TestGround());
        var agent = Spawn(Vector3.Zero);
        agent.GoTo(new(3, 0, 0));
        Action[] abuses =
        [
            () => agent.GoTo(new(float.NaN)),
            () => agent.Teleport(new(float.PositiveInfinity)),
            () => agent.Velocity = new(float.NaN),
            () => agent.Position = new(float.NaN),
            () => agent.Speed = float.NaN,
        ];
        foreach (var abuse in abuses)
        {
            abuse();
            // Each refusal must log exactly one error that holds the object's name. Single also
            // relies on Take removing what earlier turns logged.
            Assert.Contains("Zombie", Assert.Single(Logged.Take(LogLevel.Error)).ToString());
        }

        Run(3);
        // The agent still reaches its first goal, so none of the refused values has changed its
        // course or speed.
        AssertNear(new(3, 0, 0), agent.Position, 0.05f);
    }

    private static void Use(TestGround ground) => new SceneObject("Ground").Add(new WalkSurface(ground.Bake()));

    private static WalkAgent Spawn(Vector3 position) => new SceneObject("Zombie").At(position).Add<WalkAgent>();
}
