namespace Verdane.Game.Pellam;

/// <summary>How a hand takes hold.</summary>
public enum PLMGrabType
{
    /// <summary>In a pose made for one of its grab points.</summary>
    HandPoser,

    /// <summary>With fingers that close until they touch it.</summary>
    PhysicPoser,

    /// <summary>With the hand left as it happens to meet the thing.</summary>
    Offset,
}
