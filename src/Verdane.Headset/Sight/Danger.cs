namespace Verdane.Headset;

/// <summary>What has a player keep a gun up.</summary>
internal static class Danger
{
    private const float Distance = 25;

    /// <summary>Whether the player looks at something that can be shot, or one of the dead is close.</summary>
    public static bool IsNear(Sight sight)
    {
        if (sight.IsOnTarget)
            return true;
        if (PlaySpace.Player is not { } player || ZombieManager.Current is not { } enemies)
            return false;
        foreach (var enemy in enemies.Enemies)
        {
            if (enemy is { IsAlive: true, IsAnimal: false }
                && Vector3.DistanceSquared(enemy.Transform.Position, player.Transform.Position) < Distance * Distance)
            {
                return true;
            }
        }

        return false;
    }
}
