namespace Verdane.Game.Pellam;

/// <summary>A bow in one hand, whose string is a thing of its own for the other.</summary>
public abstract class PLMBowBase : Component
{
    /// <summary>How long an arrow that leaves the bow passes through it.</summary>
    private const float Clearance = 0.25f;

    private float arrowSleepSpeed;
    private float lastPulse;
    private bool wasNockHeld;

    /// <summary>Raised as an arrow leaves the string.</summary>
    public WiredEvent<PLMArrow> ArrowShot { get; } = new();

    [Wired] public PLMGrabbable NockGrabbable { get; set; }

    /// <summary>How far the string can be drawn.</summary>
    public float StringLimit { get; set; } = 0.5f;

    /// <summary>Where it loses the arrow, if <see cref="StringLimitStyle"/> says so.</summary>
    public float StringDropLimit { get; set; } = 0.6f;

    public PLMBowLimitStyle StringLimitStyle { get; set; }

    /// <summary>Let go before it is drawn this far, the string keeps its arrow.</summary>
    public float ShootThreshold { get; set; } = 0.2f;

    public float Speed { get; set; } = 50;

    /// <summary>The share of <see cref="Speed"/> for each <see cref="Tension"/>.</summary>
    public Curve SpeedCurve { get; set; } = Curve.Constant(1);

    /// <summary>Rests every arrow on the side that suits the right hand.</summary>
    public bool ReverseArrowsRests { get; set; }

    [Wired] public Transform LeftRest { get; set; }

    [Wired] public Transform RightRest { get; set; }

    /// <summary>The bow shoots along its forward axis. It is the bow itself unless it is set.</summary>
    public Transform? ForwardMarker { get; set; }

    public bool StringHaptics { get; set; } = true;

    public bool BowHandHaptics { get; set; } = true;

    /// <summary>How far the string moves between two pulses.</summary>
    public float HapticStep { get; set; } = 0.01f;

    public float HapticsMinAmplitude { get; set; } = 0.1f;

    public float HapticsMaxAmplitude { get; set; } = 0.1f;

    public float HapticsDuration { get; set; } = 0.01f;

    public float HapticsFrequency { get; set; } = 1;

    public SoundClip? StringClip { get; set; }

    public float StringMinPitch { get; set; } = 1;

    public float StringMaxPitch { get; set; } = 1.25f;

    public List<SoundClip> ReleasedSFX { get; set; } = [];

    /// <summary>How far the string is drawn, from 0 to 1.</summary>
    public float Tension { get; private set; }

    public PLMArrow? Arrow { get; protected set; }

    public bool ArrowNocked => Arrow.Exists();

    public Transform Rest { get; private set; } = null!;

    public PLMNockingPoint NockSocket { get; private set; } = null!;

    public PLMGrabbable Grabbable { get; private set; } = null!;

    public Body Rigidbody { get; private set; } = null!;

    public PLMHandGrabber? BowHand { get; private set; }

    /// <summary>The hand that is bringing an arrow.</summary>
    public PLMHandGrabber? NockHand { get; private set; }

    /// <summary>The shooting axis, in the bow's space.</summary>
    public Vector3 Forward => Transform.ToLocalDirection(WorldForward);

    public Vector3 WorldForward => (ForwardMarker ?? Transform).Forward;

    /// <summary>The speed of an arrow from a full draw.</summary>
    public float FullSpeed => SpeedCurve.Evaluate(1) * Speed;

    /// <summary>Where the undrawn string is, in the bow's space.</summary>
    public Vector3 NockRestPosition { get; private set; }

    protected float ShotSpeed { get; set; }

    /// <summary>Puts an arrow on the string that no hand has brought there.</summary>
    public void NockArrow(PLMArrow arrow)
    {
        if (ArrowNocked)
            return;

        // A hand that only passed the string with something is remembered too, and would let go of what it holds by now.
        NockHand = null;
        OnArrowNocked(arrow);
    }

    protected override void OnCreate()
    {
        Grabbable = Require<PLMGrabbable>();
        Rigidbody = Require<Body>();
        NockSocket = GetInChildren<PLMNockingPoint>(includeInactive: true)!;
        NockRestPosition = Transform.ToLocalPoint(NockGrabbable.Transform.Position);
        Rest = LeftRest;
    }

