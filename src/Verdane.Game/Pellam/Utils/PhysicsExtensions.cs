/*
 * Switches collision between two lists of colliders off or on again, pair by pair, for good or for
 * some seconds. The timed form does nothing until a component runs it with StartRoutine.
 */
namespace Verdane.Game.Pellam;

public static class PhysicsExtensions
{
    public static void IgnoreCollision(this IReadOnlyList<Collider> colliders, IReadOnlyList<Collider> otherColliders, bool ignore = true)
    {
        foreach (var collider in colliders)
        {
            foreach (var other in otherColliders)
            {
                // The lists may overlap or hold destroyed colliders; those pairs are skipped, also
                // when collision is restored after the wait.
                if (collider.Exists() && other.Exists() && collider != other)
                    PhysicsWorld.IgnorePair(collider, other, ignore);
            }
        }
    }

    /// <summary>The steps of a routine.</summary>
    public static IEnumerator<Wait> IgnoreCollisionForSeconds(
        this IReadOnlyList<Collider> colliders, IReadOnlyList<Collider> otherColliders, float seconds)
    {
        colliders.IgnoreCollision(otherColliders);
        yield return Wait.Seconds(seconds);
        colliders.IgnoreCollision(otherColliders, ignore: false);
    }
}
