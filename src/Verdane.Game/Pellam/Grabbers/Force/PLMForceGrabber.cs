namespace Verdane.Game.Pellam;

/// <summary>Brings things that are out of reach into the hand beside it.</summary>
public class PLMForceGrabber : PLMGrabberBase
{
    private readonly WristFlick flick = new();
    private PLMGrabbableHoverBase? indicator;
    private PLMHandGrabber? hand;
    private Routine? lateCatch;

    /// <summary>Shows the way to what a flick of the wrist would bring.</summary>
    public PLMForceGrabberLaser? Laser { get; set; }

    /// <summary>The first below this unless it is set.</summary>
    public PLMHandGrabber HandGrabber { get => hand!; set => hand = value; }

    /// <summary>For things without an indicator of their own.</summary>
    public PLMGrabbableHoverBase? GrabIndicator { get; set; }

    public PLMHandPoser? GrabPoser { get; set; }

    public PLMHandPoser? HoverPoser { get; set; }

    public PLMForceGrabMode GrabStyle { get; set; } = PLMForceGrabMode.ForcePull;

    public float HapticsAmplitude { get; set; } = 0.1f;

    public float HapticsDuration { get; set; } = 0.1f;

    public AudioEmiter? grabEmiter { get; set; }

    public SoundClip? SFXGrab { get; set; }

    public PLMForcePullSettings? ForcePullSettings { get; set; }

    /// <summary>Whether an arc begins with a flick of the wrist, and not with a press.</summary>
    public bool RequiresFlick { get; set; }

    /// <summary>The time of flight along an arc.</summary>
    public float ForceTime { get; set; } = 1;

    /// <summary>How far the top of an arc is above the hand.</summary>
    public float YOffset { get; set; } = 0.3f;

    /// <summary>Radians a second, like the threshold below which the next flick counts.</summary>
    public float FlickStartThreshold { get; set; } = 1.25f;

    public float FlickEndThreshold { get; set; } = 0.25f;

    /// <summary>A fast enough move works like a flick.</summary>
    public float QuickMoveThreshold { get; set; } = 1.25f;

    public float QuickMoveResetThreshold { get; set; } = 0.25f;

    /// <summary>What is left of its speed when a thing hits something late in its flight.</summary>
    public float MaximumVelocityPostCollision { get; set; } = 5;

    /// <summary>Faster things are slowed while the hand can still catch them.</summary>
    public float MaximumVelocityAutoGrab { get; set; } = 5;

    /// <summary>Whether the hand takes what arrives.</summary>
    public bool AutoGrab { get; set; } = true;

    /// <summary>For how long after an arc the hand can still catch the thing.</summary>
    public float AdditionalAutoGrabTime { get; set; } = 1;

    public float AutoGrabDistance { get; set; } = 0.2f;

    /// <summary>Whether something is in flight.</summary>
    public bool IsForceGrabbing { get; internal set; }

    /// <summary>Whether the hand has chosen what the next flick will bring.</summary>
    public bool IsAiming { get; private set; }

    public PLMPlayerInputs Inputs => HandGrabber.Inputs;

    public PLMHandSide HandSide => HandGrabber.HandSide;

    public float VelocityMagnitude => HandGrabber.Controller.VelocityMagnitude;

    public float AngularVelocityMagnitude => HandGrabber.Controller.AngularVelocityMagnitude;

    public override Vector3 JointAnchorWorldPosition => HandGrabber.JointAnchorWorldPosition;

    /// <summary>Whether the thing in flight has touched something.</summary>
    internal bool HasCollided { get; set; }

    /// <summary>Draws things along in a straight line. Nothing else moves it, so it has no parent.</summary>
    internal Body Anchor => field.Exists() ? field : field = new SceneObject("ForceAnchor").Add(new Body { IsKinematic = true });

    private bool UsesFlick => RequiresFlick && GrabStyle == PLMForceGrabMode.GravityGloves;

    public override bool CanGrab(PLMGrabbable grabbable) =>
        !IsGrabbing
        && AllowGrabbing
        && grabbable is { IsSocketed: false, ForceGrabbable: true, IsBeingForcedGrabbed: false, IsBeingHeld: false }
        && grabbable.Rigidbody.Exists()
        && HandGrabber is { IsGrabbing: false, IsHovering: false, IsHoveringSocket: false };

    public override bool CanHover(PLMGrabbable grabbable) => AllowHovering && CanGrab(grabbable);

    /// <summary>Puts the fingers back as they are at rest, unless something else poses them by now.</summary>
    internal void ResetAnimator()
    {
        if (HandGrabber.HandAnimator is { CurrentPoser: { } poser } animator && (poser == GrabPoser || poser == HoverPoser))
            animator.ResetToDefault();
    }

