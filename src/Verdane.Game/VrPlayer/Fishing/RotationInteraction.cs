/*
 * Turns a crank after the hand on its handle and shares each turn with the peers. Each frame
 * measures the angle from handle to hand, puts it on the crank at once and sends it through
 * FishingRPCsCaller. Sounds, ticks and the rotation events come from that caller's
 * onRPCFishingRodRotate instead, so without a caller the crank turns silently. Forward turns push
 * a deadline ahead, and the first frame to reach it raises OnStopRotating.
 */
using Verdane.Game.Pellam;

namespace Verdane.Game.VrPlayer;

/// <summary>A crank that turns about its own X as a hand leads its handle round. Every peer hears of the turns.</summary>
public sealed class RotationInteraction : Component
{
    [Wired] internal PLMGrabbable plmGrabbable;
    [Wired] internal SoundSource rotationAudio;
    [Wired] internal Transform handleTransform;
    [Wired] internal Transform crankTransform;
    internal float minimalAngleToPlaySound = 5;
    internal float minimalAngleToTriggerTick = 35;
    internal float stopRotatingDelay = 0.3f;

    /// <summary>A slower turn does not count as reeling in.</summary>
    internal float rotationDeadzone = 2;

    /// <summary>Degrees in a frame.</summary>
    internal float maxRotationAngle = 40;
    internal float angleThreshold = 1;

    private Transform? handTransform;
    private float angleLeftToSound;
    private float angleLeftToTriggerTick;
    private float stopsRotatingAt;

    public event Action<float>? OnRotate;

    public event Action? OnStartRotating;

    public event Action? OnStopRotating;

    public WiredEvent OnRotationTick { get; } = new();

    /// <summary>Whether it has been turned forwards within the last moment.</summary>
    public bool DidRotateRecently { get; private set; }

    public FishingRPCsCaller? FishingRPCsCaller
    {
        get;
        set
        {
            // Dropping the old caller first leaves a single subscription even if the same one is
            // set twice.
            field?.onRPCFishingRodRotate -= FishingRodRotate;
            field = value;
            field?.onRPCFishingRodRotate += FishingRodRotate;
        }
    }

    /// <summary>From the handle to the hand, in degrees.</summary>
    public float GetRotation()
    {
        if (handTransform is null)
            return 0;
        var (pivot, axis) = (Transform.Position, Transform.Right);
        // Both directions are flattened onto the plane across the axis, so a hand that drifts
        // along the axis adds no turn. A hand 90 degrees ahead yields 40, the most for one frame.
        var angle = Vector3.SignedAngle((handleTransform.Position - pivot).OnPlane(axis), (handTransform.Position - pivot).OnPlane(axis), axis);
        return Scalar.Clamp(angle, -maxRotationAngle, maxRotationAngle);
    }

    protected override void OnEnable()
    {
        plmGrabbable.HandGrabbed.Add(OnHandGrabbed);
        plmGrabbable.HandReleased.Add(OnHandReleased);
    }

    protected override void OnDisable()
    {
        plmGrabbable.HandGrabbed.Remove(OnHandGrabbed);
        plmGrabbable.HandReleased.Remove(OnHandReleased);
        // The setter unsubscribes as well, so a caller has to be set again after this is
        // re-enabled.
        FishingRPCsCaller = null;
        (handTransform, DidRotateRecently) = (null, false);
    }

    protected override void OnFrame()
    {
        // This comes before the early return below, or a crank at rest would never be seen to
        // stop.
        if (DidRotateRecently && Time.Now >= stopsRotatingAt)
        {
            DidRotateRecently = false;
            OnStopRotating?.Invoke();
        }

        var angle = GetRotation();
        if (MathF.Abs(angle) <= angleThreshold)
            return;

        crankTransform.LocalRotation *= Quaternion.AroundAxis(Vector3.Right, angle);
        FishingRPCsCaller?.SendRPCFishingRodRotate(angle);
    }

    private void OnHandGrabbed(PLMHandGrabber hand, PLMGrabbable handle) => handTransform = hand.Transform;

    private void OnHandReleased(PLMHandGrabber hand, PLMGrabbable handle) => handTransform = null;

    private void FishingRodRotate(float angle)
    {
        TryEmitSound(MathF.Abs(angle));
        OnRotate?.Invoke(angle);
        // The sign counts here: a turn of -10 still reaches OnRotate, but neither starts nor
        // prolongs the reeling.
        if (angle <= rotationDeadzone)
            return;

        // Turns at 1.0 s and 1.2 s share one OnStartRotating and run out at 1.5 s.
        stopsRotatingAt = Time.Now + stopRotatingDelay;
        if (DidRotateRecently)
            return;
        DidRotateRecently = true;
        OnStartRotating?.Invoke();
    }

    private void TryEmitSound(float angle)
    {
        angleLeftToSound -= angle;
        angleLeftToTriggerTick -= angle;
        // Overshoot is dropped, so one turn gives at most one sound and one tick, even at 40
        // degrees. Both counters begin at zero, so the very first turn sets off both.
        if (angleLeftToSound < 0)
        {
            rotationAudio.Pitch = 1 + Rng.Range(-0.1f, 0.1f);
            rotationAudio.PlayOnce(rotationAudio.Clip);
            angleLeftToSound = minimalAngleToPlaySound;
        }

        if (angleLeftToTriggerTick < 0)
        {
            OnRotationTick.Raise();
            angleLeftToTriggerTick = minimalAngleToTriggerTick;
        }
    }
}
