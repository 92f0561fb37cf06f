/*
 * Holds the tuning values of a pull from afar, which can be set only while the asset is being
 * built. RotationTrigger names what starts the turn, and RotationStyle the stretch that the turn
 * is spread over.
 */
namespace Verdane.Game.Pellam;

/// <summary>How a thing flies when it is pulled into a hand from afar.</summary>
public sealed class PLMForcePullSettings : DataAsset
{
    public float DistanceThreshold { get; init; } = 0.1f;

    public float DynamicGrabThreshold { get; init; } = 0.2f;

    public float Speed { get; init; } = 10;

    public float MaxMissSpeed { get; init; } = 1;

    public float MaxMissAngularSpeed { get; init; } = 1;

    /// <summary>
    /// With the defaults, a thing pulled from 2 units away starts turning after 0.6 and turns over
    /// the remaining 1.4.
    /// </summary>
    public ForcePullRotationTrigger RotationTrigger { get; init; } = ForcePullRotationTrigger.PercentTraveled;

    public float RotateTriggerDistance { get; init; } = 1.5f;

    public float RotateTriggerTime { get; init; } = 0.4f;

    /// <summary>0 to 100.</summary>
    public float RotateTriggerPercent { get; init; } = 30;

    public ForceRotationStyle RotationStyle { get; init; } = ForceRotationStyle.RotateOverRemaining;

    public float RotateOverDistance { get; init; } = 0.5f;

    public float Spring { get; init; } = 3000;

    public float Damper { get; init; } = 100;

    public float MaxForce { get; init; } = 1000;

    public float SlerpSpring { get; init; } = 100;

    public float SlerpDamper { get; init; } = 5;

    public float SlerpMaxForce { get; init; } = 1000;
}
