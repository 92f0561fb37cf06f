/*
 * Runs the grabbing of one hand: each frame it reads the controls, drops what is torn away or let
 * go, refreshes what it hovers over and then tries to take something. Grabs start in CheckGrab,
 * TryAutoGrab or Grab; OnBeforeGrabbed picks the grab point, OnGrabbed starts the hold and
 * OnReleased takes it apart. Joint, collision, throw, line and indicator work is left to helpers
 * that all share this hand. The flags isAutoGrab, isSocketGrab and isPlaced are up only around a
 * grab call, to tell the checks and hooks within it how the grab came about.
 */
namespace Verdane.Game.Pellam;

/// <summary>Takes and holds things with one physics hand.</summary>
[RunOrder(RunOrderAttribute.Late)]
public class PLMHandGrabber : HandTraits, IHandType
{
    private readonly GrabControls controls;
    private readonly Grasp grasp;
    private readonly HandCollisions collisions;
    private readonly HoverMark hoverMark;
    private readonly TriggerReach triggerReach;
    private readonly SocketReach socketReach;
    private readonly HandThrow thrower;
    /// <summary>
    /// Up only during the TryGrab call in TryAutoGrab, where it lets HasRoomForHand admit a
    /// one-handed thing that already has a grabber.
    /// </summary>
    private bool isAutoGrab;
    private bool isSocketGrab;
    /// <summary>
    /// Up only while Grab calls GrabGrabbable. The thing then lies in its pose already, so
    /// OnBeforeGrabbed keeps the GrabPoint that Grab has set and grasp is told that nothing needs
    /// to travel.
    /// </summary>
    private bool isPlaced;

    /// <summary>
    /// The helpers receive the hand before OnStart has looked up its parts, so their constructors
    /// must not rely on StrengthHandler, ModelPose and the like.
    /// </summary>
    public PLMHandGrabber()
    {
        controls = new GrabControls(this);
        grasp = new Grasp(this);
        collisions = new HandCollisions(this);
        hoverMark = new HoverMark(this);
        triggerReach = new TriggerReach(this);
        socketReach = new SocketReach(this);
        thrower = new HandThrow(this);
        Line = new HandLine(this);
    }

    /// <summary>
    /// Raised before the hand lets go of what it has been torn away from. Whoever hears of it may still <see cref="Recover"/> that.
    /// </summary>
    public VRHandGrabberEvent BreakDistanceReached { get; } = new();

    /// <summary>Whether a grab holds on until its control is used again.</summary>
    public bool GrabToggleActive { get; set; }

    public PLMHandStrengthHandler? StrengthHandler { get; private set; }

    public HandType HandType { get; private set; }

    public PLMController Controller => PLMInputManager.Instance.GetController(HandSide);

    /// <summary>Which hand model grab points must be made for.</summary>
    public int PoserIndex => HandAnimator?.Hand?.PoserIndex ?? 0;

    /// <summary>Where the hand model lies at rest, in the hand.</summary>
    public Pose ModelPose { get; private set; } = Pose.Identity;

    public Vector3 HandModelPosition => ModelPose.Position;

    public Quaternion HandModelRotation => ModelPose.Rotation;

    /// <summary>Where the hand model belongs, wherever it shows.</summary>
    public Vector3 CachedWorldPosition => Transform.ToWorldPoint(HandModelPosition);

    /// <inheritdoc cref="CachedWorldPosition"/>
    public Quaternion CachedWorldRotation => Transform.Rotation * HandModelRotation;

    /// <summary>Where the hand model goes on what is held, in the space of that.</summary>
    public Pose PoseLocal { get; internal set; } = Pose.Identity;

    public Quaternion PoseLocalRotation => PoseLocal.Rotation;

    public override Transform? GrabPoint
    {
        get;
        // Looks up PosableGrabPoint on the same object, so that the two change together; null
        // clears both.
        set
        {
            field = value;
            PosableGrabPoint = value?.Object.Get<PLMPosableGrabPoint>();
        }
    }

    public PLMPosableGrabPoint? PosableGrabPoint { get; private set; }

    /// <summary>What the trigger alone would take.</summary>
    public PLMGrabbable? TriggerHoverTarget => triggerReach.Target;

    public bool IsTriggerHovering => TriggerHoverTarget is not null;

