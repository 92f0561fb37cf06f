/*
 * Turns the roll of the holding hand into a turn about LocalRotationAxis. CheckForRotation adds
 * the step's roll to the present rotation, measures the angle from the start direction, clamps it,
 * and writes the result to this object and to RotationTarget. The angle, the change and the detent
 * then go to Report.
 */
namespace Verdane.Game.Pellam;

/// <summary>A knob that turns as the hand on it rolls.</summary>
public class PLMDial : PLMTurnable
{
    /// <summary>How near an end counts as being there.</summary>
    private const float EndMargin = 0.1f;

    private Vector3 start;
    /// <summary>
    /// Kept after clamping, since the rotation alone cannot tell 0 from 360.
    /// </summary>
    private float lastAngle;
    private PLMTrackedController? hand;

    public DialSteppedEvent DialStepChanged { get; } = new();

    public DialTurnedEvent DialTurned { get; } = new();

    /// <summary>Whether it stops at 0 and at <see cref="MaximumAngle"/>.</summary>
    public bool ClampMaxAngle { get; set; }

    public float MaximumAngle { get; set; } = 360;

    /// <summary>Degrees of roll in a physics step that do not turn it yet.</summary>
    public float Deadzone { get; set; } = 1;

    public Vector3 LocalRotationAxis { get; set; }

    protected override float FullRange => MaximumAngle;

    protected override void OnStart()
    {
        base.OnStart();
        LocalRotationAxis = LocalRotationAxis.Normalized;
        LocalAxisStart = LocalAxisStart.Normalized;
        start = Transform.LocalRotation * LocalAxisStart;
        // A grabber that is not this player's leaves hand null, so its roll does not turn the dial
        // here.
        Grabbable.HandGrabbed.Add((grabber, _) =>
            hand = grabber.IsMine ? grabber.TrackedController.Object.Get<PLMTrackedController>() : null);
        Grabbable.Released.Add((_, _) => hand = null);
    }

    protected override void CheckForRotation(bool force)
    {
        var roll = hand.OrNull()?.DeltaEulerZ ?? 0;
        // Roll below Deadzone is dropped, not saved up. A forced check runs even without a hand,
        // with a roll of 0.
        if (!force && (hand is null || MathF.Abs(roll) < Deadzone))
            return;

        var rotation = Transform.LocalRotation;
        var current = rotation * LocalAxisStart;
        var turned = rotation * Quaternion.FromEuler(-roll * LocalRotationAxis) * LocalAxisStart;
        var angle = Clamped(Scalar.Wrap(Vector3.SignedAngle(start, turned, LocalRotationAxis), 360), roll);
        var detent = Detent(angle, isFullCircle: true);
        // Measured from the rotation before the turn to the clamped angle, so a dial held against
        // its stop gives 0.
        var delta = Vector3.SignedAngle(current, StartTurnedBy(angle), LocalRotationAxis);

        Transform.LocalRotation = Quaternion.AroundAxis(LocalRotationAxis, delta) * rotation;
        var shown = SnapTarget ? Vector3.SignedAngle(current, StartTurnedBy(detent), LocalRotationAxis) : delta;
        if (RotationTarget != Transform)
            RotationTarget.LocalRotation = Quaternion.AroundAxis(LocalRotationAxis, shown) * rotation;
        Report(angle, lastAngle, detent, delta);
        lastAngle = angle;
    }

    protected override void OnStepChanged(int step, bool raiseEvents)
    {
        base.OnStepChanged(step, raiseEvents);
        if (raiseEvents)
            DialStepChanged.Raise(step);
    }

    protected override void OnAngleChanged(float angle, float delta, float percent, bool raiseEvents)
    {
        if (raiseEvents)
            DialTurned.Raise(angle, delta, percent);
    }

    private Vector3 StartTurnedBy(float angle) => Quaternion.AroundAxis(LocalRotationAxis, angle) * start;

    /// <summary>An angle just below 0 reads as almost 360, so the end that it went past is told by the way it turned.</summary>
    private float Clamped(float angle, float roll)
    {
        if (!ClampMaxAngle)
            return angle;
        // Not wrapped, so it shows a passed end. With a maximum of 360, a roll of -5 from 358
        // gives 363, and the dial stops at 360 though the angle reads 3.
        var unclamped = lastAngle - roll;
        if (roll <= 0 && unclamped >= MaximumAngle - EndMargin)
            return MaximumAngle;
        if (roll > 0 && unclamped <= EndMargin)
            return 0;
        // Beyond the maximum the nearer end wins. With 270, an angle of 350 is 10 from 0 and 80
        // from 270, so it becomes 0; 300 becomes 270.
        return angle <= MaximumAngle ? angle : 360 - angle < angle - MaximumAngle ? 0 : MaximumAngle;
    }
}
