namespace Verdane.Game.Hud;

/// <summary>Finds places for markers on the route to the navigation target.</summary>
internal static class MarkerPlaces
{
    /// <summary>The point where a route first gets this far from the player, if it does.</summary>
    public static Vector3? PointAhead(ReadOnlySpan<Vector3> route, Vector3 player, float distance)
    {
        for (var index = 1; index < route.Length; index++)
        {
            var (from, to) = (route[index - 1], route[index]);
            if (Vector3.Distance(to, player) > distance)
                return Vector3.Mix(from, to, Scalar.Clamp01((distance - Vector3.Distance(from, player)) / Vector3.Distance(from, to)));
        }

        return null;
    }
}
