namespace Verdane.Game.World;

/// <summary>A vehicle that obeys intersections.</summary>
public interface ITrafficVehicle
{
    void InterveneInBehavior(TrafficVehicleAction action);
}
