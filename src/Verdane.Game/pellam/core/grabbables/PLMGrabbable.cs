namespace Verdane.Game.Pellam;

/// <summary>Something that hands and sockets can hold. It never takes hold by itself: grabbers tell it what they do.</summary>
public class PLMGrabbable : Component
{
    /// <summary>Whether the player drops this before a teleport.</summary>
    public bool relaseOnTeleport;

    public VRGrabberEvent Activated { get; } = new();

    public VRGrabberEvent Deactivated { get; } = new();

    public VRGrabberEvent Grabbed { get; } = new();

    public VRGrabberEvent Released { get; } = new();

    public VRGrabberEvent HoverEnter { get; } = new();

    public VRGrabberEvent HoverExit { get; } = new();

    public VRGrabbableEvent Collided { get; } = new();

    public VRGrabbableEvent Destroyed { get; } = new();

    public VRHandGrabberEvent HandGrabbed { get; } = new();

    public VRHandGrabberEvent HandReleased { get; } = new();

    /// <summary>The last hand has let go, and not because another took over.</summary>
    public VRHandGrabberEvent HandFullReleased { get; } = new();

    public VRSocketEvent Socketed { get; } = new();

    public VRSocketEvent UnSocketed { get; } = new();

    public PLMGrabType GrabType { get; set; }

    public PLMGrabTracking TrackingType { get; set; }

    public PLMHoldType HoldType { get; set; } = PLMHoldType.AllowSwap;

    public PLMGrabControls GrabControl { get; set; }

    /// <summary>Whether <see cref="GrabTrigger"/> counts, rather than the hand's own.</summary>
    public bool OverrideGrabTrigger { get; set; }

    public PLMGrabTrigger GrabTrigger { get; set; }

    public bool RequireLineOfSight { get; set; } = true;

    /// <summary>Whether the fingers close by themselves where no grab point fits.</summary>
    public bool PhysicsPoserFallback { get; set; } = true;

    public bool PoseImmediately { get; set; }

    public bool ParentHandModel { get; set; } = true;

    /// <summary>How far the hand may be from where it holds this before it lets go.</summary>
    public float BreakDistance { get; set; } = 1;

    public bool RemainsKinematic { get; set; } = true;

    /// <summary>The hand goes to it, and not the other way round.</summary>
    public bool Stationary { get; set; }

    /// <summary>How much a turning hand adds to the speed of a throw.</summary>
    public float ReleasedAngularConversionFactor { get; set; }

    public float ReleasedVelocityFactor { get; set; } = 1;

    public float ReleasedAngularFactor { get; set; } = 1;

    public PLMGrabbableHoverBase? GrabIndicator { get; set; }

    public PLMGrabbableHoverBase? ForceGrabIndicator { get; set; }

    public bool ShowGrabIndicator { get; set; } = true;

    public bool ShowTriggerGrabIndicator { get; set; } = true;

    public bool ShowForceGrabIndicator { get; set; } = true;

    public bool ForceGrabbable { get; set; } = true;

    public PLMForcePullSettings? ForcePullOverride { get; set; }

    public PLMJointSettings? JointOverride { get; set; }

    /// <summary>How firmly one hand follows its controller while it holds this.</summary>
    public PLMJointSettings? OneHandJointSettings { get; set; }

    public PLMJointSettings? TwoHandJointSettings { get; set; }

    /// <summary>How this is drawn into the hand.</summary>
    public PLMJointSettings? PullingSettingsOverride { get; set; }

    /// <summary>Whether the weight lies in the palm while this is held.</summary>
    public bool PalmCenterOfMass { get; set; }

    public SoundClip? HandGrabbedClip { get; set; }

    /// <summary>Takes this soon after it starts.</summary>
    public PLMSocket? StartingSocket { get; set; }

    /// <summary>Whether this returns to <see cref="StartingSocket"/> whenever it is let go.</summary>
    public bool LinkStartingSocket { get; set; }

    /// <summary>The only grab points by which this comes out of a socket, if there are any.</summary>
    public PLMPosableGrabPoint[] SocketGrabPoints { get; set; } = [];

