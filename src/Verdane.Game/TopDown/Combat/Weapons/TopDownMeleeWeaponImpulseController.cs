namespace Verdane.Game.TopDown;

/// <summary>Shakes the camera when one of the local player's blows lands.</summary>
public sealed class TopDownMeleeWeaponImpulseController : Component
{
    [Wired] internal MeleeBehavior meleeBehaviour;
    [Wired] internal CameraRandomImpulseSource impulseSource;

    protected override void OnCreate() => meleeBehaviour.OnHitDamagable += EmitImpulse;

    private void EmitImpulse()
    {
        if (meleeBehaviour.IsOwnedLocally)
            impulseSource.GenerateRandomImpulse();
    }
}