    protected override void OnStart()
    {
        NockSocket.BeforeHoverEnter.Add((_, arrow) => NockHand = arrow.PrimaryGrabber as PLMHandGrabber);
        NockSocket.Grabbed.Add(OnArrowSocketed);
        NockSocket.ParentGrabbable = Grabbable;
        Grabbable.Grabbed.Add(OnGrabbed);
        Grabbable.Released.Add(OnReleased);
        Grabbable.HandGrabbed.Add(OnHandGrabbed);
        Grabbable.HandReleased.Add(OnHandReleased);
        Grabbable.Socketed.Add((_, _) => OnBowSocketed());
        Grabbable.UnSocketed.Add((_, _) => OnBowUnsocketed());
        NockGrabbable.HandGrabbed.Add(OnStringGrabbed);
        NockGrabbable.HandReleased.Add(OnStringReleased);
    }

    protected override void OnFrame() => UpdateBow();

    protected override void OnPhysicsStep()
    {
        BeforePhysicsStepBow();
        PhysicsStepBow();
        AfterPhysicsStepBow();
    }

    protected virtual void UpdateBow()
    {
    }

    protected virtual void BeforePhysicsStepBow()
    {
    }

    protected virtual void AfterPhysicsStepBow()
    {
    }

    protected virtual void PhysicsStepBow()
    {
        var draw = Vector3.Distance(Transform.ToLocalPoint(NockGrabbable.Transform.Position), NockRestPosition);
        Tension = Scalar.Clamp01(draw / StringLimit);
        UpdateHaptics(draw);
        CheckDropArrow(draw);
        CheckArrowRelease(draw);
        wasNockHeld = NockGrabbable.IsHandGrabbed;
    }

    protected virtual void CheckArrowRelease(float draw)
    {
        if (StringLimitStyle == PLMBowLimitStyle.ShootArrow && draw > StringLimit)
        {
            NockGrabbable.ForceRelease();
            if (ArrowNocked)
                OnArrowShot();
        }
        else if (ArrowNocked && wasNockHeld && !NockGrabbable.IsHandGrabbed && draw > ShootThreshold)
        {
            OnArrowShot();
        }
    }

    protected virtual void CheckDropArrow(float draw)
    {
        if (StringLimitStyle != PLMBowLimitStyle.DropArrow || !ArrowNocked || draw <= StringDropLimit)
            return;
        NockGrabbable.ForceRelease();
        OnArrowDropped();
    }

    protected virtual void OnArrowShot()
    {
        var arrow = Arrow!;
        OnArrowRemoved(arrow);
        ShotSpeed = SpeedCurve.Evaluate(Tension) * Speed;
        PlayReleasedSFX();
        ShootArrow(arrow.Transform.Forward);
    }

    protected virtual void ShootArrow(Vector3 direction)
    {
        var arrow = Arrow!;
        LetGoOf(arrow);
        arrow.Rigidbody.Velocity = direction * ShotSpeed;
        arrow.Rigidbody.AngularVelocity = Vector3.Zero;
        arrow.Flying = true;
        ArrowShot.Raise(arrow);
    }

    protected virtual void UpdateHaptics(float draw)
    {
        if (MathF.Abs(draw - lastPulse) <= HapticStep)
            return;

        lastPulse = draw;
        var amplitude = PLMUtilities.Remap(draw, 0, StringLimit, HapticsMinAmplitude, HapticsMaxAmplitude)
                        * UserGameSettings.Settings.hapticFeedbackForce;
        if (StringHaptics)
            Pulse(NockGrabbable, amplitude);
        if (BowHandHaptics)
            Pulse(Grabbable, amplitude);
        PlayStringSFX(draw);
    }

    /// <summary>A creak that outlasts the next steps of the string is not joined by more of itself.</summary>
    protected virtual void PlayStringSFX(float draw) => SFXPlayer.Current?.PlaySFXCooldown(
        StringClip,
        NockGrabbable.Transform.Position,
        key: GetHashCode(),
        PLMUtilities.Remap(draw, 0, StringLimit, StringMinPitch, StringMaxPitch),
        volume: 1,
        cooldown: StringClip?.Length ?? 0);

    protected virtual void PlayReleasedSFX()
    {
        if (ReleasedSFX.Count > 0)
            SFXPlayer.Current?.PlaySFX(Rng.Pick(ReleasedSFX), NockGrabbable.Transform.Position);
    }

