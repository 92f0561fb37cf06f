namespace Verdane.Game.Pellam;

/// <summary>How a hand takes hold.</summary>
public enum PLMGrabType
{
    /// <summary>In a pose made for one of its grab points.</summary>
    HandPoser,

    /// <summary>With fingers that close until they touch it.</summary>
    PhysicPoser,

    /// <summary>As the hand and the thing happen to meet.</summary>
    Offset,
}