    /// <summary>Ends a flight: whatever is still held drops.</summary>
    internal void Land(PLMGrabbable grabbable)
    {
        IsHoldActive = IsForceGrabbing = false;
        grabbable.Collided.Remove(OnCollided);
    }

    internal void CatchLate(IEnumerator<Wait> steps) => lateCatch = StartRoutine(steps);

    protected override void OnStart()
    {
        base.OnStart();
        hand ??= GetInChildren<PLMHandGrabber>();
        if (hand is null)
        {
            Log.Warning("Cannot find HandGrabber. Make sure to assign or have it on this level or below.", this);
            Enabled = false;
        }

        ForcePullSettings ??= new PLMForcePullSettings();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!PerformUpdate)
            return;

        if (UsesFlick)
            CheckFlick();
        else if (!IsGrabbing && HoverTarget.Exists() && Inputs.GetForceGrabActivated(HandSide))
            TryGrab(HoverTarget);

        CheckLaser();
        PlaceIndicator();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Anchor.Object.Destroy();
    }

    /// <summary>While the hand aims, what it has chosen stays chosen.</summary>
    protected override void CheckUnHover()
    {
        IsAiming = UsesFlick
            && !HandGrabber.IsGrabbing
            && Inputs.GetForceGrabActive(HandSide)
            && HoverTarget.OrNull() is { IsBeingForcedGrabbed: false, IsBeingHeld: false };
        if (!IsAiming)
            base.CheckUnHover();
    }

    protected override void OnHoverEnter(PLMGrabbable grabbable)
    {
        base.OnHoverEnter(grabbable);
        if (IsMine && HapticsDuration != 0)
            HandGrabber.Controller.Vibrate(HapticsAmplitude, HapticsDuration);

        if (grabbable.ShowForceGrabIndicator)
        {
            indicator = grabbable.ForceGrabIndicator.OrNull() ?? GrabIndicator.OrNull();
            indicator?.Enable();
            indicator?.Hover();
        }

        if (HoverPoser.Exists())
            HandGrabber.HandAnimator?.SetCurrentPoser(HoverPoser, poseHand: false);
    }

    protected override void OnHoverExit(PLMGrabbable grabbable)
    {
        base.OnHoverExit(grabbable);
        indicator.OrNull()?.Unhover();
        indicator.OrNull()?.Disable();
        indicator = null;
        if (!IsGrabbing)
            ResetAnimator();
    }

    protected override void OnGrabbed(PLMGrabArgs args)
    {
        base.OnGrabbed(args);
        var grabbable = args.Grabbable;
        lateCatch?.Stop();
        if (GrabPoser.Exists())
            HandGrabber.HandAnimator?.SetCurrentPoser(GrabPoser, poseHand: false);
        else
            ResetAnimator();

        IsForceGrabbing = IsHoldActive = true;
        HasCollided = false;
        grabbable.Collided.Add(OnCollided);
        StartRoutine(GrabStyle == PLMForceGrabMode.ForcePull
            ? new ForcePullFlight(this, grabbable).Fly()
            : new GravityGlovesFlight(this, grabbable).Fly());

        Grabbed.Raise(this, grabbable);
        if (SFXGrab is not null)
            grabEmiter?.Play(SFXGrab);
    }

    private void OnCollided(PLMGrabbable grabbable) => HasCollided = true;

    private void CheckFlick()
    {
        if (IsGrabbing || !HoverTarget.Exists() || !Inputs.GetForceGrabActive(HandSide))
            return;
        if (flick.Check(this))
            TryGrab(HoverTarget);
    }

    private void CheckLaser()
    {
        if (!Laser.Exists())
            return;
        if (UsesFlick && !IsGrabbing && HoverTarget.Exists() && Inputs.GetForceGrabActive(HandSide))
            Laser.Enable(HoverTarget.Transform);
        else
            Laser.Disable();
    }

    private void PlaceIndicator()
    {
        if (!indicator.Exists() || !HoverTarget.Exists())
            return;

        if (indicator.LookAtCamera && PLMManager.Instance?.Camera is { } camera)
            indicator.Transform.LookAt(camera.Position);
        if (indicator.HoverPosition == PLMHoverPosition.Self)
            return;

        var grabPoint = indicator.HoverPosition == PLMHoverPosition.GrabPoint
            ? HoverTarget.GetGrabPoint(HandGrabber, GrabpointFilter.ForceGrab)
            : null;
        indicator.Transform.Position = grabPoint is null
            ? HoverTarget.Transform.Position
            : HandGrabber.GetGrabIndicatorPosition(HoverTarget, grabPoint, useGrabPoint: true);
    }
}
