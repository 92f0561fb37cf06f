namespace Verdane.Game.World;

/// <summary>Tells whether a detector's head is held over the ground.</summary>
public interface IMetalDetectorGroundDetection
{
    bool IsInRightPosition { get; }
}
