/*
 * Springs a pointer's local position towards the aim, or back to zero when the player stops
 * aiming. The followed player's aim input only flips a flag, and OnFrame works out the wanted lean
 * from it. SetTrackingTarget binds the whole to a new target and starts from no lean.
 */
namespace Verdane.Game.TopDown;

/// <summary>A point that the camera frames along with the player. While aiming, it leans the view towards the mouse pointer.</summary>
public sealed class TopDownCameraDirectionPointer : LocalPlayerFollower
{
    [Wired] internal PositionRule positionConstraint;
    [Wired] internal Transform pointer;
    internal float maxPointerRange;
    internal float smoothTime = 0.125f;
    internal float distanceChangeThreshold = 0.125f;
    internal float screenSpaceDeadzone = 0.2f;

    private Vector3 smoothVelocity;
    private bool enableZoom;

    public Transform Pointer => pointer;

    public void SetTrackingTarget(Transform target)
    {
        Transform.Position = target.Position;
        // Cleared first, or the former target would go on pulling at the constraint.
        positionConstraint.Sources.Clear();
        positionConstraint.Sources.Add(target);
        positionConstraint.Enabled = true;
        pointer.LocalPosition = Vector3.Zero;
    }

    protected override void Follow(PlayerController player) => (player as TopDownPlayerController)?.onAimInput += SetZoom;

    protected override void Unfollow(PlayerController player) => (player as TopDownPlayerController)?.onAimInput -= SetZoom;

    protected override void OnFrame()
    {
        var lean = enableZoom ? Lean() : Vector3.Zero;
        // Differences up to the threshold are left alone, so small jitters of the mouse do not
        // move the view, and the pointer may rest that far from its goal.
        if (Vector3.Distance(pointer.LocalPosition, lean) > distanceChangeThreshold)
            pointer.LocalPosition = Vector3.Spring(pointer.LocalPosition, lean, ref smoothVelocity, smoothTime, Time.Delta);
    }

    private Vector3 Lean()
    {
        var middle = Display.Size / 2;
        var offset = PointerOffset(middle);
        // Measured as a share of the screen per axis: 192 pixels sideways on a width of 1920 are
        // 0.1, inside a deadzone of 0.2, while 480 are 0.25 and lean.
        if ((offset / Display.Size).Length() <= screenSpaceDeadzone || Camera.Main?.Transform is not { } view)
            return Vector3.Zero;
        var direction = (offset.X * view.Right + offset.Y * view.Forward).Flat.Normalized;
        // The full range is reached at half the screen's height: of 1080 lines, 270 pixels give
        // half the range, 540 or more all of it.
        return direction * (maxPointerRange * Scalar.Clamp01(offset.Length() / middle.Y));
    }

    /// <summary>Without a mouse in the hand, the right stick stands in for it.</summary>
    private static Vector2 PointerOffset(Vector2 middle)
    {
        var actions = InputController.Instance.ControllsActions.Player;
        return actions.Zoom.ActiveControl?.Device is MouseDevice
            ? TopDownCursor.ScreenPosition - middle
            : actions.Look.Value.Vector2.LimitedTo(1) * middle;
    }

    private void SetZoom(bool isAiming) => enableZoom = isAiming;
}
