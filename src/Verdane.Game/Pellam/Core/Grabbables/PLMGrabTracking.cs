namespace Verdane.Game.Pellam;

/// <summary>What ties a held thing to the hand.</summary>
public enum PLMGrabTracking
{
    ConfigurableJoint,
    FixedJoint,
    None,
}
