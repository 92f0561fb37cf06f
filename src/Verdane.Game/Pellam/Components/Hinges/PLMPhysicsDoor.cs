/*
 * Judges a door by the angle that Tracker gives. Each frame settles in turn whether the door is
 * closed, which sound is due and whether the latch holds, and compares with the frame before, so
 * that handlers run only on a change. A door that has just closed is turned the rest of the way by
 * SwingShut, and the checks wait until that ends. Latch and lock both hold the door by setting the
 * joint's limits to 0, and it swings again only when neither holds.
 */
namespace Verdane.Game.Pellam;

/// <summary>A door on a hinge, which swings shut when it is nearly there, and may wait for its handle to be turned.</summary>
public class PLMPhysicsDoor : Component
{
    /// <summary>
    /// Taken in OnStart, so the door has to stand shut then. The joint is made in the same pose,
    /// which is its 0 degrees.
    /// </summary>
    private Quaternion shut;
    private Routine? closing;
    private float closedFor;
    /// <summary>
    /// The infinite past lets the first sound through SFXTimeout.
    /// </summary>
    private float lastOpenedSound = float.NegativeInfinity;
    private float lastClosedSound = float.NegativeInfinity;
    private bool wasLatched;
    private bool wasClosed = true;

    public PLMAxis Axis { get; set; }

    public float Mass { get; set; } = 10;

    public bool DisableGravity { get; set; } = true;

    public bool StartLocked { get; set; }

    /// <summary>The frame; nothing for the world.</summary>
    public Body? ConnectedBody { get; set; }

    /// <summary>Within this angle the door is as good as shut.</summary>
    public float CloseAngle { get; set; }

    /// <summary>How long the last bit takes, which the door does by itself.</summary>
    public float CloseOverTime { get; set; }

    /// <summary>How long the door stays within <see cref="CloseAngle"/> before it does.</summary>
    public float CloseDetectionTime { get; set; }

    /// <summary>The angle between the sounds of a door that opens and one that closes.</summary>
    public float SFXThresholdAngle { get; set; }

    public float SFXResetThreshold { get; set; } = 1;

    public SoundClip? SFXOpened { get; set; }

    public SoundClip? SFXClosed { get; set; }

    public float SFXTimeout { get; set; } = 1;

    public Transform? SFXPosition { get; set; }

    public bool HandleRequiresRotation { get; set; }

    /// <summary>How far the handle turns before the latch gives way.</summary>
    public float HandleThreshold { get; set; } = 45;

    public PLMRotationTracker? HandleRotationTracker { get; set; }

    /// <summary>A hand on this keeps the door from shutting by itself.</summary>
    public PLMGrabbable? HandleGrabbable { get; set; }

    /// <summary>The knob that is locked along with the door.</summary>
    public PLMPhysicsDial? DoorKnob { get; set; }

    public bool LimitRotation { get; set; } = true;

    /// <summary>
    /// Used as a negative angle whatever its sign: 90 and -90 both let the door turn 90 degrees
    /// that way.
    /// </summary>
    public float MinAngle { get; set; }

    public float MaxAngle { get; set; }

    public float Damper { get; set; } = 10;

    public float Spring { get; set; }

    /// <summary>Swings by itself, in radians a second.</summary>
    public float TargetAngularVelocity { get; set; }

    public bool VerboseLogging { get; set; }

    public bool DoorLatched { get; private set; }

    public bool DoorClosed { get; private set; } = true;

    /// <summary>What the door last sounded like.</summary>
    public bool Opened { get; private set; }

    public bool Closed { get; private set; }

    public bool Locked { get; private set; }

    public Body Rigidbody { get; private set; } = null!;

    public PLMRotationTracker Tracker { get; private set; } = null!;

    public SixAxisJoint Joint { get; private set; } = null!;

    public virtual void Lock()
    {
        Locked = true;
        LockDoorJoint();
        LockDoorKnob();
    }

    public virtual void Unlock()
    {
        Locked = false;
        // The latch may have changed while the door was locked, and CheckLatch calls no handler
        // then, so its state is looked at here.
        if (!DoorLatched)
            UnlockDoorJoint();
        UnlockDoorKnob();
    }

    protected override void OnStart()
    {
        Rigidbody = Require<Body>();
        Rigidbody.Mass = Mass;
        if (DisableGravity)
            Rigidbody.HasGravity = false;
        Tracker = Require<PLMRotationTracker>();
        (MinAngle, MaxAngle) = (-MathF.Abs(MinAngle), MathF.Abs(MaxAngle));
        if (HandleRequiresRotation && HandleRotationTracker is null)
            Log.Error("HandleRotationTracker not assigned.", this);
        // Both alike, so that the first frame compares with the true state.
        DoorLatched = wasLatched = HandleRequiresRotation;

        shut = Transform.LocalRotation;
        Joint = Object.Add(HingedJoint.Make(Axis.GetVector(), ConnectedBody));
        Joint.DriveTurn(Spring, Damper);
        if (LimitRotation)
            UnlockDoorJoint();
        else
            Joint.TurnX = JointFreedom.Free;
        if (DoorLatched)
            LockDoorJoint();
        if (StartLocked)
            Lock();

        // The side that the door starts on counts as already heard, so it does not sound at start.
        Closed = Tracker.UnsignedAngle < SFXThresholdAngle;
        Opened = Tracker.UnsignedAngle > SFXThresholdAngle;
    }

