namespace Verdane.Game.Enemies;

/// <summary>A swing has to be fast to make an enemy reel. Its direction is the weapon's velocity.</summary>
public sealed class EnemyMeleeKnockbackAnimatorController : EnemyKnockbackAnimatorController
{
    internal float minHitVelocity = 7;

    public override bool CanRunGetHitAnimation(Transform enemy, Vector3 hitDirection) =>
        hitDirection.Length() >= minHitVelocity && ShouldRunGetHit(enemy, hitDirection);
}
