namespace Verdane.Game.TopDown;

/// <summary>The animation holds the detector, so it is always close enough to the ground.</summary>
public sealed class TopDownMetalDetectorGroundDetection : Component, IMetalDetectorGroundDetection
{
    public bool IsInRightPosition => true;
}
