/*
 * Tests cooldown, angle and chance for a knockback. Asking changes no state here: only
 * RunGetHitAnimation starts the cooldown, so a caller has to run it after a yes. Subclasses
 * override CanRunGetHitAnimation and add conditions to ShouldRunGetHit.
 */
namespace Verdane.Game.Enemies;

/// <summary>Decides whether a hit from the front makes an enemy reel.</summary>
public class EnemyKnockbackAnimatorController
{
    private const int KnockbackHitType = 1;

    internal float knockbackCooldown = 10;
    internal float knockbackProbability = 0.5f;
    internal float hitDotMaxValueToKnockback = 0.8f;

    private float nextPossibleKnockbackTime;

    public virtual bool CanRunGetHitAnimation(Transform enemy, Vector3 hitDirection) => ShouldRunGetHit(enemy, hitDirection);

    /// <summary>
    /// The minus makes a head-on hit positive. For unit vectors, 0.8 allows about 37 degrees to
    /// either side.
    /// </summary>
    public bool IsAngleValid(Transform enemy, Vector3 hitDirection) =>
        -Vector2.Dot(enemy.Forward.XZ, hitDirection.XZ) >= hitDotMaxValueToKnockback;

    public void RunGetHitAnimation(NPCAnimator animator)
    {
        nextPossibleKnockbackTime = Time.Now + knockbackCooldown;
        animator.GetHit(KnockbackHitType);
    }

    public void ResetCooldown() => nextPossibleKnockbackTime = 0;

    /// <summary>
    /// The roll comes last, so it is made only for a hit that could count.
    /// </summary>
    protected bool ShouldRunGetHit(Transform enemy, Vector3 hitDirection) =>
        Time.Now > nextPossibleKnockbackTime && IsAngleValid(enemy, hitDirection) && Rng.Chance(knockbackProbability);
}
