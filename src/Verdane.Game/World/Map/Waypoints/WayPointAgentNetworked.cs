/*
 * Spawning sets the deadline and puts the waypoint on the maps; from then on each frame checks the
 * deadline, and only the machine with authority despawns it.
 */
namespace Verdane.Game.World;

/// <summary>A waypoint that the whole room sees for a few seconds. Moving it does not extend its life.</summary>
public sealed partial class WayPointAgentNetworked : NetComponent
{
    [Wired] internal WayPointAgent wayPointAgent;
    internal float timeToDestroyAfterSet = 6;

    private float timeToDestroy;

    public bool IsWaypointPlaced { get; private set; }

    public void UpdatePositionFromOwner(float x, float z) => RPC_UpdateWaypointPosition(x, z);

    public void DestroyWaypoint() => NetObject.Despawn();

    /// <summary>
    /// Only x and z travel. Each machine finds the height on its own terrain through WaypointSpot.
    /// </summary>
    [RemoteCall(CallFrom.Authority, CallTo.All)]
    public void RPC_UpdateWaypointPosition(float x, float z) => Transform.Position = WaypointSpot.At(x, z);

    protected override void OnSpawned()
    {
        IsWaypointPlaced = true;
        // Set here alone, so position updates leave the deadline untouched.
        timeToDestroy = Time.Now + timeToDestroyAfterSet;
        wayPointAgent.StartAddToMapCoroutine();
    }

    protected override void OnDespawned() => IsWaypointPlaced = false;

    protected override void OnFrame()
    {
        if (IsWaypointPlaced && HasAuthority && Time.Now > timeToDestroy)
            DestroyWaypoint();
    }
}
