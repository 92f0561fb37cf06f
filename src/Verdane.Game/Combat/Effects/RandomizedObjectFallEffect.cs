/*
 * Flings the body each time the object is enabled, then checks repeatedly whether it has come to
 * rest. LightUpAtRest starts the particles and freezes turning once the body is slow enough.
 * OnDisable undoes all that, so the object can be enabled and flung again.
 */
namespace Verdane.Game.Combat;

/// <summary>Flings its object in a random direction, and lights it up once it has come to rest.</summary>
public sealed class RandomizedObjectFallEffect : Component
{
    private const float RestingSpeed = 0.02f;

    [Wired] internal Body body;
    [Wired] internal ParticleEmitter particles;
    internal float explosionForce;
    internal float explosionRange;
    internal float explosionPositionOffset = 10;
    internal float maxUpwardsForce = 1;
    internal float timeToTurnOnParticles = 0.2f;
    internal float repeatParticleCheck = 0.2f;
    internal Vector3 particleRotationOffset = new(-90, 0, 180);

    protected override void OnEnable()
    {
        particles.Stop();
        body.Blast(explosionForce, Transform.Position + Rng.InSphere() * explosionPositionOffset, explosionRange, kind: PushKind.Impulse);
        body.Push(Vector3.Up * Rng.Range(0, maxUpwardsForce), PushKind.Impulse);
        CallEvery(repeatParticleCheck, LightUpAtRest, timeToTurnOnParticles);
    }

    protected override void OnDisable()
    {
        particles.Stop();
        // Clears only the turning flags and leaves other frozen axes as they were. Without this,
        // the next fling could not spin the body.
        body.Frozen &= ~FrozenAxes.Turn;
        CancelCalls();
    }

    private void LightUpAtRest()
    {
        // The check goes on after the particles have started, so IsEmitting keeps it from starting
        // them again.
        if (body.Velocity.Length() > RestingSpeed || particles.IsEmitting)
            return;
        particles.Transform.Euler = particleRotationOffset;
        particles.Play();
        body.Frozen |= FrozenAxes.Turn;
    }
}
