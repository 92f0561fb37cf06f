namespace Verdane.Game.Pellam;

/// <summary>Takes and holds things with one physics hand.</summary>
public class PLMHandGrabber : PLMGrabberBase
{
    /// <summary>Raised before the hand lets go of what it has been torn away from.</summary>
    public VRHandGrabberEvent BreakDistanceReached { get; } = new();

    public PLMSocketBag? SocketBag { get; set; }

    /// <summary>Whether a solver for the whole body places the hand model.</summary>
    public bool InverseKinematics { get; set; }

    public bool ApplyHandLayer { get; set; } = true;

    /// <summary>Layers that <see cref="ApplyHandLayer"/> leaves alone.</summary>
    public LayerMask ApplyLayerExceptionMask { get; set; }

    /// <summary>Whether the hand goes to what it takes, rather than drawing it in.</summary>
    public bool HandGrabs { get; set; }

    public float HandGrabSpeed { get; set; } = 5;

    public bool DynamicGrabPalmAdjust { get; set; }

    /// <summary>Whether this hand may take what another player's hand holds.</summary>
    public bool AllowMultiplayerSwap { get; set; }

    public PLMGrabTrigger GrabTrigger { get; set; }

    public PLMHandSide HandSide { get; set; }

    public PLMHandPoser? GrabPoser { get; set; }

    public PLMHandPoser? HoverPoser { get; set; }

    /// <summary>Whether a copy of the hand model shows on what is held, in place of the model itself.</summary>
    public bool CloneHandModel { get; set; } = true;

    public float HapticsAmplitude { get; set; } = 0.1f;

    public float HapticsDuration { get; set; } = 0.1f;

    public bool IgnoreParentingDistance { get; set; }

    public bool IgnoreParentingAngle { get; set; }

    /// <summary>How nearly the hand must lie in its pose before its model joins what is held.</summary>
    public float ParentingMaxAngleDelta { get; set; } = 20;

    public float ParentingMaxDistance { get; set; } = 0.01f;

    public PLMJointSettings? PullingSettings { get; set; }

    /// <summary>What can stand between the hand and what it reaches for.</summary>
    public LayerMask RaycastLayermask { get; set; }

    public PLMHandAnimator? HandAnimator { get; set; }

    public PLMHandPhysics HandPhysics { get; set; } = null!;

    public PLMPlayerInputs Inputs { get; set; } = null!;

    public PLMPhysicsPoser? PhysicsPoser { get; set; }

    public PLMForceGrabber? ForceGrabber { get; set; }

    public PLMGrabbableHoverBase? GrabIndicator { get; set; }

    public PLMGrabbableHoverBase? TriggerGrabIndicator { get; set; }

    public PLMControllerOffset? ControllerOffset { get; set; }

    public PLMTeleportCollisonHandler? CollisionHandler { get; set; }

    public PLMHandPoser? FallbackPoser { get; set; }

    public Transform? HandModel { get; set; }

    [Wired] public Transform JointAnchor { get; set; }

    [Wired] public Transform RaycastOrigin { get; set; }

    [Wired] public Transform TrackedController { get; set; }

    public Transform? InvisibleHand { get; set; }

    /// <summary>With a sphere collider that a thing must leave before it can touch the hand again.</summary>
    public Transform? OverlapSizer { get; set; }

    public float ReleasedVelocityFactor { get; set; }

    public float ReleasedAngularConversionFactor { get; set; } = 1;

    /// <summary>Radians a second: a hand that turns more slowly adds nothing to a throw.</summary>
    public float ReleasedAngularThreshold { get; set; } = 1;

    /// <summary>How many samples a throw goes by.</summary>
    public int ThrowLookback { get; set; } = 5;

    public int ThrowLookbackStart { get; set; }

    public bool TakePeakVelocities { get; set; }

    public int CountPeakVelocities { get; set; } = 3;

    public PLMThrowingCenterOfMass? ThrowingCenterOfMass { get; set; }

    /// <summary>Whether a grab holds on until its control is used again.</summary>
    public bool GrabToggleActive { get; set; }

    public PLMHandStrengthHandler? StrengthHandler { get; private set; }

    public HandType HandType { get; private set; }

