/*
 * Plays through what goes on around the player without their doing: cars on the ring road, birds
 * and bats, zones that switch off, and Halloween dress. Each scenario starts its own game, brings
 * about a situation by placing cars, enemies or the player, and waits with Until for the outcome,
 * whose timeout is often part of what is tested. The car scenarios share StraightOf, which finds a
 * piece of road where neither a junction nor a bend disturbs the traffic.
 */
namespace Verdane.Scenarios;

public class AmbienceScenarios
{
    private static Flock Overhead => Stage.Find<Flock>()!;

    [Fact]
    public Task CarsKeepToTheRoadSlowForBendsAndWaitForEachOther() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        EnemySteps.KeepOnly(null);
        var cars = Stage.FindAll<CarAI>();
        var starts = cars.ConvertAll(car => car.Transform.Position);
        var speeds = new HashSet<float>();
        var end = Time.Now + 45;
        for (; Time.Now < end; await game.Frames())
            speeds.Add(cars[0].carController.Topspeed);
        // The first car must at some time have had exactly half its highest top speed, as it does
        // when it slows for a bend: 10 if the highest was 20.
        Assert.Contains(speeds.Max() / 2, speeds);
        foreach (var (car, start) in cars.Zip(starts))
        {
            Assert.True(Vector3.Distance(car.Transform.Position, start) > 100);
            Assert.InRange(Roads.Loop.Points.Min(point => Vector3.Distance(point, car.Transform.Position)), 0, Roads.Loop.Width);
        }

        var (ahead, behind) = (cars[0], cars[1]);
        var system = ahead.trafficSystem!;
        var stretch = StraightOf(system);
        // Both cars go onto the same lane, the follower on the first of the three waypoints and
        // the leader on the third.
        behind.PlaceInTraffic(system, stretch[0]);
        ahead.PlaceInTraffic(system, stretch[2]);
        await game.Seconds(0.2f);
        ahead.InterveneInBehavior(TrafficVehicleAction.Stop);
        await game.Until(() => behind.carController.Topspeed == 0);
        // The player comes near only after the follower has stopped, so it is the car ahead that
        // made it stop.
        await game.TeleportTo(ahead.Transform.ToWorldPoint(new(4, 0, -5)));
        await game.Seconds(3);
        game.Screenshot("patrols");
        var halted = behind.Transform.Position;
        // The distance is between the cars' centres, so it includes about a car's length besides
        // the gap.
        Assert.InRange(Vector3.Distance(ahead.Transform.Position, halted), 4.5f, 11.5f);

        ahead.InterveneInBehavior(TrafficVehicleAction.GrantPriority);
        await game.Until(() => Vector3.Distance(behind.Transform.Position, halted) > 20);

        // It waits for whoever stands on the road, without pushing or backing off, and drives on once the way is free.
        ahead.PlaceInTraffic(system, stretch[0]);
        await game.TeleportTo(stretch[2].Transform.Position, facing: stretch[0].Transform.Position);
        await game.Until(() => ahead.carController.Topspeed == 0, timeout: 15);
        game.Screenshot("waiting-car");
        var waiting = ahead.Transform.Position;
        Assert.InRange(Vector3.Distance(waiting, game.Position), 5, 10);
        await game.Seconds(10);
        // Ten seconds in which it moves by no more than half a metre rule out both creeping
        // forward and backing away.
        Assert.InRange(Vector3.Distance(ahead.Transform.Position, waiting), 0, 0.5f);
        await game.TeleportTo(ahead.Transform.ToWorldPoint(new(6, 0, 0)));
        await game.Until(() => Vector3.Distance(ahead.Transform.Position, waiting) > 20, timeout: 10);

        // A slower car sets the pace, until it is within two metres.
        (ahead.Enabled, ahead.carController.Topspeed) = (false, 10);
        // At 2.4 metres the follower takes almost the pace of 10 set by the car ahead. At 1.6
        // metres it must stop, whatever that pace.
        foreach (var (gap, speed) in new[] { (2.4f, 9.95f), (1.6f, 0) })
        {
            // Both cars are put back before every check, so the gap stays the same until the
            // follower has taken its speed from it.
            await game.Until(() =>
            {
                behind.PlaceInTraffic(system, stretch[0]);
                var (bumper, length) = (behind.raycastAnchor!.LocalPosition.Z, ahead.Require<BoxCollider>().Size.Z);
                ahead.Transform.Pose = behind.Transform.Pose;
                // The gap runs from the follower's ray anchor to the leader's tail. With the
                // anchor at 2, a gap of 2.4 and a length of 4, the centres are 6.4 metres apart.
                ahead.Transform.Position += behind.Transform.Forward * (bumper + gap + length / 2);
                ahead.carController.Halt();
                return MathF.Abs(behind.carController.Topspeed - speed) < 0.001f;
            });
            Assert.Equal(10, ahead.carController.Topspeed);
        }

