/*
 * Picks a random death clip id for one fall direction, using the other softness list when the
 * wanted one is empty and AnyDeath when both are.
 */
namespace Verdane.Game.Enemies;

/// <summary>The deaths that fall one way.</summary>
public sealed record DeathAnimationsData(HitImpactDirection hitImpactDirection, List<int> deathSoftIds, List<int> deathHardIds)
{
    public int GetRandomAnimationId(bool isSoftDeath)
    {
        var (wanted, other) = isSoftDeath ? (deathSoftIds, deathHardIds) : (deathHardIds, deathSoftIds);
        var ids = wanted.Count > 0 ? wanted : other;
        return ids.Count > 0 ? Rng.Pick(ids) : NPCAnimator.AnyDeath;
    }
}
