namespace Verdane.Game.VrWeapons;

/// <summary>The streak behind a blade that is fast enough to hurt.</summary>
public sealed class SwingTrail : Component
{
    [Wired] internal MeleeBehaviorVR weapon;
    [Wired] internal TrailVisual trail;

    protected override void OnLateFrame() => trail.IsEmitting = weapon.Speed > weapon.weaponVelocityRange.Min;

    protected override void OnDisable() => trail.IsEmitting = false;
}
