namespace Verdane.Game.World;

/// <summary>Puts a car that is overturned, stuck or fallen out of the world back on the road, where its player sees neither place.</summary>
public sealed class StrandedCars : Component
{
    private const float SecondsBetweenLooks = 5;
    private const float StandingMetres = 1;
    private const float MetresInSight = 90;

    [Wired] internal VehicleSpawnPointChecker room;
    internal List<CarAI> cars = [];

    /// <summary>Longer than any junction keeps a car waiting.</summary>
    internal float longestHalt = 45;

    private readonly Dictionary<CarAI, (Vector3 Place, float Since)> halts = [];

    protected override void OnStart() => CallEvery(SecondsBetweenLooks, () => cars.ForEach(LookAfter));

    private static bool IsInSight(Vector3 place) =>
        PlayerIdentity.LocalPlayerInstance is { } player
        && Vector3.Distance(player.movementTransformRoot.Position, place) < MetresInSight;

    private void LookAfter(CarAI car)
    {
        var place = car.Transform.Position;
        if (!halts.TryGetValue(car, out var halt) || (halt.Place - place).Flat.Length() > StandingMetres)
            halts[car] = (place, Time.Now);
        else if (Time.Now - halt.Since > longestHalt && !IsInSight(place))
            PutBack(car, car.trafficSystem!);
    }

    /// <summary>Starts a car anew somewhere on the roads. If there is no room now, there will be at the next look.</summary>
    private void PutBack(CarAI car, TrafficSystem system)
    {
        if (car.Lane?.GetRandomAvailableWwaypoint(countFromEdges: 1) is not { } start)
            return;

        room.Transform.Position = start.Transform.Position;
        if (!IsInSight(start.Transform.Position) && !room.HasAnyCollision())
            car.PlaceInTraffic(system, start);
    }
}