    /// <summary>The socket that the hand would empty.</summary>
    public PLMSocket? HoveredSocket => socketReach.Hovered;

    public bool IsHoveringSocket => HoveredSocket is not null;

    public bool IsLineGrab => Line.IsHeld;

    public bool IsClimbing => GrabbedTarget.OrNull() is { IsClimbable: true };

    /// <summary>Keeps the hand and what it holds out of walls.</summary>
    public PLMTeleportCollisonHandler? CollisionHandler { get; set; }

    public SixAxisJoint? Joint => grasp.Grip.Joint.OrNull();

    /// <summary>Whether the trigger uses what is held. Not until the trigger that took it has been let go.</summary>
    public bool CanActivate { get; private set; }

    public bool CanRelease { get; set; } = true;

    public bool IsForceGrabbing => ForceGrabber.OrNull() is { } grabber && (grabber.IsForceGrabbing || grabber.IsAiming);

    public override bool IsHandGrabber => true;

    public override Vector3 JointAnchorWorldPosition => JointAnchor.Position;

    public override Quaternion ControllerRotation => TrackedController.Rotation;

    internal HandLine Line { get; }

    internal PuppetGrip Puppet => grasp.Puppet;

    /// <summary>By how many degrees the hand is turned away from its pose on what it holds.</summary>
    internal float AngleFromPose =>
        GrabbedTarget.OrNull() is { } held ? Quaternion.Angle(held.Transform.Rotation * PoseLocalRotation, CachedWorldRotation) : 0;

    /// <summary>
    /// Gap in world space between the joint's anchor on the hand and the one on the thing. It is 0
    /// without a joint, so 0 alone does not prove a perfect hold.
    /// </summary>
    internal float AnchorDistance => Joint is null ? 0 : Vector3.Distance(grasp.Grip.HandAnchorWorld, grasp.Grip.GrabAnchorWorld);

    /// <summary>Takes a thing by a grab point, however far away it is: it comes to the hand at once.</summary>
    public virtual void Grab(PLMGrabbable grabbable, PLMGrabTrigger grabTrigger, PLMPosableGrabPoint? grabPoint = null)
    {
        // Comes before the search for a grab point, so other grabbers are told to let go even if
        // no point is found and the method returns without a grab.
        grabbable.ForceRelease();
        if ((grabPoint ?? grabbable.GetGrabPoint(this, GrabpointFilter.Normal)) is not { } point)
            return;

        // The world rotation that carries the point's pose onto the hand model. With the pose at
        // 30 degrees and the hand at 90 about the same axis, turn is 60, and a thing at 10 degrees
        // ends up at 70.
        var turn = CachedWorldRotation * point.GetPoseWorldRotation(HandSide).Inverted;
        grabbable.Transform.Rotation = turn * grabbable.Transform.Rotation;
        // Has to follow the rotation, because turning the thing moves its grab point. The pose
        // position is read after the turn: if it is then at x = 1 and the hand at x = 3, the thing
        // shifts by 2.
        grabbable.Transform.Position += CachedWorldPosition - point.GetPoseWorldPosition(HandSide);

        GrabPoint = point.Transform;
        isPlaced = true;
        GrabGrabbable(grabbable);
        isPlaced = false;
        // Toggle switches this on; another trigger leaves the value as the grab has set it.
        GrabToggleActive |= grabTrigger == PLMGrabTrigger.Toggle;
        // After a ManualRelease grab this stays false until it is set from elsewhere or
        // ForceRelease turns it back on.
        CanRelease = grabTrigger != PLMGrabTrigger.ManualRelease;
        if (CollisionHandler is not null)
            StartRoutine(SweepNextFrame(grabbable));
    }

    /// <summary>Brings back into the hand what it holds, through whatever that was caught on.</summary>
    public void Recover()
    {
        if (GrabbedTarget.OrNull() is not { Rigidbody: { } body } held)
            return;

        // PoseLocal is the hand's pose in the thing's space, so thing * PoseLocal = hand, which
        // solves to hand * PoseLocal.Inverted. Without any turning, a hand at x = 5 and a
        // PoseLocal at x = 0.2 put the thing at x = 4.8.
        held.Transform.Pose = new Pose(CachedWorldPosition, CachedWorldRotation) * PoseLocal.Inverted;
        // Speed left over from being caught or dragged would carry the thing off again from where
        // it was just put.
        body.Velocity = body.AngularVelocity = Vector3.Zero;
    }