    public bool AutoApplyLayer { get; set; } = true;

    /// <summary>Whether a hand that has let go must be clear of this before they can touch again, however long that takes.</summary>
    public bool RequireOverlapClearance { get; set; } = true;

    public float OverlapTimeout { get; set; } = 0.5f;

    public float FinalJointMaxAngle { get; set; } = 40;

    /// <summary>Whether this is held firmly after <see cref="FinalJointTimeout"/>, even if it is not in place yet.</summary>
    public bool FinalJointQuick { get; set; } = true;

    public float FinalJointTimeout { get; set; } = 0.5f;

    /// <summary>The only roots whose colliders are this thing's, if there are any.</summary>
    public List<Transform> CollisionParents { get; set; } = [];

    /// <summary>Roots of further colliders that a holding hand passes through.</summary>
    public List<Transform> ExtraIgnoreCollisionParents { get; set; } = [];

    /// <summary>The only colliders by which hands find this, if there are any.</summary>
    public Collider[] GrabColliders { get; set; } = [];

    public bool ConsiderGrabPointAngle { get; set; } = true;

    /// <summary>Whether reach and sight go by the nearest point of each collider, rather than by its middle.</summary>
    public bool UseColliderClosestPoint { get; set; } = true;

    /// <summary>Whether the hand touches nothing at all while it holds this.</summary>
    public bool DisableHandCollision { get; set; }

    /// <summary>Whether a local hand may take this from another player's.</summary>
    public bool AllowMultiplayerSwap { get; set; }

    /// <summary>Whether a second, unseen hand stands in for the one that passes through this.</summary>
    public bool EnableInvisibleHand { get; set; }

    /// <summary>What this is a part of, as far as hands are concerned.</summary>
    public PLMGrabbable? MasterGrabbable { get; set; }

    /// <summary>Whether a held thing looks ahead for what it would pass through.</summary>
    public bool IsContinuousWhileHeld { get; set; } = true;

    public bool RestoreInertiaTensorValuesAfterRelease { get; set; } = true;

    /// <summary>Found below this by itself when content sets none.</summary>
    public List<Transform> GrabPoints { get; set; } = [];

    public HandType AllowedGrabberHandType { get; set; } = HandType.Both;

    /// <summary>Carries the hand's joint in place of this object.</summary>
    public SceneObject? CustomJointTarget { get; set; }

    public bool OverrideJointAnchors { get; set; }

    public Vector3 OverridedAnchor { get; set; }

    public Vector3 OverridedConnectedAnchor { get; set; }

    public virtual bool IsMine { get; set; } = true;

    public bool CanBeGrabbed { get; set; } = true;

    public bool IsSocketed { get; private set; }

    public bool IsBeingForcedGrabbed { get; set; }

    public bool IsClimbable { get; private set; }

    public bool IsStabbing { get; set; }

    public bool IsStabbed => Stabbable is { IsStabbed: true };

    public bool BeingDestroyed { get; internal set; }

    public bool IsSetuped { get; private set; }

    public Body? Rigidbody { get; set; }

    public Collider[] Colliders { get; private set; } = [];

    public Collider[] Triggers { get; private set; } = [];

    public Collider[] AdditionalIgnoreColliders { get; private set; } = [];

    public bool HasConcaveColliders { get; private set; }

    public bool FilterGrabColliders => GrabColliders.Length > 0;

    public List<PLMPosableGrabPoint> GrabPointsMeta { get; } = [];

    /// <summary>The grab points that hands are on.</summary>
    public HashSet<Transform> HeldGrabPoints { get; } = [];

    /// <summary>Whatever holds this, in the order in which it took hold.</summary>
    public List<PLMGrabberBase> Grabbers { get; } = [];

    public List<PLMHandGrabber> HandGrabbers { get; } = [];

    public PLMGrabberBase? PrimaryGrabber { get; private set; }

    public PLMHandGrabber? LeftHandGrabber { get; private set; }

    public PLMHandGrabber? RightHandGrabber { get; private set; }

    public bool IsLeftHandGrabbed => LeftHandGrabber is not null;

