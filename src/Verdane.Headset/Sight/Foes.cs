namespace Verdane.Headset;

/// <summary>Who can be hurt.</summary>
internal static class Foes
{
    /// <summary>How far beside the line of sight somebody may stand who is struck at.</summary>
    private const float Leeway = 0.4f;

    /// <summary>Whether a gun may be put to it. That goes for what can be shot to pieces, too.</summary>
    public static bool IsTarget(Collider collider) =>
        collider.GetInParents<PlayerHealth>() is not null
            ? PlayerDamage.IsAllowed
            : collider.GetInParents<Health>() is not null || collider.GetInParents<IEnemyStats>() is not null;

    /// <summary>Where a blow meets somebody past whom the player only just looks.</summary>
    public static Vector3? FindBeside(Ray line, float length)
    {
        var (best, least) = (default(Vector3?), float.PositiveInfinity);
        foreach (var collider in Nearby.Along(line, length, Leeway, triggers: false))
        {
            if (!IsToBeStruck(collider))
                continue;
            var middle = collider.Bounds.Center;
            var passed = line.At(Vector3.Dot(middle - line.Origin, line.Direction));
            var nearest = collider.ClosestPoint(passed);
            var beside = Vector3.Distance(nearest, passed);

            // At the height of the look, or a blow past somebody's ear would go for their belt.
            if (beside < least)
                (best, least) = (middle with { Y = nearest.Y }, beside);
        }

        return best;
    }

    private static bool IsToBeStruck(Collider collider) => collider.GetInParents<IHealthStats>() switch
    {
        { IsAlive: false } => false,
        IEnemyStats or TargetDummyHealth => true,
        PlayerHealth => PlayerDamage.IsAllowed && !Sight.IsOwn(collider),
        _ => false,
    };
}
