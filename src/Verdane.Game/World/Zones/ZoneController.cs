/*
 * Switches its objects and its neighbours on at once when the player enters, but off only some
 * seconds after they have left, and only if the player's new zone doesn't need them.
 * SetPlayerInRange sets the time for this, OnFrame waits for it, and Switch does the work and
 * drops any pending time.
 */
namespace Verdane.Game.World;

/// <summary>Keeps its objects on while the local player is in this zone or the next. It is enabled exactly while they are on.</summary>
public sealed class ZoneController : Component
{
    internal List<ZoneObjectDisabler> controlledGameObjects = [];
    internal List<ZoneController> adjacentZones = [];

    private float? targetTimeToDeactivate;
    private bool isPlayerInRange;

    public float DelayToDeactivate { get; init; } = 5;

    public void SetPlayerInRange(bool value)
    {
        isPlayerInRange = value;
        if (value)
        {
            ActivateAllObjects();
            ActivateAllAdjacentZones();
            return;
        }

        // If the player has gone from A to its neighbour B, then A stays on when B lists it, while
        // a neighbour of A that B doesn't list gets a time. Should A be left before B is entered,
        // all of them get one, and entering B clears it for B and its neighbours.
        if (ShouldZoneBeDeactivated(this))
            SetDeactivateTime();
        SetDeactivateTimeForAdjacentZones();
    }

    public void ActivateAllObjects() => Switch(isOn: true);

    public void DeactivateAllObjects() => Switch(isOn: false);

    protected override void OnStart()
    {
        DeactivateAllObjects();
        // The player may have been reported in range before the start.
        if (isPlayerInRange)
            ActivateAllObjects();
    }

    protected override void OnFrame()
    {
        // Without a pending time the comparison with null is false, so nothing happens.
        if (targetTimeToDeactivate <= Time.Now && !isPlayerInRange)
            DeactivateAllObjects();
    }

    private void ActivateAllAdjacentZones() => adjacentZones.ForEach(zone => zone.ActivateAllObjects());

    private ZoneController? GetPlayerZone() => adjacentZones.Find(zone => zone.isPlayerInRange);

    /// <summary>Judged from the zone that the player has just left. The one they have gone to stays on, with its neighbours.</summary>
    private bool ShouldZoneBeDeactivated(ZoneController zone) =>
        GetPlayerZone() is not { } playerZone || (zone != playerZone && !playerZone.adjacentZones.Contains(zone));

    private void SetDeactivateTime() => targetTimeToDeactivate = Time.Now + DelayToDeactivate;

    private void SetDeactivateTimeForAdjacentZones()
    {
        foreach (var zone in adjacentZones.Where(ShouldZoneBeDeactivated))
            zone.SetDeactivateTime();
    }

    private void Switch(bool isOn)
    {
        // Comes before the early return, so that a zone which is still on loses its pending time
        // when it is activated again.
        targetTimeToDeactivate = null;
        if (Enabled == isOn)
            return;

        Enabled = isOn;
        foreach (var controlled in controlledGameObjects.Where(controlled => controlled.Exists()))
        {
            if (isOn)
                controlled.EnableObject();
            else
                controlled.DisableObject();
        }
    }
}
