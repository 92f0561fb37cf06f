/*
 * Tests the built island for places that players or the dead couldn't reach, stand in or pass.
 * xUnit makes a new instance for each test, so each one gets an island of its own from the
 * constructor. Most tests gather points from the plan and pass them through IsBlocked, which asks
 * the colliders, or IsReachable, which asks the walk mesh. AssertNone then names the points that
 * failed.
 */
namespace Verdane.Content.Tests;

public sealed class IslandTests : EngineTest
{
    private static readonly LayerMask Scenery = LayersConverter.GetLayerMask(LayerType.WorldCollision);

    private readonly BuiltIsland built;

    public IslandTests()
    {
        built = Island.Build(new SceneObject("Island"));
        // Lets the engine take one step with the new island before a test probes it.
        Step();
    }

    private static IEnumerable<Anchor> Anchors => Enum.GetValues<AnchorKind>().SelectMany(Island.Anchors);

    [Fact]
    public void NoAnchorIsInsideSceneryOrWater() => AssertNone(Anchors.Where(anchor =>
        !anchor.IsArea && (IsBlocked(anchor.Position, 0.45f) || Island.Plan.Ground.DepthAt(anchor.Position.XZ) > 0)));

    /// <summary>
    /// The point 2.5 ahead of the anchor has to lie in the rock, and the walk mesh has to come
    /// within 0.6 of the point 6 above it, with a route there from the camp.
    /// </summary>
    [Fact]
    public void AClimbingWallStandsAheadOfItsAnchorWithGroundOnTop() => Assert.All(Island.Anchors(AnchorKind.ClimbingWall), wall =>
    {
        var inside = wall.Pose * new Vector3(0, 0, 2.5f);
        Assert.True(IsBlocked(inside, 0.3f));
        Assert.False(Island.IsClear(inside));
        Assert.True(IsReachable(inside + Vector3.Up * 6), wall.ToString());
    });

    /// <summary>
    /// Tries the spot where someone would stand: the first clear one of an area, one unit ahead of
    /// a stash, safe or barrel, and a little further from a campfire.
    /// </summary>
    [Fact]
    public void EveryAnchorCanBeWalkedToFromTheCamp() => AssertNone(Anchors.Where(anchor => !IsReachable(anchor switch
    {
        { IsArea: true } => SpotsOf(anchor)[0],
        { Kind: AnchorKind.Stash or AnchorKind.Safe or AnchorKind.WaterBarrel } => anchor.Pose * Vector3.Forward,
        { Kind: AnchorKind.Campfire } => anchor.Pose * (Vector3.Forward * 1.3f),
        _ => anchor.Position,
    })));

    [Fact]
    public void TheDeadWakeWhereTheyCanWalkOn() =>
        AssertNone(Places.All.Select(place => Refuges.Near(place.Arrival.Position)).Where(refuge => !IsReachable(refuge)));

    /// <summary>
    /// An area needs eight clear spots, each with the walk mesh within 0.6 of it.
    /// </summary>
    [Fact]
    public void AreasHaveRoomForACrowdOnTheMesh() => AssertNone(Anchors.Where(anchor => anchor.IsArea).Where(area =>
        SpotsOf(area) is var spots
            && (spots.Count < 8 || spots.Any(spot => IsBlocked(spot, 0.4f) || !WalkWorld.TryNearest(spot, 0.6f, out _)))));

    [Fact]
    public void TheLanesOfTheLoopAreClearAndSideRoadsJoinIt()
    {
        // With lanes 1.75 to either side and a radius of 1.2, this sweeps from 0.55 to 2.95 from
        // the middle of the road.
        AssertNone(Roads.Loop.Lane(1.75f).Concat(Roads.Loop.Lane(-1.75f)).Where(point => IsBlocked(point, 1.2f)));
        // A side road joins only if its first point equals one of the loop's points, as being
        // close isn't enough.
        AssertNone(Roads.SideRoads.Where(road => !Roads.Loop.Points.Contains(road.Points[0])).Select(road => road.Name));
    }

    [Fact]
    public void DoorsFillTheirDoorwaysUntilTheyAreSwungInwards()
    {
        foreach (var house in built.Houses.Where(house => house.Doors.Count > 0))
        {
            var room = new Pose(house.Root.Transform.Position, house.Root.Transform.Rotation);
            // The doorway is in the wall at the far Z end of the interior. IsShut casts a line
            // through it from one unit outside to one unit inside, and is asked again after the
            // door has turned.
            var doorway = room * new Vector3(0, 1, house.Interior.Max.Z);
            bool IsShut() => Probe.CastLine(doorway + room.Forward, doorway - room.Forward, out _);

            Assert.True(IsShut(), house.Root.Name);
            house.Doors[0].Turned(95);
            Assert.False(IsShut(), house.Root.Name);
            // Brings the middle of the turned door into the space of the house, where it lies
            // within the interior only if the door swung inwards.
            Assert.True(house.Interior.Contains(room.Inverted * house.Doors[0].Get<Collider>()!.Bounds.Center), house.Root.Name);
        }
    }

    [Fact]
    public void TheGroundIsSolidWhereItIsSaidToBeAndTheSeaIsFencedOff()
    {
        var terrain = LayersConverter.GetLayerMask(LayerType.WorldCollisionTerrain);
        foreach (var spot in Island.ClearSpots(Vector3.Zero, 300, 100))
        {
            Assert.True(Probe.CastRay(spot + Vector3.Up * 5, Vector3.Down, out var ground, 10, terrain));
            AssertNear(spot, ground.Point, 0.01f);
            // Casts from the spot straight away from the middle of the island, where a barrier for
            // players has to stand within 400.
            Assert.True(Probe.CastRay(spot, spot.Flat, out _, 400, LayersConverter.GetLayerMask(LayerType.CollideOnlyWithPlayer)));
        }
    }

    /// <summary>
    /// Heights, anchors and marks have to match in value and order, so any chance in the planning
    /// must come out the same each time.
    /// </summary>
    [Fact]
    public void PlanningAgainGivesTheSameIsland()
    {
        var (once, again) = (IslandPlan.Draw(_ => { }), IslandPlan.Draw(_ => { }));

        Assert.True(again.Ground.Heights.SequenceEqual(once.Ground.Heights));
        Assert.True(again.Anchors.SequenceEqual(once.Anchors));
        Assert.True(again.Scenery.Marks.SequenceEqual(once.Scenery.Marks));
    }

    private static IReadOnlyList<Vector3> SpotsOf(Anchor area) => Island.ClearSpots(area.Position, area.Radius, 8);

    /// <summary>
    /// The sphere's lowest point is 0.35 above the feet, so low bumps don't count. A radius of 0.45
    /// covers heights from 0.35 to 1.25.
    /// </summary>
    private static bool IsBlocked(Vector3 feet, float radius) => Probe.AnyInSphere(feet + Vector3.Up * (radius + 0.35f), radius, Scenery);

    /// <summary>
    /// The goal may be up to 0.6 off the mesh, but the route from the camp has to be complete, as a
    /// partial one doesn't count.
    /// </summary>
    private static bool IsReachable(Vector3 goal) =>
        WalkWorld.TryNearest(goal, 0.6f, out var onMesh)
        && WalkWorld.FindRoute(Places.Camp.Arrival.Position, onMesh, new Route()) == RouteStatus.Complete;

    /// <summary>
    /// Comparing with an empty string makes a failure print every offender and not just the first.
    /// </summary>
    private static void AssertNone<T>(IEnumerable<T> offenders) => Assert.Equal("", string.Join('\n', offenders));
}