    /// <summary>Takes what has flown here, if the player wants to hold it.</summary>
    public bool TryAutoGrab(PLMGrabbable grabbable)
    {
        // Only with the Active trigger must the control be held at this moment; with the others,
        // whatever arrives may be taken.
        if (GrabTrigger == PLMGrabTrigger.Active && !Inputs.GetHoldActive(HandSide))
            return false;

        if (grabbable.Rigidbody.OrNull() is { } body)
            body.Velocity = body.AngularVelocity = Vector3.Zero;

        isAutoGrab = true;
        var isTaken = TryGrab(grabbable);
        isAutoGrab = false;
        if (isTaken)
            controls.Use(grabbable.GrabControl);
        return isTaken;
    }

    public override void ForceRelease()
    {
        base.ForceRelease();
        CanRelease = true;
    }

    /// <summary>Moves what is held within the hand, to another of its grab points.</summary>
    public void ChangeGrabPoint(PLMPosableGrabPoint grabPoint, float time, PLMAxis axis)
    {
        // Nothing happens with an empty hand, or while the held thing is stabbing something.
        if (GrabbedTarget.OrNull() is { IsStabbing: false } held)
            grasp.Swap(held, grabPoint, time, axis);
    }

    /// <summary>How a thing would fly if the hand let go of it now.</summary>
    public Vector3 ComputeThrowVelocity(PLMGrabbable grabbable, out Vector3 angularVelocity) => thrower.Compute(grabbable, out angularVelocity);

    /// <summary>Has a thing that stood still when the hand closed on it fly on from where the hand let go.</summary>
    public void LetFly(PLMGrabbable grabbable)
    {
        // The thing must have a body, or the next line throws. ComputeThrowVelocity fills turning
        // before the right side of the assignment reads it, so both speeds come from one call.
        var body = grabbable.Rigidbody!;
        body.IsKinematic = false;
        (body.Velocity, body.AngularVelocity) = (ComputeThrowVelocity(grabbable, out var turning), turning);
    }

    public Vector3 GetAverageVelocity(int frames, int start) => thrower.GetAverageVelocity(frames, start);

    public Vector3 GetAverageAngularVelocity(int frames, int start) => thrower.GetAverageAngularVelocity(frames, start);

    /// <summary>Follows the controller as suits what is held.</summary>
    public void OverrideHandSettings(PLMJointSettings? settings) => StrengthHandler?.OverrideHandSettings(settings);

    /// <summary>
    /// Dominant when both sides agree. For a left hand and a left-handed player both are false,
    /// false == false holds, and the result is DominantHand.
    /// </summary>
    public virtual void SetHandType(bool isRightHandDominant) =>
        HandType = isRightHandDominant == (HandSide == PLMHandSide.Right) ? HandType.DominantHand : HandType.OffHand;

    public void EnableHandCollision(PLMGrabbable grabbable) => collisions.Enable(grabbable);

    public void DisableHandCollision(PLMGrabbable grabbable) => collisions.Disable(grabbable);

    public void UpdateCollision(PLMGrabbable grabbable, bool enable)
    {
        if (enable)
            EnableHandCollision(grabbable);
        else
            DisableHandCollision(grabbable);
    }

    /// <summary>Puts the weight of what is held into the palm, or between both.</summary>
    public void UpdateGrabbableCOM(PLMGrabbable grabbable)
    {
        // Besides opting in and having a body, the thing must be in one or two hands. That also
        // keeps the indexing below from running into an empty list.
        if (!grabbable.PalmCenterOfMass || grabbable.Rigidbody.OrNull() is not { } body || grabbable.HandGrabbers.Count is not (1 or 2))
            return;

        // With one hand, [0] and [^1] are the same, so the mean is that palm. With palms at x = 0
        // and x = 0.4 it is x = 0.2.
        var center = (grabbable.HandGrabbers[0].JointAnchorWorldPosition + grabbable.HandGrabbers[^1].JointAnchorWorldPosition) / 2;
        body.CenterOfMass = body.Transform.ToLocalPoint(center);
    }

