/*
 * On creation it measures how high the model's head stands above its root; in each late frame it
 * places this object relative to the tracked head and caps the height at that measure.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Keeps a player who is taller than the body from lifting it off the ground.</summary>
[RunOrder(RunOrderAttribute.Late)]
public sealed class VRIKHeadTargetHeightLimiter : Component
{
    [Wired] internal Transform trackedHead;
    [Wired] internal Transform playerModelRoot;
    [Wired] internal Transform playerModelHead;

    private Vector3 defaultLocalPosition;
    private float maxHeadHeight;

    protected override void OnCreate()
    {
        defaultLocalPosition = Transform.LocalPosition;
        maxHeadHeight = playerModelHead.Position.Y - playerModelRoot.Position.Y;
    }

    protected override void OnLateFrame()
    {
        var place = trackedHead.ToWorldPoint(defaultLocalPosition);
        // With the root at 2 and a limit of 1.7, a height of 4 becomes 3.7, while 3 stays as it
        // is.
        Transform.Position = place with { Y = MathF.Min(place.Y, playerModelRoot.Position.Y + maxHeadHeight) };
    }
}
