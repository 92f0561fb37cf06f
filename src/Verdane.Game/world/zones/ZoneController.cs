/*
 * Entering a zone turns it and its neighbours on at once, while leaving only sets a deadline that
 * OnFrame checks later. Both ways end in Switch, which clears the deadline.
 */
namespace Verdane.Game.World;

/// <summary>Keeps its objects on while the local player is in this zone or the next. It is enabled exactly while they are on.</summary>
public sealed class ZoneController : Component
{
    internal float delayToDeactivate = 5;
    internal List<ZoneObjectDisabler> controlledGameObjects = [];
    internal List<ZoneController> adjacentZones = [];

    private float? targetTimeToDeactivate;
    private bool isPlayerInRange;

    public void SetPlayerInRange(bool value)
    {
        isPlayerInRange = value;
        // When the player enters B before leaving A, B is found here, so B and its neighbours stay
        // on and the rest of A's group gets a deadline.
        var playerZone = adjacentZones.Find(zone => zone.isPlayerInRange);
        foreach (var zone in adjacentZones.Prepend(this))
        {
            if (value)
                zone.ActivateAllObjects();
            else if (playerZone is null || (zone != playerZone && !playerZone.adjacentZones.Contains(zone)))
                zone.targetTimeToDeactivate = Time.Now + zone.delayToDeactivate;
        }
    }

    public void ActivateAllObjects() => Switch(isOn: true);

    public void DeactivateAllObjects() => Switch(isOn: false);

    protected override void OnStart()
    {
        // The range may have been set before the start, so the objects go off first and come back
        // on if the player is already here.
        DeactivateAllObjects();
        if (isPlayerInRange)
            ActivateAllObjects();
    }

    protected override void OnFrame()
    {
        // A null deadline compares as false, so nothing happens while none is pending.
        if (targetTimeToDeactivate <= Time.Now && !isPlayerInRange)
            DeactivateAllObjects();
    }

    private void Switch(bool isOn)
    {
        // Cleared before the early return, so entering a zone that is still on cancels its
        // shutdown.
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