    public bool IsRightHandGrabbed => RightHandGrabber is not null;

    public bool IsHandGrabbed => HandGrabbers.Count > 0;

    public int GrabberCount => Grabbers.Count;

    /// <summary>A socket counts too.</summary>
    public bool IsBeingHeld => Grabbers.Count > 0;

    public bool IsJointGrab => TrackingType != PLMGrabTracking.None;

    public PLMSocketable? Socketable { get; private set; }

    public PLMSocket? Socket { get; private set; }

    public PLMSocket? LinkedSocket { get; set; }

    /// <summary>The socket that is about to take this.</summary>
    public PLMSocket? SocketHoverer { get; set; }

    public PLMRequireOtherGrabbable? RequiredGrabbableComponent { get; private set; }

    public List<PLMStabber> Stabbers { get; } = [];

    public PLMStabbable? Stabbable { get; set; }

    /// <summary>Around all that is drawn of this.</summary>
    public Bounds ModelBounds => default;

    public bool WasGravity => false;

    public bool WasKinematic => false;

    public bool ForceTwoHandSettings
    {
        get;
        set
        {
            field = value;
            UpdateHandSettings();
        }
    }

    public void ForceRelease()
    {
    }

    public Vector3 GetAverageVelocity(int frames, int start, bool takePeak = false, int nPeak = 3) => default;

    public Vector3 GetAverageAngularVelocity(int frames, int start) => default;

    /// <summary>Whether a hand of another player holds this, and nothing else took hold before it.</summary>
    public bool AnyGrabberNotMine() => false;

    public void IgnoreCollision(PLMGrabbable other, bool ignore)
    {
    }

    public bool IsIgnoreCollider(Collider collider) => false;

    public virtual bool GrabPointValid(PLMHandGrabber hand, PLMPosableGrabPoint grabPoint, GrabpointFilter filter) => false;

    public PLMPosableGrabPoint? GetGrabPoint(PLMHandGrabber hand, GrabpointFilter filter) => null;

    public Transform? GetGrabPointTransform(PLMHandGrabber hand, GrabpointFilter filter) => GetGrabPoint(hand, filter)?.Transform;

    public virtual float GetDistanceToGrabber(Vector3 point) => 0;

    public virtual float GetSquareDistanceToGrabber(Vector3 point) => 0;

    public void DisableCollision()
    {
    }

    public void EnableCollision()
    {
    }

    public void SetAllToTrigger()
    {
    }

    public void ResetToNonTrigger()
    {
    }

    public void AddJoint(SixAxisJoint joint, PLMGrabberBase grabber)
    {
    }

    /// <summary>Takes away the joint by which a grabber holds this.</summary>
    public void RemoveJoint(PLMGrabberBase grabber)
    {
    }

    /// <summary>A holding hand uses this.</summary>
    protected internal virtual void OnActivate(PLMGrabberBase grabber)
    {
    }

    protected internal virtual void OnDeactivate(PLMGrabberBase grabber)
    {
    }

    protected internal virtual void OnBeforeGrabbed(PLMGrabberBase grabber)
    {
    }

    protected internal virtual void OnGrabCanceled(PLMGrabberBase grabber)
    {
    }

    protected internal virtual void OnGrabbed(PLMGrabberBase grabber)
    {
    }

    protected internal virtual void OnReleased(PLMGrabberBase grabber)
    {
    }

    protected internal virtual void OnHoverEnter(PLMGrabberBase grabber)
    {
    }

    protected internal virtual void OnHoverExit(PLMGrabberBase grabber)
    {
    }

    protected virtual void LoadGrabPoints()
    {
    }

    protected virtual void FindColliders()
    {
    }

    protected virtual void OnBeforeHandGrabberRemoved(PLMHandGrabber hand)
    {
    }

    protected virtual void OnAfterHandGrabberRemoved(PLMHandGrabber hand)
    {
    }

    protected virtual void OnAfterHandGrabberAdded(PLMHandGrabber hand)
    {
    }

    protected virtual void UpdateHandSettings()
    {
    }

    protected virtual void ResetRigidBody()
    {
    }
}
