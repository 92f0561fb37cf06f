namespace Verdane.Game.VrPlayer;

/// <summary>Keeps a player who is taller than the body from lifting it off the ground.</summary>
[RunOrder(RunOrderAttribute.Late)]
public sealed class VRIKHeadTargetHeightLimiter : Component, IPlayerComponentSetupable
{
    [Wired] internal Transform trackedHead;
    [Wired] internal Transform playerModelRoot;
    [Wired] internal Transform playerModelHead;

    /// <summary>How far the player's own body stands behind its eyes, which want to see the belt and not the chest.</summary>
    internal float ownSetback;

    /// <summary>How far a friend's body stands behind its eyes. Its hands go to the belt of the body that the friend sees.</summary>
    internal float friendsSetback;

    private Vector3 defaultLocalPosition;
    private float maxHeadHeight;
    private float setback;

    public void AutorityChange(bool hasAutority) => setback = hasAutority ? ownSetback : friendsSetback;

    protected override void OnCreate()
    {
        defaultLocalPosition = Transform.LocalPosition;
        maxHeadHeight = playerModelHead.Position.Y - playerModelRoot.Position.Y;
    }

    protected override void OnLateFrame()
    {
        var place = trackedHead.ToWorldPoint(defaultLocalPosition) - playerModelRoot.Forward * setback;
        Transform.Position = place with { Y = MathF.Min(place.Y, playerModelRoot.Position.Y + maxHeadHeight) };
    }
}