    protected override void OnFrame()
    {
        Joint.TargetAngularVelocity = Vector3.UnitX * TargetAngularVelocity;
        // SwingShut moves the door by itself, so the angle is not judged until it is done.
        if (closing is { IsRunning: true })
            return;

        DetectClosing();
        CheckSounds();
        if (HandleRequiresRotation)
            CheckLatch();
        wasLatched = DoorLatched;
        wasClosed = DoorClosed;
    }

    protected virtual void PlayOpenedSFX() => PlaySFX(SFXOpened);

    protected virtual void PlayClosedSFX() => PlaySFX(SFXClosed);

    protected virtual void OnDoorLatched()
    {
        Report(nameof(OnDoorLatched));
        LockDoorJoint();
    }

    protected virtual void OnDoorUnLatched()
    {
        Report(nameof(OnDoorUnLatched));
        UnlockDoorJoint();
    }

    protected virtual void OnDoorClosed()
    {
        Report(nameof(OnDoorClosed));
        closing = StartRoutine(SwingShut());
    }

    protected virtual void OnDoorOpened() => Report(nameof(OnDoorOpened));

    protected virtual void LockDoorJoint()
    {
        // Latch and lock hold the door by its limits alone, so they need LimitRotation.
        if (LimitRotation)
            Joint.LimitTurn(0, 0);
    }

    protected virtual void UnlockDoorJoint()
    {
        if (LimitRotation)
            Joint.LimitTurn(MinAngle, MaxAngle);
    }

    protected virtual void LockDoorKnob() => DoorKnob?.SetLimits(0, 0);

    protected virtual void UnlockDoorKnob() => DoorKnob?.ResetLimits();

    private void DetectClosing()
    {
        // The stay has to be unbroken: one frame beyond CloseAngle starts the count again and
        // opens the door at once, while closing waits for CloseDetectionTime.
        if (Tracker.UnsignedAngle < CloseAngle)
        {
            closedFor += Time.Delta;
        }
        else
        {
            closedFor = 0;
            DoorClosed = false;
        }

        // This only holds off the closing; a door already closed stays so while the handle is
        // held.
        if (HandleGrabbable is { IsBeingHeld: true })
            closedFor = 0;
        if (closedFor > CloseDetectionTime)
            DoorClosed = true;

        if (DoorClosed && !wasClosed)
            OnDoorClosed();
        else if (!DoorClosed && wasClosed)
            OnDoorOpened();
    }

    private void CheckSounds()
    {
        var angle = Tracker.UnsignedAngle;
        // The margin keeps a door that trembles at the threshold from sounding again and again.
        // With a threshold of 10 and a reset of 1, the opening sounds above 10, and can sound
        // again only after the door was below 9. A reset of 20 would put that point below 0, so
        // half the threshold, 5, is used.
        var margin = SFXResetThreshold > SFXThresholdAngle ? SFXThresholdAngle / 2 : SFXResetThreshold;
        // A sound that SFXTimeout holds back still plays later if the door is then on the same
        // side.
        if (!Opened && angle > SFXThresholdAngle && Time.Now - lastOpenedSound > SFXTimeout)
        {
            Opened = true;
            lastOpenedSound = Time.Now;
            PlayOpenedSFX();
        }
        else if (!Closed && angle < SFXThresholdAngle && Time.Now - lastClosedSound > SFXTimeout)
        {
            Closed = true;
            lastClosedSound = Time.Now;
            PlayClosedSFX();
        }
        else if (angle < SFXThresholdAngle - margin)
        {
            Opened = false;
        }
        else if (angle > SFXThresholdAngle + margin)
        {
            Closed = false;
        }
    }

    private void CheckLatch()
    {
        // A turned handle wins over a shut door, so the latch stays open as long as it is turned.
        // Without a tracker the comparison is false, and only the door's own angle counts.
        if (HandleRotationTracker.OrNull()?.UnsignedAngle >= HandleThreshold)
            DoorLatched = false;
        else if (Tracker.UnsignedAngle < CloseAngle)
            DoorLatched = true;
        else if (CloseAngle > 0)
            DoorLatched = false; // A friend may have opened it before this game could see that.

        // A lock outranks the latch: the joint keeps its limits of 0, though DoorLatched goes on
        // following the handle and the door.
        if (Locked || DoorLatched == wasLatched)
            return;
        if (DoorLatched)
            OnDoorLatched();
        else
            OnDoorUnLatched();
    }

    private IEnumerator<Wait> SwingShut()
    {
        var from = Transform.LocalRotation;
        // The share starts at 0 and stays below 1, so the last step is made after the loop. A
        // CloseOverTime of 0 skips the loop and shuts the door at once.
        for (var elapsed = 0f; elapsed < CloseOverTime; elapsed += Time.Delta)
        {
            Transform.LocalRotation = Quaternion.Mix(from, shut, elapsed / CloseOverTime);
            yield return Wait.Frame;
        }

        Transform.LocalRotation = shut;
        // Otherwise the speed left over could swing the door open again.
        Rigidbody.AngularVelocity = Vector3.Zero;
    }

    private void PlaySFX(SoundClip? clip) => SFXPlayer.Current?.PlaySFX(clip, (SFXPosition ?? Transform).Position);

    private void Report(string happening)
    {
        if (VerboseLogging)
            Log.Info(happening, this);
    }
}
