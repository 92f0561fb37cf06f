/*
 * Copies a tracked pose to the local transform while OpenXR is in use. OnEnable subscribes to the
 * input updates, and PerformUpdate then runs after an input update, before rendering, or both, as
 * UpdateType says.
 */
namespace Verdane.Game.Pellam;

/// <summary>Moves an object as a tracked device moves: the controller of its side, unless it is given other inputs.</summary>
public class PLMTrackedPoseDriver : Component
{
    /// <summary>
    /// Settled in OnEnable, so that OnDisable undoes just what was done there.
    /// </summary>
    private bool isDriven;

    public PLMHandSide Side { get; set; }

    public TrackingType TrackingType { get; set; }

    public UpdateType UpdateType { get; set; }

    public BoundAction? PositionInput { get; set; }

    public BoundAction? RotationInput { get; set; }

    private PLMHandActions HandActions =>
        Side == PLMHandSide.Right ? PLMInputSystemController.Actions.RightHand : PLMInputSystemController.Actions.LeftHand;

    protected override void OnEnable()
    {
        // Without an input manager this is false too, and the object stays undriven until it is
        // enabled again.
        isDriven = PLMInputManager.Current?.IsOpenXR == true;
        if (!isDriven)
            return;

        PositionInput?.Enable();
        RotationInput?.Enable();
        Inputs.Updated += OnUpdate;
    }

    protected override void OnDisable()
    {
        if (!isDriven)
            return;

        Inputs.Updated -= OnUpdate;
        PositionInput?.Disable();
        RotationInput?.Disable();
    }

    protected override void OnBeforeRender()
    {
        // UpdateAndBeforeRender passes this test and the one in OnUpdate, so it moves the object
        // at both moments.
        if (isDriven && UpdateType != UpdateType.Update)
            PerformUpdate();
    }

    protected virtual void OnUpdate()
    {
        if (UpdateType != UpdateType.BeforeRender)
            PerformUpdate();
    }

    protected virtual void SetLocalTransform(Vector3 position, Quaternion rotation) => Transform.SetLocal(
        TrackingType == TrackingType.RotationOnly ? Transform.LocalPosition : position,
        TrackingType == TrackingType.PositionOnly ? Transform.LocalRotation : rotation);

    protected virtual void PerformUpdate() => SetLocalTransform(
        Source(PositionInput, HandActions.ControllerPosition).Value.Vector3,
        Source(RotationInput, HandActions.ControllerRotation).Value.Rotation);

    /// <summary>
    /// An action without bindings counts as none. Position and rotation are chosen separately, so
    /// one may be its own and the other the controller's.
    /// </summary>
    private static BoundAction Source(BoundAction? own, BoundAction shared) => own is { Bindings.Count: > 0 } ? own : shared;
}
