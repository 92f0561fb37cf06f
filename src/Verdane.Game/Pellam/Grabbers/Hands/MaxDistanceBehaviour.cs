namespace Verdane.Game.Pellam;

/// <summary>What becomes of a hand that is too far from its controller.</summary>
public enum MaxDistanceBehaviour
{
    /// <summary>It stays while it holds something.</summary>
    GrabbablePrevents,

    /// <summary>It drops what it holds and returns.</summary>
    GrabbableDrops,

    /// <summary>It is swept back with what it holds.</summary>
    HandSweep,
}
