namespace Verdane.Game.Pellam;

/// <summary>
/// Something that hands turn about one axis, with a model of its own that can click from detent to detent while the thing itself
/// follows the hand.
/// </summary>
public abstract class PLMTurnable : Component
{
    private float lastDetent;

    /// <summary>The model. It is this object unless it is set.</summary>
    public Transform RotationTarget { get; set; } = null!;

    /// <summary>Whether a hand takes it and leaves it where the model is.</summary>
    public bool DiscardAngle { get; set; }

    /// <summary>How many detents the range has; there are none below 2.</summary>
    public int Steps { get; set; }

    public bool SnapTarget { get; set; } = true;

    /// <summary>The local direction that stands for 0 degrees.</summary>
    public Vector3 LocalAxisStart { get; set; }

    /// <summary>Clicks at every detent.</summary>
    public SoundClip? AudioClip { get; set; }

    /// <summary>Left at 0, the detents are spread evenly.</summary>
    public float StepSize { get; set; }

    public int CurrentStep { get; private set; }

    public PLMGrabbable Grabbable { get; private set; } = null!;

    protected bool HasSteps => Steps > 1;

    protected abstract float FullRange { get; }

    protected override void OnStart()
    {
        Grabbable = Require<PLMGrabbable>();
        RotationTarget ??= Transform;
        if (HasSteps && StepSize == 0)
            StepSize = FullRange / Steps;
        Grabbable.Grabbed.Add((_, _) => TakeModelsPose());
        Grabbable.Released.Add((_, _) => TakeModelsPose());
    }

    /// <summary>Takes note of where something else has turned it to.</summary>
    public void Refresh() => CheckForRotation(force: true);

    protected override void OnPhysicsStep() => CheckForRotation(force: false);

    protected abstract void CheckForRotation(bool force);

    protected virtual void OnStepChanged(int step, bool raiseEvents) =>
        SFXPlayer.Current?.PlaySFXRandomPitch(AudioClip, Transform.Position, 0.9f, 1.1f);

    protected abstract void OnAngleChanged(float angle, float delta, float percent, bool raiseEvents);

    /// <summary>The angle of the nearest detent, or the angle itself if there are none.</summary>
    protected float Detent(float angle, bool isFullCircle = false)
    {
        if (!HasSteps)
            return angle;
        CurrentStep = Scalar.Round(angle / StepSize);
        if (isFullCircle && AreClose(StepSize * CurrentStep, 360))
            CurrentStep = 0;
        return StepSize * CurrentStep;
    }

    /// <summary>Reports a step to another detent or, without snapping, any turn.</summary>
    protected void Report(float angle, float lastAngle, float detent, float delta)
    {
        var stepped = HasSteps && !AreClose(detent, lastDetent);
        if (stepped)
        {
            lastDetent = detent;
            OnStepChanged(CurrentStep, true);
        }

        var percent = AreClose(FullRange, 0) ? 0 : 1 / FullRange;
        if (SnapTarget && stepped)
            OnAngleChanged(detent, delta, detent * percent, true);
        else if (!SnapTarget && !AreClose(angle, lastAngle))
            OnAngleChanged(angle, delta, angle * percent, true);
    }

    protected void StartAtDetent(float detent) => lastDetent = HasSteps ? detent : 0;

    protected virtual void TakeModelsPose()
    {
        if (DiscardAngle)
            Transform.Rotation = RotationTarget.Rotation;
    }

    private static bool AreClose(float a, float b) => MathF.Abs(a - b) < 0.001f;
}
