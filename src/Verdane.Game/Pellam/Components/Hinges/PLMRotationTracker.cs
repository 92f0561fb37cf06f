namespace Verdane.Game.Pellam;

/// <summary>Measures how far its object has turned about one of its own axes, full turns included.</summary>
public class PLMRotationTracker : Component
{
    private Vector3 reference;
    private Vector3 start;
    private Vector3 lastChange;
    private float lastStepAngle;

    /// <summary>Raised with the new step.</summary>
    public RotationTrackerStepEvent StepChanged { get; } = new();

    /// <summary>Raised with the angle and by how much it changed.</summary>
    public RotationTrackerAngleEvent AngleChanged { get; } = new();

    public PLMAxis Axis { get; set; }

    /// <summary>How many detents lie within <see cref="MaximumAngle"/>; there are none below 2.</summary>
    public int Steps { get; set; }

    /// <summary>A smaller turn does not count yet.</summary>
    public float AngleThreshold { get; set; } = 1;

    public float MaximumAngle { get; set; } = 360;

    /// <summary>Left at 0, the detents are spread evenly.</summary>
    public float StepSize { get; set; }

    public int Step { get; private set; }

    /// <summary>From 0 to 360.</summary>
    public float ClampedAngle { get; private set; }

    /// <summary>The whole angle, which goes on growing over several turns.</summary>
    public float Angle { get; private set; }

    public float UnsignedAngle => MathF.Abs(Angle);

    public Vector3 AxisOfRotation => Axis.GetVector();

    protected override void OnStart()
    {
        reference = PLMUtilities.OrthogonalVector(AxisOfRotation);
        start = lastChange = Transform.LocalRotation * reference;
        if (Steps > 1 && StepSize == 0)
            StepSize = MaximumAngle / Steps;
    }

    protected override void OnFrame()
    {
        var current = Transform.LocalRotation * reference;
        ClampedAngle = Scalar.Wrap(Vector3.SignedAngle(start, current, AxisOfRotation), 360);
        var delta = Vector3.SignedAngle(lastChange, current, AxisOfRotation);
        if (MathF.Abs(delta) > AngleThreshold)
        {
            lastChange = current;
            Angle += delta;
            OnAngleChanged(ClampedAngle, delta);
        }

        if (Steps > 1)
            CheckStep();
    }

    protected virtual void OnStepChanged(int step, bool raiseEvents)
    {
        if (raiseEvents)
            StepChanged.Raise(step);
    }

    protected virtual void OnAngleChanged(float angle, float delta) => AngleChanged.Raise(angle, delta);

    private void CheckStep()
    {
        Step = Scalar.Round(ClampedAngle / StepSize);
        if (MathF.Abs(StepSize * Step - 360) < 0.001f)
            Step = 0;
        var stepAngle = StepSize * Step;
        if (MathF.Abs(stepAngle - lastStepAngle) < 0.001f)
            return;
        lastStepAngle = stepAngle;
        OnStepChanged(Step, true);
    }
}
