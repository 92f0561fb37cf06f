/*
 * Tells whether a position lies within half a millimetre of a waypoint.
 */
namespace Verdane.Game.VrWeapons;

internal static class SlidePath
{
    private const float Closeness = 0.0005f;

    public static bool IsAt(Vector3 position, Vector3 waypoint) => Vector3.DistanceSquared(position, waypoint) <= Closeness * Closeness;
}