    public PLMController Controller => PLMInputManager.Instance.GetController(HandSide);

    public int PoserIndex => 0;

    /// <summary>What shows as the hand.</summary>
    public Transform? HandGraphics => HandModel;

    public Transform? Palm => PhysicsPoser?.Palm;

    /// <summary>Where the hand model lies at rest, in the hand.</summary>
    public Vector3 HandModelPosition { get; private set; }

    public Quaternion HandModelRotation { get; private set; } = Quaternion.Identity;

    /// <summary>The turn of the hand model when it is where it belongs.</summary>
    public Quaternion CachedWorldRotation => Transform.Rotation * HandModelRotation;

    /// <inheritdoc cref="CachedWorldRotation"/>
    public Vector3 CachedWorldPosition => Transform.ToWorldPoint(HandModelPosition);

    /// <summary>How the hand is turned in what it holds.</summary>
    public Quaternion PoseLocalRotation { get; set; } = Quaternion.Identity;

    public PLMPosableGrabPoint? PosableGrabPoint => GrabPoint?.Object.Get<PLMPosableGrabPoint>();

    public PLMGrabbable? TriggerHoverTarget { get; private set; }

    public bool IsTriggerHovering => TriggerHoverTarget is not null;

    public PLMSocket? HoveredSocket { get; private set; }

    public bool IsHoveringSocket => HoveredSocket is not null;

    public bool IsLineGrab { get; private set; }

    public bool IsPhysicsPose { get; private set; }

    public bool IsClimbing { get; private set; }

    public SixAxisJoint? Joint { get; private set; }

    /// <summary>Whether the trigger uses what is held. Not until the trigger that took it has been let go.</summary>
    public bool CanActivate { get; private set; }

    public bool CanRelease { get; set; } = true;

    public bool IsForceGrabbing => false;

    public override bool IsHandGrabber => true;

    public override Vector3 JointAnchorWorldPosition => JointAnchor.Position;

    public override Quaternion ControllerRotation => TrackedController.Rotation;

    /// <summary>Takes a thing by a grab point, however far away it is.</summary>
    public virtual void Grab(PLMGrabbable grabbable, PLMGrabTrigger grabTrigger, PLMPosableGrabPoint? grabPoint = null)
    {
    }

    /// <summary>Takes hold for a player elsewhere.</summary>
    public virtual void NetworkGrab(PLMGrabbable grabbable)
    {
    }

    /// <summary>The same, with fingers that close by themselves.</summary>
    public virtual void NetworkPhysicsGrab(PLMGrabbable grabbable)
    {
    }

    /// <summary>Takes what has flown here.</summary>
    public bool TryAutoGrab(PLMGrabbable grabbable) => false;

    /// <summary>Moves what is held within the hand, to another of its grab points.</summary>
    public void ChangeGrabPoint(PLMPosableGrabPoint grabPoint, float time, PLMAxis axis)
    {
    }

    /// <summary>How a thing that the hand lets go of now would fly.</summary>
    public Vector3 ComputeThrowVelocity(PLMGrabbable grabbable, out Vector3 angularVelocity)
    {
        angularVelocity = default;
        return default;
    }

    public Vector3 GetAverageVelocity(int frames, int start) => default;

    public Vector3 GetAverageAngularVelocity(int frames, int start) => default;

    /// <summary>Follows the controller as suits what is held.</summary>
    public void OverrideHandSettings(PLMJointSettings? settings) => StrengthHandler?.OverrideHandSettings(settings);

    public virtual void SetHandType(bool rightHanded) =>
        HandType = rightHanded == (HandSide == PLMHandSide.Right) ? HandType.DominantHand : HandType.OffHand;

    public void EnableHandCollision(PLMGrabbable grabbable)
    {
    }

    public void DisableHandCollision(PLMGrabbable grabbable)
    {
    }

    public void UpdateCollision(PLMGrabbable grabbable, bool enable)
    {
    }

    /// <summary>Puts the weight of what is held into the palm, or between both.</summary>
    public void UpdateGrabbableCOM(PLMGrabbable grabbable)
    {
    }

    public Vector3 GetGrabIndicatorPosition(PLMGrabbable grabbable, PLMPosableGrabPoint grabPoint, bool useGrabPoint = false) => default;
}
