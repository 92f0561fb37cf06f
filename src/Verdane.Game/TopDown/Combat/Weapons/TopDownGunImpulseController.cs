namespace Verdane.Game.TopDown;

/// <summary>Shakes the camera at each of the local player's shots.</summary>
public sealed class TopDownGunImpulseController : Component
{
    [Wired] internal FirearmBehavior firearmBehavior;
    [Wired] internal CameraRandomImpulseSource impulseSource;

    protected override void OnCreate() => firearmBehavior.OnShoot += EmitImpulse;

    private void EmitImpulse(bool isOutOfAmmo)
    {
        if (firearmBehavior.IsOwnedLocally)
            impulseSource.GenerateRandomImpulse();
    }
}