    protected virtual void OnArrowSocketed(PLMGrabberBase socket, PLMGrabbable grabbable)
    {
        if (grabbable.Get<PLMArrow>() is { } arrow)
        {
            OnArrowNocked(arrow);
            return;
        }

        NockHand = null;
        Log.Warning($"{grabbable.Object.Name} missing PLMArrow component.", this);
    }

    protected virtual void OnArrowNocked(PLMArrow arrow)
    {
        arrow.Transform.Pose = new Pose(NockSocket.Transform.Position, Quaternion.Look(WorldForward, NockSocket.Transform.Up));
        arrow.Grabbable.ForceRelease();
        arrow.Grabbable.CanBeGrabbed = false;
        arrow.Grabbable.Grabbed.Add(OnNockedArrowGrabbed);
        arrowSleepSpeed = arrow.Rigidbody.SleepSpeed;
        arrow.Rigidbody.SleepSpeed = 0;
        BowHand.OrNull()?.UpdateCollision(arrow.Grabbable, false);
        NockSocket.AllowGrabbing = false;
        Arrow = arrow;
        Grabbable.IgnoreCollision(arrow.Grabbable, true);

        // The hand that brought the arrow goes on to draw the string.
        var hand = NockHand;
        NockHand = null;
        hand.OrNull()?.TryGrab(NockGrabbable, force: true);
        arrow.EnableForwardGrabbable();
    }

    protected virtual void OnNockedArrowGrabbed(PLMGrabberBase grabber, PLMGrabbable arrow) => OnArrowDropped();

    protected virtual void OnArrowDropped()
    {
        var arrow = Arrow!;
        OnArrowRemoved(arrow);
        LetGoOf(arrow);
    }

    protected virtual void OnArrowRemoved(PLMArrow arrow)
    {
        CallAfter(Clearance, () => NockSocket.AllowGrabbing = true);
        if (BowHand.Exists())
            LetTouchAgain(BowHand, arrow);
        arrow.Grabbable.Grabbed.Remove(OnNockedArrowGrabbed);
        arrow.DisableForwardGrabbable();
    }

    protected virtual void OnGrabbed(PLMGrabberBase grabber, PLMGrabbable bow)
    {
    }

    protected virtual void OnReleased(PLMGrabberBase grabber, PLMGrabbable bow)
    {
    }

    protected virtual void OnHandGrabbed(PLMHandGrabber hand, PLMGrabbable bow)
    {
        BowHand = hand;
        if (ArrowNocked)
            hand.UpdateCollision(Arrow!.Grabbable, false);
        Rest = hand.HandSide == PLMHandSide.Right || ReverseArrowsRests ? RightRest : LeftRest;
    }

    protected virtual void OnHandReleased(PLMHandGrabber hand, PLMGrabbable bow)
    {
        BowHand = null;
        if (ArrowNocked)
            LetTouchAgain(hand, Arrow!);
    }

    protected virtual void OnStringGrabbed(PLMHandGrabber hand, PLMGrabbable nock)
    {
    }

    protected virtual void OnStringReleased(PLMHandGrabber hand, PLMGrabbable nock)
    {
    }

    protected virtual void OnBowSocketed()
    {
        if (ArrowNocked)
            OnArrowDropped();
    }

    protected virtual void OnBowUnsocketed()
    {
    }

    /// <summary>Makes the arrow a thing of its own again.</summary>
    protected void LetGoOf(PLMArrow arrow)
    {
        arrow.Rigidbody.SleepSpeed = arrowSleepSpeed;
        arrow.Grabbable.CanBeGrabbed = true;
        Arrow = null;
    }

    private void Pulse(PLMGrabbable held, float amplitude)
    {
        if (held.IsHandGrabbed && held.HandGrabbers[0].IsMine)
            held.HandGrabbers[0].Controller.Vibrate(amplitude, HapticsDuration, HapticsFrequency);
    }

    /// <summary>The bow may have been put away by then, which would end a routine.</summary>
    private void LetTouchAgain(PLMHandGrabber hand, PLMArrow arrow) => CallAfter(Clearance, () =>
    {
        if (arrow.Exists() && hand.Exists() && (arrow != Arrow || hand != BowHand))
            hand.UpdateCollision(arrow.Grabbable, true);
    });
}