    /// <summary>
    /// A repositionable line grab gives the spot on its line nearest to the palm, provided that
    /// both ends are set and useGrabPoint is false. Otherwise it is the point's own indicator
    /// position, or the point itself if it has none.
    /// </summary>
    public Vector3 GetGrabIndicatorPosition(PLMGrabbable grabbable, PLMPosableGrabPoint grabPoint, bool useGrabPoint = false) =>
        grabPoint is { IsLineGrab: true, LineInitialCanReposition: true, LineStart: { } start, LineEnd: { } end } && !useGrabPoint
            ? PLMUtilities.FindNearestPointOnLine(start.Position, end.Position, JointAnchorWorldPosition)
            : (grabPoint.GrabIndicatorPosition.OrNull() ?? grabPoint.Transform).Position;

    /// <summary>
    /// Passes when no bit of HandType lies outside the allowed ones. Hand bits 01 against allowed
    /// 11 leave 00 and pass; against allowed 10 they leave 01 and fail.
    /// </summary>
    public override bool IsGrabberAllowedInGrabbable(PLMGrabbable grabbable) => (HandType & ~grabbable.AllowedGrabberHandType) == 0;

    public override bool CanHover(PLMGrabbable grabbable) => base.CanHover(grabbable) && !IsForceGrabbing && CanGrab(grabbable);

    /// <summary>
    /// The tests stop at the first failure, so the line of sight is checked last and only when
    /// needed. A thing in a socket with Socket detection is refused here, because CheckGrab takes
    /// it through HoveredSocket instead. A RequiredGrabbable must have one of this player's own
    /// hands as its primary grabber.
    /// </summary>
    public override bool CanGrab(PLMGrabbable grabbable) =>
        base.CanGrab(grabbable)
        && IsFreeForPlayer(grabbable)
        && HasRoomForHand(grabbable)
        && grabbable.Socket is not { GrabDetectionType: PLMGrabDetection.Socket }
        && grabbable.RequiredGrabbable is null or { PrimaryGrabber: PLMHandGrabber { IsMine: true } }
        && (!grabbable.RequireLineOfSight || grabbable.IsBeingForcedGrabbed || grabbable.IsStabbed || grabbable.IsStabbing
            || CheckLineOfSight(grabbable));

    /// <summary>Whether a thing is in no other player's hands, out of which nobody takes it.</summary>
    public bool IsFreeForPlayer(PLMGrabbable grabbable) =>
        AllowMultiplayerSwap || grabbable.AllowMultiplayerSwap || grabbable.HoldType == PLMHoldType.ManyHands || !grabbable.AnyGrabberNotMine();

    /// <summary>The fingers as they are now, as a <see cref="PLMHandPoseRecord"/>.</summary>
    public byte[] GetPoseData() => HandAnimator!.Hand!.CreateHandPose().Serialize();

    /// <summary>Shows the fingers as they were when <see cref="GetPoseData"/> was called, on this hand or another.</summary>
    public void PoseHand(byte[] pose) => HandAnimator!.Hand!.Pose(PLMHandPoseData.FromByteArray(pose, HandSide), poseRoot: true);

    public override PLMGrabbable? ClosestValidHover() => ClosestValidHover(triggerOnly: false);

    /// <summary>
    /// Returns the first candidate that fits, bag by bag, so an earlier bag wins over a nearer
    /// thing in a later one. The flag splits candidates into those that need the trigger and the
    /// rest; the public overload asks for the rest, so a thing turns up in one of the two searches
    /// only.
    /// </summary>
    internal PLMGrabbable? ClosestValidHover(bool triggerOnly)
    {
        foreach (var bag in GrabBags)
        {
            foreach (var candidate in bag.ValidGrabbables)
            {
                if (candidate.Exists() && GrabControls.NeedsTrigger(candidate) == triggerOnly && CanHover(candidate))
                    return candidate;
            }
        }

        return null;
    }

    /// <summary>Makes the joint anew for where the thing lies in the hand by now.</summary>
    internal void HoldFirmly() => grasp.Grip.Make(GrabbedTarget!, isFinal: true);

