/*
 * Casts a ray each late frame from the hand that the settings do not give to movement, and draws
 * the line and the mark from its result. Hit holds a point only where the collider struck has an
 * enabled TeleportationArea with a provider. TeleportationController reads Hit when the player
 * lets go, and sets Facing beforehand.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>A straight beam from the hand that does not walk, and a mark on the ground that it may choose.</summary>
public sealed class TeleportRay : Component
{
    [Wired] internal Transform leftHand;
    [Wired] internal Transform rightHand;
    [Wired] internal LineVisual line;
    [Wired] internal SceneObject mark;
    internal LayerMask layers;
    internal float reach = 12;
    internal Color validColor;
    internal Color invalidColor;

    /// <summary>Where it meets such ground.</summary>
    public Vector3? Hit { get; private set; }

    /// <summary>Which way the player will face.</summary>
    internal Quaternion Facing { get; set; }

    protected override void OnCreate()
    {
        line.Enabled = false;
        mark.SetActive(false);
    }

    protected override void OnLateFrame()
    {
        var hand = UserGameSettings.Settings.isRightControllerMovement ? leftHand : rightHand;
        var isStopped = Probe.CastRay(hand.Position, hand.Forward, out var hit, reach, layers, triggers: false);
        var isOpen = isStopped && hit.Collider.Get<TeleportationArea>() is { Enabled: true, TeleportationProvider: not null };
        Hit = isOpen ? hit.Point : null;

        line.Enabled = true;
        line.Color = isOpen ? validColor : invalidColor;
        line.PointCount = 2;
        (line.Points[0], line.Points[1]) = (hand.Position, isStopped ? hit.Point : hand.Position + hand.Forward * reach);
        mark.SetActive(isOpen);
        if (isOpen)
            mark.Transform.Pose = new Pose(hit.Point, Facing);
    }

    protected override void OnDisable()
    {
        // The controller keeps its reference to this ray, so an old Hit could be taken for a new
        // one before the next late frame.
        Hit = null;
        line.Enabled = false;
        mark.SetActive(false);
    }
}
