/*
 * Casts a ray down from a point onto the water layer and, on a hit, emits a single particle beside
 * it, just above the surface.
 */
namespace Verdane.Game.World;

/// <summary>Ripples about the hook while a fish fights.</summary>
public sealed class FishingParticleRippleEffectControllerRandom : Component
{
    private const float RaycastMaxDistance = 20;

    [Wired] internal ParticleEmitter particleSystem;
    [Wired] internal Transform raycastPoint;
    internal float yOffset = 0.001f;
    internal float minRandomDistance = 0.3f;
    internal float maxRandomDistance = 1;
    internal LayerMask waterLayer;

    public void PlayRippleEffect()
    {
        if (!Probe.CastRay(raycastPoint.Position, Vector3.Down, out var hit, RaycastMaxDistance, waterLayer))
            return;
        // A random yaw turns a level direction, and its length keeps the ripple, by default, 0.3
        // to 1 away from the hit point.
        var aside = Quaternion.FromYaw(Rng.Range(0f, 360f)) * Vector3.Forward * Rng.Range(minRandomDistance, maxRandomDistance);
        particleSystem.Emit(1, hit.Point + aside + Vector3.Up * yOffset);
    }
}
