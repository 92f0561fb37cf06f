/*
 * Probes an unrotated box around this object's position, so the object must be moved to the place
 * in question before asking.
 */
namespace Verdane.Game.World;

/// <summary>Tells whether there is room for a vehicle here.</summary>
public sealed class VehicleSpawnPointChecker : Component
{
    [Wired] internal BoxCollider vehicleSizeCollider;
    internal List<GameTags> collideTags = [];
    internal LayerMask enviroLayerMask;

    public bool IsSpawnPositionAccessibleForVehicle()
    {
        var size = vehicleSizeCollider.Size;
        // Lifted by its full height, the box clears the ground: a height of 2 spans 1 to 3 above
        // the position. Layers in the mask are ignored.
        return !Probe.AnyInBox(Transform.Position + Vector3.Up * size.Y, size / 2, Quaternion.Identity, ~enviroLayerMask, triggers: false);
    }

    public bool HasAnyCollision()
    {
        if (!IsSpawnPositionAccessibleForVehicle())
            return true;

        var found = new Collider[64];
        var count = Probe.OverlapBox(Transform.Position, vehicleSizeCollider.Size / 2, Quaternion.Identity, found);
        return found.Take(count).Any(collider => collider.Object.CompareTag(collideTags));
    }
}
