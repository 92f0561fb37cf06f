namespace Verdane.Game.Pellam;

/// <summary>What becomes of a hand that is too far from its controller.</summary>
public enum MaxDistanceBehaviour
{
    /// <summary>The hand stays while it holds something.</summary>
    GrabbablePrevents,

    /// <summary>The hand drops what it holds and returns.</summary>
    GrabbableDrops,

    /// <summary>The hand is swept back with what it holds.</summary>
    HandSweep,
}