    /// <summary>
    /// Null gives the fingers back their default pose, unless they have it already.
    /// </summary>
    internal void ShowPoser(PLMHandPoser? poser)
    {
        if (poser is null)
            HandAnimator?.ResetIfNotDefault();
        else
            HandAnimator?.SetCurrentPoser(poser, poseHand: false);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (ApplyHandLayer)
            ApplyLayer(Object);

        StrengthHandler = Get<PLMHandStrengthHandler>();
        // These lookups fill only what is still null, so anything assigned beforehand is kept.
        // HandAnimator has to be found before FindModelPose reads it further down.
        Inputs ??= GetInParents<PLMPlayerInputs>()!;
        ForceGrabber ??= GetInChildren<PLMForceGrabber>();
        HandAnimator ??= (HandModel?.Object ?? Object).GetInChildren<PLMHandAnimator>();
        PhysicsPoser ??= (HandModel?.Object ?? Object).GetInChildren<PLMPhysicsPoser>();
        HandPhysics ??= GetInChildren<PLMHandPhysics>() ?? Object.Add<PLMHandPhysics>();
        SocketBag ??= GetInChildren<PLMSocketBag>();
        ThrowingCenterOfMass ??= GetInChildren<PLMThrowingCenterOfMass>();
        ControllerOffset ??= TrackedController.Object.GetInChildren<PLMControllerOffset>();
        ModelPose = FindModelPose();
        collisions.Setup();
        thrower.Restart();
    }

    protected override void OnFrame()
    {
        if (PerformUpdate)
        {
            // OnGrabbed clears this. The |= then latches it at the first frame in which the
            // trigger is up, and later presses do not clear it again.
            CanActivate |= !Controller.TriggerButtonState.Active;
            CheckActivateGrabbable();
            UpdateGrabIndicator();

            // Order matters from here on. A torn hold ends before the controls are read, and
            // CheckGrab comes last so that it acts on the socket and trigger targets found in this
            // same frame.
            CheckBreakDistance();
            controls.Read();
            controls.CheckSwap();
            controls.CheckUntoggle();
            // With an empty hand UpdateHolding is not asked and the result is false, which
            // CheckGrab requires before it takes anything.
            IsHoldActive = IsGrabbing && UpdateHolding();
            CheckSocketHover();
            CheckUnHover();
            CheckRelease();
            CheckHover();
            CheckTriggerHover();
            CheckGrab();
        }

        // Stands outside the PerformUpdate test, so that what is held is still kept up to date on
        // a hand that skips the checks above.
        if (IsGrabbing)
            grasp.UpdateFrame(GrabbedTarget!);
    }

    protected override void OnLateFrame()
    {
        if (!IsGrabbing)
            return;

        // Before either hand is shown on it.
        if (!IsMine)
            Puppet.Carry();
        grasp.UpdateLateFrame(GrabbedTarget!);
    }

    protected override void OnPhysicsStep()
    {
        thrower.Track();
        grasp.Grip.UpdatePull();
        Line.Update();
    }

    /// <summary>Has the trigger use what is held.</summary>
    protected virtual void CheckActivateGrabbable()
    {
        if (!IsGrabbing || !CanActivate)
            return;

        // A press while the hand is on a panel is not passed on, but letting go is, so that a use
        // begun earlier still ends. The target is checked again for that, since OnActivate may
        // have cost the hand its hold.
        var trigger = Controller.TriggerButtonState;
        if (trigger.JustActivated && PLMInputModule.Current?.IsOnPanel(HandSide) != true)
            GrabbedTarget!.OnActivate(this);
        if (trigger.JustDeactivated)
            GrabbedTarget.OrNull()?.OnDeactivate(this);
    }

    /// <summary>Keeps the sign over what the hand could take in its place.</summary>
    protected virtual void UpdateGrabIndicator()
    {
        if (IsHovering && !IsGrabbing)
            hoverMark.Follow(HoverTarget!);
    }

    protected virtual void CheckTriggerHover() => triggerReach.Update();

    protected virtual void CheckSocketHover() => socketReach.Update();

    protected internal virtual void OnTriggerHoverEnter(PLMGrabbable grabbable) => triggerReach.Show(grabbable);

    protected internal virtual void OnTriggerHoverExit(PLMGrabbable grabbable) => triggerReach.Hide();

    /// <summary>Whether the hand may empty a socket by reaching for it, rather than for what it holds.</summary>
    protected internal virtual bool CanGrabFromSocket(PLMSocket socket) =>
        socket.GrabDetectionType == PLMGrabDetection.Socket && socket.IsGrabbing && socket.CanGrabbableBeRemoved(this);

