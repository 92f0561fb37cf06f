namespace Verdane.Game.TopDown;

/// <summary>Shakes the camera away from an explosion, the harder the closer the local player stands.</summary>
public sealed class ExplosionCameraShakeController : Component
{
    [Wired] internal ExplosionController explosionController;
    [Wired] internal CameraRandomImpulseSource randomImpulseSource;
    internal bool isDirectionBased = true;
    internal bool applyDistanceModifier = true;
    internal float explosionImpulseStrength = 1;
    internal float maxExplosionImpulseRange = 10;

    /// <summary>Read at the square of the share of the range.</summary>
    internal Curve distanceFalloffCurve = Curve.Linear((0, 1), (1, 0));

    protected override void OnCreate() => explosionController.OnExplode += Shake;

    private void Shake()
    {
        if (!isDirectionBased)
        {
            randomImpulseSource.GenerateRandomImpulse();
        }
        else if (PlayerIdentity.LocalPlayerInstance is { } player)
        {
            var away = player.MovementTransformRoot.Position - Transform.Position;
            var share = Scalar.Share(0, maxExplosionImpulseRange * maxExplosionImpulseRange, away.LengthSquared());
            var factor = applyDistanceModifier ? distanceFalloffCurve.Evaluate(share) : 1;
            randomImpulseSource.Emit(away.Normalized * (explosionImpulseStrength * factor));
        }
    }
}
