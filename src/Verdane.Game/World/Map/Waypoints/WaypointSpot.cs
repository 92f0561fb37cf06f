namespace Verdane.Game.World;

/// <summary>Stands waypoints on the terrain. A map knows no heights, and a pin at sea level would be seen far from its place.</summary>
internal static class WaypointSpot
{
    private const float AboveAnyPeak = 500;

    public static Vector3 At(float x, float z)
    {
        var terrain = LayersConverter.GetLayerMask(LayerType.WorldCollisionTerrain);
        return Probe.CastRay(new Vector3(x, AboveAnyPeak, z), Vector3.Down, out var hit, layers: terrain) ? hit.Point : new Vector3(x, 0, z);
    }
}