        // With its nose to the side of a wreck, it has to back out to get round.
        var wreck = Places.FuelStop.Center + new Vector3(-1.5f, 0, -7.6f);
        await game.TeleportTo(Places.FuelStop.Arrival.Position);
        // Placing the car in traffic gives it a waypoint to drive for; the next line then moves it
        // to face the wreck. Its height comes from the player, who therefore has to be there
        // already.
        behind.PlaceInTraffic(system, system.segments[0].waypoints.MinBy(spot => Vector3.Distance(spot.Transform.Position, wreck))!);
        behind.Transform.Pose = new Pose((wreck + Vector3.Back * 3.6f) with { Y = game.Position.Y + 0.3f }, Quaternion.Identity);
        await game.Until(() => Vector3.Distance(behind.Transform.Position, wreck) > 18, timeout: 30);

        var upset = cars[2];
        Place[] ends = [Places.Shore, Places.Lighthouse];
        // The player goes to whichever of the two places is farther from the car.
        await game.TeleportTo(ends.MaxBy(end => Vector3.Distance(end.Center, upset.Transform.Position))!.Center);
        // A shorter halt is enough to count as stranded, which keeps the wait below short.
        Stage.Find<StrandedCars>()!.longestHalt = 2;
        upset.Transform.Rotation *= Quaternion.FromEuler(0, 0, 180);
        // Being upright is not enough: the car must also be driving again.
        await game.Until(() => upset.Transform.Up.Y > 0.9f && upset.carController.Require<Body>().Velocity.Length() > 3, timeout: 60);
    });

    [Fact]
    public Task ACarRunsDownWhatWalksOnTheRoadAndDrivesOn() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        EnemySteps.KeepOnly(null);
        await game.Toughen();
        var car = Stage.Find<CarAI>()!;
        var stretch = StraightOf(car.trafficSystem!);
        var (ahead, crossing) = (stretch[0].DirectionToNext.Normalized, stretch[1].Transform.Position);
        // The direction of the road turned by 90 degrees points to its side, so the player stands
        // six metres off the lane.
        await game.TeleportTo(crossing + Quaternion.FromYaw(-90) * ahead * 6);
        var crowd = new List<EnemyStats>();
        foreach (var kind in new[] { EnemyTemplates.Basic, EnemyTemplates.Sprinter, EnemyTemplates.Colossus, EnemyTemplates.Armored })
        {
            // The count is read before the enemy is added, so they stand at 0, 1.5, 3 and 4.5
            // metres along the road.
            crowd.Add(await game.Raise(kind, crossing + ahead * crowd.Count * 1.5f));
            crowd[^1].Require<AggroController>().Enabled = false;
        }

        car.PlaceInTraffic(car.trafficSystem!, stretch[0]);
        // Exactly one may survive; if the car killed all four, this would time out. Which one it
        // was is checked below: index 2 is the colossus.
        await game.Until(() => crowd.Count(walker => walker.IsAlive) == 1, timeout: 15);
        game.Screenshot("run-down");
        await game.Until(() => Vector3.Distance(car.Transform.Position, crossing) > 20, timeout: 8);
        Assert.True(crowd[2].IsAlive);
        Assert.InRange(car.Transform.Up.Y, 0.95f, 1);
        // The visible body has been thrown, while the enemy's own transform marks where it was
        // hit.
        Assert.InRange(Vector3.Distance(crowd[0].Require<EnemyCorpseFlight>().animator.Transform.Position, crowd[0].Transform.Position), 1, 8);
    });

    [Fact]
    public Task BirdsPerchUntilAShotBatsFlyByNightAndZonesFollowThePlayer() => Scenario.Run(async game =>
    {
        await game.PlaySolo();
        EnemySteps.KeepOnly(null);
        // Inactive zones are searched too, because the lake's may be off while the player is
        // elsewhere.
        var lake = Stage.FindAll<ZoneController>(includeInactive: true).Single(zone => zone.Object.Name == Places.Lake.Name);
        await game.TeleportTo(Places.Lake.Center);
        var pistol = await game.DrawPistol();
        var spots = lake.GetInChildren<LandingSpotGroup>()!.spots;
        await game.Until(() => Stage.FindAll<FlockBird>().Count(IsPerched) >= 2, timeout: 90);
        game.Screenshot("birds");
        // The list is kept so that the check after the shot follows these same birds.
        var perched = Stage.FindAll<FlockBird>().FindAll(IsPerched);
        // With the landing spots switched off, a bird that was scared away is not given a new
        // perch during the check.
        lake.GetInChildren<LandingSpotGroup>()!.Enabled = false;
        var rounds = pistol.BulletsInMag;
        // The key is held until a round has left the magazine, so the short time limit below
        // counts from a real shot.
        await game.Hold(Key.K, until: () => pistol.BulletsInMag < rounds);
        await game.Until(() => spots.TrueForAll(spot => spot.IsFree) && !perched.Exists(IsPerched), timeout: 0.35f);

        // A night that ends before the bats have come must not bring them by day.
        await game.SetTime(22);
        await game.SetTime(9);
        // A switch to bats that was still pending from the short night would show within these ten
        // seconds.
        await game.Seconds(10);
        Assert.Equal(FlierKind.Bird, Overhead.kind);
        await game.SetTime(22);
        await game.Until(() => Overhead.kind == FlierKind.Bat);
        await game.Seconds(8);
        game.Screenshot("bats");
        await game.Frames();

        await game.TeleportTo(Places.Camp.Center);
        await game.Seconds(4.3f);
        // The zone stays on for a while after the player has left and goes off about five seconds
        // later, not at once.
        Assert.True(lake.Enabled);
        await game.Until(() => !lake.Enabled, timeout: 1);

        // A player who ends up below the ground has to be brought back above it.
        game.Player.MoveToPosition(Places.Camp.Center with { Y = -25 });
        await game.Until(() => game.Position.Y > 0);
    });

    [Fact]
    public Task HalloweenDressesThePlacesAndTheDead() => Scenario.Run(async game =>
    {
        await game.ReachMenu();
        // The season is set between the menu and the start of the game, so that the world is made
        // with it in force.
        SeasonEventDetector.CurrentSeasonType = SeasonEventType.Halloween;
        await game.PlaySolo();
        await game.Toughen();
        await game.SetTime(22);
        var heads = new List<SceneObject>();
        // Not every zombie wears the first of these heads, so up to sixty are raised one after
        // another, and those without it are removed again.
        for (var tries = 0; tries < 60 && !heads.Exists(head => head.IsActive); tries++)
        {
            var zombie = await game.Raise(EnemyTemplates.Basic, game.Position + Vector3.Forward * 4);
            heads = zombie.Require<SeasonEventZombieHeads>().heads[0].Heads;
            if (!heads[0].IsActive)
                zombie.NetObject.Despawn();
        }

        Assert.True(heads[0].IsActive);
        await game.Seconds(2.5f);
        game.Screenshot("halloween");
        await game.Frames();

        var ghost = Nearby.Nearest<MoveObjToPosition>(game.Position);
        await game.TeleportTo(ghost.Transform.Position);
        await game.Until(() => Vector3.Distance(ghost.Transform.Position, ghost.targetPos) < 0.01f);
    });

    /// <summary>Three waypoints well away from the junctions, which would send a stopped car on.</summary>
    private static List<Waypoint> StraightOf(TrafficSystem system)
    {
        // The runs are taken from the first segment. With ten waypoints they start at 0 to 5,
        // which leaves out the last two. Of those whose middle waypoint is over 35 metres from
        // every junction, the one that turns least is chosen. There must be at least one, or the
        // result is null.
        var lane = system.segments[0].waypoints;
        return Enumerable.Range(0, lane.Count - 4).Select(index => lane.GetRange(index, 3))
            .Where(run => system.intersections.TrueForAll(
                junction => Vector3.Distance(junction.Transform.Position, run[1].Transform.Position) > 35))
            .MinBy(run => Vector3.Angle(run[0].DirectionToNext, run[1].DirectionToNext))!;
    }

    private static bool IsPerched(FlockBird bird) =>
        bird.Spot is { } spot && Vector3.Distance(spot.Transform.Position, bird.Transform.Position) < 0.05f;
}
