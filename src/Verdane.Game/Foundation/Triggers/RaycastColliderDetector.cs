/*
 * Casts a ray from rayOrigin at a throttled rate and keeps the target it found in detectedTarget.
 * A target is told once when found, and again only after a cast that finds no target. While one is
 * held, a hit on another target changes nothing.
 */
namespace Verdane.Game.Foundation;

/// <summary>Tells a target when a ray finds it and when the ray has left all targets.</summary>
public sealed class RaycastColliderDetector : Component
{
    [Wired] internal Transform rayOrigin;
    internal float rayLength;
    internal LayerMask rayDetectionLayers;
    internal float raycastFrequency = 0.5f;

    private FrequencyTimeChecker throttle = null!;
    private IRaycastColliderTarget? detectedTarget;

    protected override void OnCreate() => throttle = new FrequencyTimeChecker(raycastFrequency);

    protected override void OnFrame()
    {
        if (!throttle.CanProcess)
            return;
        var hasHit = Probe.CastRay(rayOrigin.Position, rayOrigin.Forward, out var hit, rayLength, rayDetectionLayers);
        var target = hasHit ? hit.Collider.Get<IRaycastColliderTarget>() : null;
        if (target is null)
        {
            // A target destroyed since it was detected is skipped and merely forgotten.
            detectedTarget.OrNull()?.OnDetectionLost();
            detectedTarget = null;
        }
        else if (!detectedTarget.Exists())
        {
            detectedTarget = target;
            target.OnDetected();
        }
    }
}
