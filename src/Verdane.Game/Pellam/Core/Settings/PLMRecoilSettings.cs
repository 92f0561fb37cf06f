/*
 * Holds a gun's recoil values, with a second set for a two-handed hold. The two-handed forces, up
 * limit and side limit each have a switch, off by default, while the recovery values have none.
 */
namespace Verdane.Game.Pellam;

/// <summary>How hard a gun kicks, and how it settles.</summary>
public sealed class PLMRecoilSettings : DataAsset
{
    public float UpForce { get; init; } = 1;

    public float BackwardsForce { get; init; } = 1;

    /// <summary>
    /// Stays zero, like TwoHandBackwardsForce, until content sets it, so turning on
    /// UseTwoHandRecoilForce alone supplies no force.
    /// </summary>
    public float TwoHandUpForce { get; init; }

    public float TwoHandBackwardsForce { get; init; }

    public bool UseTwoHandRecoilForce { get; init; }

    public bool ImpulseForce { get; init; }

    public bool RandomSideToSideRecoil { get; init; }

    public float SideToSideMin { get; init; }

    public float SideToSideMax { get; init; }

    public float TwoHandSideToSideMin { get; init; }

    public float TwoHandSideToSideMax { get; init; }

    public bool LimitRecoilForce { get; init; } = true;

    public float MaxUpForce { get; init; } = 10;

    public bool UseTwoHandMaxUpforce { get; init; }

    public bool UseTwoHandMaxSideForce { get; init; }

    public float MaxBackForce { get; init; } = 10;

    public float TwoHandMaxUpForce { get; init; } = 200;

    public float MaxSideForce { get; init; }

    public float TwoHandMaxSideForce { get; init; }

    public float RecoveryDelay { get; init; } = 0.2f;

    /// <summary>
    /// By default half the one-handed delay, 0.1 against 0.2.
    /// </summary>
    public float TwoHandedRecoveryDelay { get; init; } = 0.1f;

    public float RecoveryTime { get; init; } = 0.1f;

    public float TwoHandedRecoveryTime { get; init; } = 0.05f;
}
