namespace Verdane.Game.TopDown;

/// <summary>A source of the direction that the body faces while aiming.</summary>
public interface IAimingController
{
    bool IsActive { get; }

    /// <summary>The turn that makes the weapon, rather than the chest, point at the target.</summary>
    Quaternion LookRotationOffset { get; }

    Vector3 GetAimDirection();
}
