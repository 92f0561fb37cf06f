/*
 * Bakes small grounds into walk meshes and checks the routes, nearest points and agents that
 * depend on them. Most tests build a TestGround or a WalkGeometry, bake it, and then ask either a
 * RouteFinder, which writes its answer into the shared route, or the mesh itself. PointsAlong
 * turns the corners of a route into closely spaced samples, so that a test can check the way
 * between corners too. Grounds may be turned by a yaw, and their At and Unturned methods convert
 * between plain and turned coordinates.
 */
namespace Verdane.Engine.Tests.Navigation;

public sealed class RouteTests : EngineTest
{
    /// <summary>
    /// Find overwrites this route, so a test has to check one result before it asks for the next.
    /// </summary>
    private readonly Route route = new();

    [Fact]
    public void ARouteIsStraightInTheOpenAndGoesRoundABuilding()
    {
        var finder = new RouteFinder(new TestGround().Box(new(-4, 0, -4), new(4, 5, 4)).Bake());

        Assert.Equal(RouteStatus.Complete, finder.Find(new(-18, 0, 6), new(17, 0, 18), route));
        // Two corners are just the start and the end. The line passes x = -4 at z = 10.8, well
        // clear of the box, which ends at z = 4.
        Assert.Equal(2, route.CornerCount);

        Assert.Equal(RouteStatus.Complete, finder.Find(new(-10, 0, 0), new(10, 0, 0), route));
        // The shortest way round the bare box touches two of its corners: 7.21 + 8 + 7.21 = 22.42
        // m. The upper bound leaves room for keeping some distance from the walls.
        Assert.InRange(route.Length, 22.4f, 23.6f);
        // The larger of |x| and |z| measures how far out a point is from the square box, whose
        // sides are at 4, so every sample must stay 0.15 m clear of them.
        Assert.All(PointsAlong(route), point => Assert.True(MathF.Max(MathF.Abs(point.X), MathF.Abs(point.Z)) > 4.15f, $"{point}"));
    }

    [Fact]
    public void DoorsAndStairsAreFoundHoweverTheHouseIsTurned()
    {
        for (var yaw = 0; yaw < 180; yaw += 3)
        {
            // The door slides along the wall as the house turns, from x = -5 at 0 degrees to about
            // -2.7 at 177.
            var ground = new TestGround(yaw).WallWithDoor(doorX: -5 + yaw * 0.013f).DeckWithStairs();
            var status = new RouteFinder(ground.Bake()).Find(ground.At(5, 0, -8), ground.At(2, 3, 10), route);

            Assert.True(status == RouteStatus.Complete, $"No way at {yaw} degrees.");
            AssertNear(ground.At(2, 3, 10), route[route.CornerCount - 1], 0.05f);
            // Samples are turned back first, so the wall lies at z = 0 for every yaw and its
            // thickness is 0.1 m to each side.
            var inWall = PointsAlong(route).Select(ground.Unturned).Where(point => MathF.Abs(point.Z) < 0.1f).ToList();
            // Without this, a route with no sample inside the wall would pass the next check
            // unexamined.
            Assert.NotEmpty(inWall);
            Assert.All(inWall, point => Assert.InRange(point.X - (-5 + yaw * 0.013f), -0.5f, 0.5f));
        }
    }

    [Fact]
    public void ARouteTowardsAnotherIslandIsPartialAndOneToNowhereIsInvalid()
    {
        // The floor ends at x = 20 and the island starts at x = 25, both with their tops at y = 0,
        // so only the gap keeps them apart.
        var finder = new RouteFinder(new TestGround().Box(new(25, -1, -5), new(35, 0, 5)).Bake());

        Assert.Equal(RouteStatus.Partial, finder.Find(new(0, 0, -10), new(30, 0, 2), route));
        AssertNear(new(19.7f, 0, 2), route[route.CornerCount - 1], 0.3f);

        Assert.Equal(RouteStatus.Invalid, finder.Find(Vector3.Zero, new(200, 0, 0), route));
        // The route still held the corners of the partial answer, so a failed search has to empty
        // it.
        Assert.Equal(0, route.CornerCount);
    }

    [Theory]
    [InlineData(2, 0.5f, 9, 0f)] // under the deck
    [InlineData(2, 2.6f, 9, 3f)] // the deck
    [InlineData(-10, 0, -10, null)] // inside a solid block
    [InlineData(10, 1.5f, -10, null)] // a table top
    [InlineData(-10, 0, 10, null)] // under a low roof
    public void TheNearestPointIsOnTheRightFloor(float x, float y, float z, float? floor)
    {
        var mesh = new TestGround().DeckWithStairs()
            .Box(new(-14, -0.5f, -14), new(-6, 6, -6))
            .Box(new(9.2f, 0, -10.8f), new(10.8f, 1.5f, -9.2f))
            .Box(new(-14, 1.4f, 6), new(-6, 1.6f, 14))
            .Bake();

        Assert.Equal(floor is not null, mesh.TryNearest(new(x, y, z), 1, out var nearest));
        // When nothing is found, floor is null and the point asked for must come back unchanged.
        AssertNear(new(x, floor ?? y, z), nearest, 0.02f);
    }

    [Theory]
    [InlineData(35, true)]
    [InlineData(55, false)]
    public void OnlyGentleSlopesAreWalkable(float degrees, bool isWalkable)
    {
        var rise = MathF.Tan(degrees * Scalar.ToRadians);
        var geometry = new WalkGeometry();
        // Two triangles form one sloping square. At 35 degrees it climbs 0.70 m per metre, at 55
        // degrees 1.43 m.
        geometry.Add([new(0, 0, 0), new(20, 20 * rise, 0), new(20, 20 * rise, 20), new(0, 0, 20)], [0, 1, 2, 0, 2, 3]);

        Assert.Equal(isWalkable, WalkMeshBaker.Bake(geometry).TryNearest(new(7.3f, 7.3f * rise, 11), 0.08f, out _));
    }