    protected internal virtual PLMSocket? ClosestValidSocket() => socketReach.ClosestValid();

    /// <summary>Where the palm goes on a thing without grab points; <paramref name="inside"/> when it is in it already.</summary>
    protected internal virtual Vector3 FindClosestPoint(PLMGrabbable grabbable, out bool inside) =>
        grasp.FindClosestPoint(grabbable, out inside);

    protected virtual bool UpdateHolding() => controls.IsHeld();

    protected virtual bool CheckLineOfSight(PLMGrabbable grabbable) =>
        grabbable.HasConcaveColliders || CheckForLineOfSight(
            RaycastOrigin.Position, grabbable, RaycastLayermask, useClosestPoint: grabbable.UseColliderClosestPoint);

    protected override void CheckGrab()
    {
        // The hovered socket goes first, then the hover target, then the trigger target. Once the
        // socket branch is entered, the other two have to wait for a later frame.
        if (!AllowGrabbing || IsGrabbing || IsHoldActive)
            return;

        if (HoveredSocket is { } socket && CanGrabFromSocket(socket) && controls.IsActivated(socket.GrabControl))
        {
            // Has OnBeforeGrabbed look for a grab point meant for sockets before it settles for a
            // normal one.
            isSocketGrab = true;
            TryGrab(socket.GrabbedTarget!, force: true);
            isSocketGrab = false;
            controls.Use(socket.GrabControl);
            // The socket may have been emptied just now, so what is hovered is worked out again at
            // once.
            CheckSocketHover();
        }
        else if (!TakeIfActivated(HoverTarget))
        {
            TakeIfActivated(TriggerHoverTarget);
        }
    }

    protected override void OnBeforeGrabbed(PLMGrabArgs args)
    {
        base.OnBeforeGrabbed(args);
        LogWhenVerbose(nameof(OnBeforeGrabbed));
        if (isPlaced)
            return;

        var grabbable = args.Grabbable;
        // Only the HandPoser type uses grab points; the others get null. From a socket, a Socket
        // point is tried first and a Normal one serves if there is none.
        GrabPoint = grabbable.GrabType == PLMGrabType.HandPoser
            ? (isSocketGrab ? grabbable.GetGrabPointTransform(this, GrabpointFilter.Socket) : null)
                ?? grabbable.GetGrabPointTransform(this, GrabpointFilter.Normal)
            : null;
    }

    protected override void OnGrabbed(PLMGrabArgs args)
    {
        base.OnGrabbed(args);
        LogWhenVerbose(nameof(OnGrabbed));
        var grabbable = args.Grabbable;
        ShowPoser(GrabPoser);
        controls.Take(grabbable);
        CanActivate = false;
        // Turns off contact for the whole hand, whereas the call below concerns the hand and this
        // one thing. Both come before grasp.Begin, so that the two do not push each other apart as
        // they meet.
        if (grabbable.DisableHandCollision)
            Rigidbody!.DetectsCollisions = false;
        DisableHandCollision(grabbable);

        grasp.Begin(grabbable, isThere: isPlaced);
        if (args.RaiseEvents)
            Grabbed.Raise(this, grabbable);
    }

    protected override void OnReleased(PLMGrabbable grabbable)
    {
        LogWhenVerbose(nameof(OnReleased));
        base.OnReleased(grabbable);
        grasp.End();
        controls.Forget();
        HandAnimator?.ResetIfNotDefault();
        // GrabPoint must still be set here: the point is struck from the thing's held ones first,
        // and the field is cleared further down.
        if (GrabPoint is { } point)
            grabbable.HeldGrabPoints.Remove(point);
        // A thing that is being destroyed needs neither its collisions back nor a throw. For the
        // rest, only the owner of the hand works out the throw.
        if (!grabbable.BeingDestroyed)
        {
            collisions.EnableWhenClear(grabbable);
            if (IsMine)
                thrower.Release(grabbable);
        }

        GrabPoint = null;
        // Raised last, so listeners find the hold already ended and GrabPoint cleared.
        Released.Raise(this, grabbable);
    }

