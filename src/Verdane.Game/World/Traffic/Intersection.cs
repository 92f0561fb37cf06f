namespace Verdane.Game.World;

/// <summary>Lets vehicles through its trigger one at a time, in the order they came.</summary>
public sealed class Intersection : Component
{
    private readonly Queue<ITrafficVehicle> vehiclesQueue = new();
    private ITrafficVehicle? crossing;

    public void EnterIntersection(ITrafficVehicle vehicle)
    {
        vehiclesQueue.Enqueue(vehicle);
        if (crossing is null)
            LetNextThrough();
        else
            vehicle.InterveneInBehavior(TrafficVehicleAction.Stop);
    }

    public void ExitIntersection(ITrafficVehicle vehicle)
    {
        vehicle.InterveneInBehavior(TrafficVehicleAction.Continue);
        if (vehicle == crossing)
            LetNextThrough();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.GetInParents<ITrafficVehicle>() is { } vehicle && vehicle != crossing && !vehiclesQueue.Contains(vehicle))
            EnterIntersection(vehicle);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.GetInParents<ITrafficVehicle>() is { } vehicle)
            ExitIntersection(vehicle);
    }

    private void LetNextThrough()
    {
        if (vehiclesQueue.TryDequeue(out crossing))
            crossing.InterveneInBehavior(TrafficVehicleAction.GrantPriority);
    }
}
