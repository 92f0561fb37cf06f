/*
 * Keeps one pooled ripple where the line meets the water, from a real bite until the hook resets
 * or this component is disabled. PlayRippleEffect takes it from the pool, OnFrame moves it along
 * with the line, and StopPlayingRippleEffect gives it up.
 */
namespace Verdane.Game.World;

/// <summary>Ripples where the line enters the water while a fish is on the hook.</summary>
public sealed class FishingParticleRippleEffectController : Component
{
    private const float RaycastMaxDistance = 100;

    [Wired] internal Template rippleEffect;
    [Wired] internal FishingRodController fishingController;
    [Wired] internal FishingHook fishingHook;
    [Wired] internal Transform floater;
    internal Vector3 offset = new(0, 0.001f, 0);
    internal LayerMask waterLayer;

    private ManuallyControlledParticlePoolController? particleController;

    private Vector3 RipplePosition
    {
        get
        {
            var direction = (floater.Position - Transform.Position).Normalized;
            // The ray runs from this transform through the float and on to the water. If it finds
            // none in range, the hook's own position is used.
            var isOverWater = Probe.CastRay(Transform.Position, direction, out var hit, RaycastMaxDistance, waterLayer);
            return (isOverWater ? hit.Point : fishingHook.Transform.Position) + offset;
        }
    }

    protected override void OnEnable()
    {
        fishingController.OnFishRealBite += PlayRippleEffect;
        fishingHook.OnHookReset += StopPlayingRippleEffect;
    }

    protected override void OnDisable()
    {
        fishingController.OnFishRealBite -= PlayRippleEffect;
        fishingHook.OnHookReset -= StopPlayingRippleEffect;
        StopPlayingRippleEffect();
    }

    protected override void OnFrame() => particleController?.Transform.Position = RipplePosition;

    private void PlayRippleEffect()
    {
        // A second bite before a reset would otherwise overwrite the reference to the first
        // ripple, which would then never be told to end.
        StopPlayingRippleEffect();
        var ripple = PrefabPoolController.Instance.InstantiateFromPool(rippleEffect, RipplePosition, Quaternion.Identity);
        particleController = ripple.Require<ManuallyControlledParticlePoolController>();
        particleController.ShouldBeDestroyed = false;
    }

    private void StopPlayingRippleEffect()
    {
        particleController?.ShouldBeDestroyed = true;
        // Dropped at once, so that OnFrame stops moving a ripple that has been given up.
        particleController = null;
    }
}