    [Fact]
    public void BakingRepeatsExactlyAndSurvivesTheCache()
    {
        var ground = new TestGround(20).WallWithDoor().DeckWithStairs();
        var bytes = WalkMeshCache.ToBytes(ground.Bake());

        Assert.Equal(bytes, WalkMeshCache.ToBytes(WalkMeshCache.GetOrBake("ground", ground.Geometry)));
        // Half of the bytes must be refused with an exception rather than read as a smaller mesh.
        Assert.Throws<InvalidDataException>(() => WalkMeshCache.FromBytes(bytes.AsSpan(0, bytes.Length / 2)));
        ground.Box(new(8, 0, -9), new(9, 3, -8));
        // The name is the same but a box has been added, so the cache may not answer by name
        // alone.
        Assert.NotEqual(bytes, WalkMeshCache.ToBytes(WalkMeshCache.GetOrBake("ground", ground.Geometry)));
    }

    [Fact]
    public void OnlySolidStaticCollidersAreBaked()
    {
        var root = new SceneObject("Scenery");
        root.Add(new TerrainCollider(new float[21 * 21], 21, 2));
        root.Child("Tree").At(5, 1, 5).Add(new CapsuleCollider { Radius = 0.5f, Height = 6 });
        root.Child("Zone").At(10, 0.5f, 5).Add(new BoxCollider { IsTrigger = true });
        root.Child("Crate").At(15, 0.5f, 5).Add<BoxCollider>().Object.Add<Body>();
        root.Child("Hidden").At(20, 0.5f, 5).Inactive().Add<BoxCollider>();
        root.Child("Other layer").At(25, 0.5f, 5).OnLayer(3).Add<BoxCollider>();
        root.Child("Speck").At(30, 0, 5).Scaled(0).Add<BoxCollider>();
        var geometry = new WalkGeometry();

        // The mask takes in every layer but 3, which leaves out the box at x = 25.
        geometry.AddStaticColliders(root, ~LayerMask.Of(3));
        var mesh = WalkMeshBaker.Bake(geometry);

        // Probes the ground at x = 5, 10, up to 35 and lists where none is found. Only the tree at
        // 5 may block it; the trigger, the moving crate, the inactive, the masked and the
        // zero-sized box must leave no hole.
        Assert.Equal([5], Enumerable.Range(1, 7).Select(i => i * 5).Where(x => !mesh.TryNearest(new(x, 0, 5), 0.1f, out _)));
    }

    [Fact]
    public void DegenerateGeometryBakesToNothing()
    {
        var geometry = new WalkGeometry();
        // The indices give a triangle of one repeated point, one with two equal corners, one with
        // a corner that is not a number, and a single index left over.
        geometry.Add([Vector3.Zero, Vector3.One, new(float.NaN)], [0, 0, 0, 0, 1, 1, 0, 1, 2, 0]);

        // With an unlimited search distance any walkable piece would be found, so false means that
        // the mesh is empty.
        Assert.False(WalkMeshBaker.Bake(geometry).TryNearest(Vector3.Zero, float.PositiveInfinity, out _));
    }

    [Fact]
    public void AgentsReachRandomPlacesInAClutteredYard()
    {
        var random = new RandomStream(7);
        var ground = new TestGround(17).WallWithDoor(-5).DeckWithStairs();
        for (var i = 0; i < 120; i++)
        {
            // Pillars start at z = -3 at the latest and are at most 1.2 m deep, so they end by z =
            // -1.8 and never block the door in the wall at z = 0.
            var corner = new Vector3(random.Range(-19f, 19f), 0, random.Range(-19f, -3f));
            ground.Box(corner, corner + new Vector3(random.Range(0.2f, 1.2f), 4, random.Range(0.2f, 1.2f)));
        }

        new SceneObject("Ground").Add(new WalkSurface(ground.Bake()));
        var agents = Enumerable.Range(0, 200).Select(_ => new SceneObject("Agent").At(Anywhere()).Add<WalkAgent>()).ToList();
        foreach (var agent in agents)
        {
            (agent.AvoidsOthers, agent.BrakesEarly, agent.Speed) = (false, random.Chance(0.5f), random.Range(2.5f, 6f));
            Assert.True(agent.GoTo(Anywhere()));
        }

        Run(40, fps: 30);

        // Agents whose goal can't be reached must also finish their partial routes; only those
        // with a complete route are held to their destination below.
        Assert.All(agents, agent => Assert.False(agent.HasRoute, $"Stuck at {agent.Position}, heading for {agent.NextCorner}."));
        Assert.All(
            agents.Where(agent => agent.RouteStatus == RouteStatus.Complete),
            agent => AssertNear(agent.Destination, agent.Position, 0.25f));

        Vector3 Anywhere() => ground.At(random.Range(-19f, 19f), random.Range(0f, 2f), random.Range(-19f, 19f));
    }

    /// <summary>
    /// Yields 200 points per leg, from its first corner up to just short of its second, so the very
    /// last corner is left out. The route needs at least one corner, since Enumerable.Range throws
    /// on a negative count.
    /// </summary>
    private static IEnumerable<Vector3> PointsAlong(Route route) =>
        from leg in Enumerable.Range(1, route.CornerCount - 1)
        from share in Enumerable.Range(0, 200)
        select Vector3.Lerp(route[leg - 1], route[leg], share / 200f);
}
