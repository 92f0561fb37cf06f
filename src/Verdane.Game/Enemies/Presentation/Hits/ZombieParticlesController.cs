/*
 * Shows particles in answer to the hit and death events of health. For a hit, FindWound first
 * chooses the place, and without one nothing is shown; particlePlaybackMode then decides how the
 * emitter is used. A death uses the emitter if there is one and otherwise wakes a scene object.
 */
namespace Verdane.Game.Enemies;

/// <summary>The blood of hits and of the death.</summary>
public sealed class ZombieParticlesController : Component
{
    [Wired] internal Health health;
    internal SceneObject? deathParticlesGameObject;
    internal ParticleEmitter? deathParticles;
    internal ParticleEmitter? hitParticles;
    internal Transform? hitParticlesPosition;
    internal ParticlePlaybackMode particlePlaybackMode;
    internal float offsetInShotDirection;
    internal int amountOfLittleParticlesOnHit = 125;
    internal int maxParticleCount = 50;

    public enum ParticlePlaybackMode
    {
        Emit = 0,
        Play = 1,
    }

    protected override void OnCreate()
    {
        health.OnDeath += ShowDeath;
        health.OnReceiveDamage += ShowHit;
    }

    protected override void OnDisable()
    {
        // Clears what is still in the air, so that it does not show when the enemy is enabled
        // again.
        hitParticles?.StopAndClear();
        deathParticles?.StopAndClear();
    }

    private void ShowHit(DamageInfo hit)
    {
        if (hitParticles is null || FindWound(hit) is not { } point)
            return;

        // Play leaves the emitter where it is and ignores the point. Emit puts the burst on the
        // wound, but the limit is checked before it: with the defaults, 49 live particles still
        // let 125 more follow.
        if (particlePlaybackMode == ParticlePlaybackMode.Play)
            hitParticles.Play();
        else if (hitParticles.ParticleCount < maxParticleCount)
            hitParticles.Emit(amountOfLittleParticlesOnHit, point);
    }

    private Vector3? FindWound(DamageInfo hit)
    {
        // The point is drawn back against the direction of the hit by the offset. Crushing and
        // slashing hits use the fixed place instead, and if that is unset the null makes ShowHit
        // give up.
        if (hit.damageType is not (DamageType.Crushing or DamageType.Slashing))
            return hit.hitPosition - hit.direction.GetValueOrDefault().Normalized * offsetInShotDirection;

        if (hitParticlesPosition is null)
            Log.Error("Hit particles position is not set in this zombie", this);

        return hitParticlesPosition?.Position;
    }

    private void ShowDeath(DamageInfo hit)
    {
        if (deathParticles is not null)
        {
            deathParticles.Play();
        }
        else if (deathParticlesGameObject is not null)
        {
            // Moved before it is activated, so that it does not appear at its old place first.
            deathParticlesGameObject.Transform.Position = hit.hitPosition;
            deathParticlesGameObject.SetActive(true);
        }
    }
}
