namespace Verdane.Game.Enemies;

/// <summary>The test that keeps things from appearing beside a player.</summary>
internal static class PlayerDistances
{
    public static bool AnyWithin(this IReadOnlyList<PlayerController> players, float distance, Vector3 point)
    {
        for (var index = 0; index < players.Count; index++)
        {
            if (Vector3.DistanceSquared(players[index].MovementTransformRoot.Position, point) < distance * distance)
                return true;
        }

        return false;
    }
}
