namespace Verdane.Game.Pellam;

/// <summary>What content decides about a <see cref="PLMGrabbable"/>.</summary>
public abstract class GrabbableTraits : Component
{
    /// <summary>Whether the player drops this before a teleport.</summary>
    public bool relaseOnTeleport;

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

    /// <summary>Whether an inertia that was set while hands held this lasts no longer than that.</summary>
    public bool RestoreInertiaTensorValuesAfterRelease { get; set; } = true;

    /// <summary>Found below this by itself when content sets none.</summary>
    public List<Transform> GrabPoints { get; set; } = [];

    public HandType AllowedGrabberHandType { get; set; } = HandType.Both;

    /// <summary>Carries the hand's joint in place of this object.</summary>
    public SceneObject? CustomJointTarget { get; set; }

    public bool OverrideJointAnchors { get; set; }

    public Vector3 OverridedAnchor { get; set; }

    public Vector3 OverridedConnectedAnchor { get; set; }
}
