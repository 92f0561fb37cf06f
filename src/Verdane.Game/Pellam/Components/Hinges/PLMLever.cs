/*
 * Reads the angle of a lever that its hinge and physics move. CheckForRotation measures the
 * direction of Tracker against the one kept at start, reports the angle, the change and the
 * detent, and then turns RotationTarget to match. The last direction and angle are kept for the
 * next check.
 */
namespace Verdane.Game.Pellam;

/// <summary>A lever on a hinge, which physics moves.</summary>
public class PLMLever : PLMTurnable
{
    private HingeJoint hinge = null!;
    private Vector3 start;
    private Vector3 lastDirection;
    private float lastAngle;

    public LeverSteppedEvent Stepped { get; } = new();

    public LeverMovedEvent Moved { get; } = new();

    /// <summary>What is measured: this object unless it is set.</summary>
    public Transform Tracker { get; set; } = null!;

    /// <summary>The local direction of <see cref="Tracker"/> that is measured.</summary>
    public Vector3 TrackerAxis { get; set; } = Vector3.Up;

    /// <summary>Degrees, added to what is measured.</summary>
    public float Offset { get; set; }

    public float CurrentAngle { get; private set; }

    protected override float FullRange => hinge.Limits is { } limits ? limits.Max.Value - limits.Min.Value : 0;

    private Vector3 Axis => Transform.ToWorldDirection(hinge.Axis);

    protected override void OnStart()
    {
        // Found before the base starts, as FullRange and Axis read it.
        hinge = Require<HingeJoint>();
        Tracker ??= Transform;
        base.OnStart();
        start = Transform.ToWorldDirection(LocalAxisStart);
        lastDirection = Transform.ToWorldDirection(TrackerAxis);
        CurrentAngle = lastAngle = AngleOf(lastDirection);
        var detent = Detent(CurrentAngle);
        StartAtDetent(detent);
        ShowAt(detent, lastDirection);
        // With SnapTarget the model now stands at the detent, and the lever begins there too.
        Transform.Rotation = RotationTarget.Rotation;
    }

    protected override void CheckForRotation(bool force)
    {
        // Physics does not move a kinematic body, so with no hand on it there is nothing to
        // measure.
        if (!force && hinge.Body.IsKinematic && Grabbable.PrimaryGrabber is null)
            return;

        var direction = Tracker.ToWorldDirection(TrackerAxis);
        CurrentAngle = AngleOf(direction);
        // Taken from the directions, not the angles, so it stays small where the angle wraps: from
        // -0.5 to 358 it is -1.5.
        var delta = Vector3.SignedAngle(lastDirection, direction, Axis);
        var detent = Detent(CurrentAngle);
        Report(CurrentAngle, lastAngle, detent, delta);
        ShowAt(detent, direction);
        (lastDirection, lastAngle) = (direction, CurrentAngle);
    }

    protected override void TakeModelsPose()
    {
        base.TakeModelsPose();
        if (DiscardAngle)
            Transform.Position = RotationTarget.Position;
    }

    protected override void OnStepChanged(int step, bool raiseEvents)
    {
        base.OnStepChanged(step, raiseEvents);
        if (raiseEvents)
            Stepped.Raise(step);
    }

    protected override void OnAngleChanged(float angle, float delta, float percent, bool raiseEvents)
    {
        if (raiseEvents)
            Moved.Raise(angle, delta, percent);
    }

    private float AngleOf(Vector3 direction)
    {
        var angle = Vector3.SignedAngle(start, direction, Axis) + Offset;
        // Lets the angle fall to just above -1, so that a lever trembling at 0 does not jump to
        // 359: -0.5 stays, -90 becomes 270.
        return angle <= -1 ? angle + 360 : angle;
    }

    private void ShowAt(float detent, Vector3 direction)
    {
        // To write the lever's own rotation would hold it up.
        if (RotationTarget == Transform && !SnapTarget)
            return;

        // AngleOf added Offset, so it comes off again: a detent of 30 with an Offset of 10 turns
        // start by 20.
        var shown = Quaternion.AroundAxis(Axis, detent - Offset) * start;
        RotationTarget.Rotation = SnapTarget
            ? Quaternion.AroundAxis(Axis, Vector3.SignedAngle(direction, shown, Axis)) * Transform.Rotation
            : Transform.Rotation;
    }
}
