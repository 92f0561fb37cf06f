namespace Verdane.Game.Pellam;

/// <summary>What content decides about a <see cref="PLMHandGrabber"/>.</summary>
public abstract class HandTraits : PLMGrabberBase
{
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

    /// <summary>Found in the hand at the start, unless content names it; so are most of the others.</summary>
    public PLMHandPhysics HandPhysics { get; set; } = null!;

    /// <summary>Found above the hand.</summary>
    public PLMPlayerInputs Inputs { get; set; } = null!;

    public PLMPhysicsPoser? PhysicsPoser { get; set; }

    public PLMForceGrabber? ForceGrabber { get; set; }

    public PLMGrabbableHoverBase? GrabIndicator { get; set; }

    public PLMGrabbableHoverBase? TriggerGrabIndicator { get; set; }

    public PLMControllerOffset? ControllerOffset { get; set; }

    public PLMHandPoser? FallbackPoser { get; set; }

    public Transform? HandModel { get; set; }

    [Wired] public Transform JointAnchor { get; set; }

    [Wired] public Transform RaycastOrigin { get; set; }

    [Wired] public Transform TrackedController { get; set; }

    /// <summary>Solid while the hand passes through what it holds, for things that ask for it.</summary>
    public Transform? InvisibleHand { get; set; }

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
}
