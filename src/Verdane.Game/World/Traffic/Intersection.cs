namespace Verdane.Game.World;

/// <summary>Lets vehicles through its trigger one at a time, in the order they came.</summary>
public sealed class Intersection : Component
{
    /// <summary>The first may cross, and the others wait.</summary>
    private readonly List<ITrafficVehicle> vehicles = [];

    public void EnterIntersection(ITrafficVehicle vehicle)
    {
        vehicles.Add(vehicle);
        vehicle.InterveneInBehavior(vehicles.Count == 1 ? TrafficVehicleAction.GrantPriority : TrafficVehicleAction.Stop);
    }

    /// <summary>Lets the next vehicle go. It also has to be called for one that is taken away before its turn.</summary>
    public void ExitIntersection(ITrafficVehicle vehicle)
    {
        vehicle.InterveneInBehavior(TrafficVehicleAction.Continue);
        vehicles.Remove(vehicle);
        vehicles.FirstOrDefault()?.InterveneInBehavior(TrafficVehicleAction.GrantPriority);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.GetInParents<ITrafficVehicle>() is { } vehicle && !vehicles.Contains(vehicle))
            EnterIntersection(vehicle);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.GetInParents<ITrafficVehicle>() is { } vehicle)
            ExitIntersection(vehicle);
    }
}