    protected override void OnHoverEnter(PLMGrabbable grabbable)
    {
        base.OnHoverEnter(grabbable);
        if (IsMine && HapticsDuration > 0)
            Controller.Vibrate(HapticsAmplitude, HapticsDuration);
        // The thing's own indicator goes before the hand's.
        if (grabbable.ShowGrabIndicator)
            hoverMark.Show(grabbable.GrabIndicator.OrNull() ?? GrabIndicator);
        if (HoverPoser is not null)
            ShowPoser(HoverPoser);
    }

    protected override void OnHoverExit(PLMGrabbable grabbable)
    {
        base.OnHoverExit(grabbable);
        hoverMark.Hide();
        // While something is held, the fingers keep the pose that OnGrabbed gave them; a reset
        // would open them around it.
        if (!IsGrabbing)
            HandAnimator?.ResetIfNotDefault();
    }

    /// <summary>
    /// No primary grabber, or one that allows swapping, is enough. Failing that, OneHand admits
    /// just an auto grab, TwoHanded lets a second hand in (count 1) but not a third (count 2), and
    /// other hold types have no limit.
    /// </summary>
    private bool HasRoomForHand(PLMGrabbable grabbable) => grabbable.PrimaryGrabber is null or { AllowSwap: true } || grabbable.HoldType switch
    {
        PLMHoldType.OneHand => isAutoGrab,
        PLMHoldType.TwoHanded => grabbable.GrabberCount < 2,
        _ => true,
    };

    private bool TakeIfActivated(PLMGrabbable? grabbable)
    {
        // False covers a missing thing, an unused control and a refused grab alike, and sends
        // CheckGrab on to its next target. The control is used up only after a grab that
        // succeeded.
        if (!grabbable.Exists())
            return false;

        var control = GrabControls.For(grabbable);
        if (!controls.IsActivated(control) || !TryGrab(grabbable))
            return false;

        controls.Use(control);
        return true;
    }

    private void CheckBreakDistance()
    {
        // A thing that is held by a joint cannot be torn away while that joint does not exist.
        if (GrabbedTarget.OrNull() is not { } held || (Joint is null && held.IsJointGrab) || !IsTornFrom(held))
            return;

        BreakDistanceReached.Raise(this, held);
        // Measured again, because a listener may have called Recover or released the thing in the
        // meantime.
        if (IsTornFrom(held))
            ForceRelease();
    }

    private bool IsTornFrom(PLMGrabbable held)
    {
        // A stationary thing keeps the hand with it, so the controller is what moves away and is
        // measured. Exactly BreakDistance still holds; only more tears. A thing that is no longer
        // the held one never counts as torn.
        var from = held.Stationary ? TrackedController.Position : JointAnchorWorldPosition;
        return GrabbedTarget == held && Vector3.Distance(from, grasp.Grip.GrabAnchorWorld) > held.BreakDistance;
    }

    private Pose FindModelPose()
    {
        // Without a model there is nothing to offset. The animator's primary pose is preferred,
        // but with inverse kinematics, or when there is no such pose, the model's present local
        // pose is taken.
        if (HandModel is not { } shown)
            return Pose.Identity;

        var rest = InverseKinematics ? null : HandAnimator?.Get<PLMHandPoser>()?.PrimaryPose?.Pose?.GetPose(HandSide);
        return rest is null ? shown.LocalPose : new Pose(rest.Position, rest.Rotation);
    }

    private void ApplyLayer(SceneObject node)
    {
        // An object on an excepted layer keeps it, as it does when the Hand layer has no index,
        // yet its children are still visited.
        if (!ApplyLayerExceptionMask.Contains(node.Layer) && Layers.IndexOf(nameof(PLMLayers.Hand)) is >= 0 and var layer)
            node.Layer = layer;
        foreach (var child in node.Children)
            ApplyLayer(child);
    }

    private void LogWhenVerbose(string step)
    {
        if (PLMSettings.Instance.VerboseHandGrabberEvents)
            Log.Info($"{Object.Name}:{step}", this);
    }

    private IEnumerator<Wait> SweepNextFrame(PLMGrabbable grabbable)
    {
        yield return Wait.Frame;
        // During the frame waited the hand may have let go or taken something else, and then
        // nothing is swept.
        if (GrabbedTarget.OrNull() == grabbable)
            CollisionHandler.OrNull()?.SweepHand(this, grabbable);
    }
}
