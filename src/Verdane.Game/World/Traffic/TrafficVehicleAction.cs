namespace Verdane.Game.World;

/// <summary>What an intersection may tell a vehicle.</summary>
public enum TrafficVehicleAction
{
    Stop = 1,
    Continue = 2,
    GrantPriority = 3,
}
