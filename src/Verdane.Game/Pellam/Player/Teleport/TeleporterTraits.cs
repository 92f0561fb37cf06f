namespace Verdane.Game.Pellam;

/// <summary>What content decides about a <see cref="PLMTeleporter"/>.</summary>
public abstract class TeleporterTraits : Component
{
    [Wired] public Transform Camera { get; set; }

    [Wired] public Transform TeleportLineSourceLeft { get; set; }

    [Wired] public Transform TeleportLineSourceRight { get; set; }

    [Wired] public PLMHandGrabber LeftHand { get; set; }

    [Wired] public PLMHandGrabber RightHand { get; set; }

    [Wired] public PLMPlayerController Player { get; set; }

    public bool PlayerRotateCheck { get; set; } = true;

    public bool PlayerGroundedCheck { get; set; } = true;

    public bool PlayerClimbingCheck { get; set; } = true;

    /// <summary>How long after a turn nobody can begin to aim.</summary>
    public float RotationTeleportThreshold { get; set; } = 0.3f;

    public Color ValidColor { get; set; } = new(2 / 255f, 212 / 255f, 186 / 255f);

    public Color InvalidColor { get; set; } = new(221 / 255f, 37 / 255f, 37 / 255f);

    [Wired] public LineVisual LineRenderer { get; set; }

    /// <summary>Hangs from the end of the curve towards the ground.</summary>
    public LineVisual? DownRenderer { get; set; }

    public PLMTeleportMarkerBase? TeleportMarker { get; set; }

    public float DownLineMinLength { get; set; } = 0.2f;

    public float DownLineMaxLength { get; set; } = 0.2f;

    public bool DisableMarkerWhenInvalid { get; set; }

    public PLMTeleportCurve CurveType { get; set; }

    /// <summary>The steepest aim, in degrees from straight down.</summary>
    public float MaxAngle { get; set; } = 179;

    public int LineSegments { get; set; } = 20;

    /// <summary>How far before what it hits the curve ends.</summary>
    public float CollisionBuffer { get; set; } = 0.05f;

    /// <summary>What stops the curve.</summary>
    public LayerMask LayerMask { get; set; } = LayerMask.Of(0);

    /// <summary>Whether triggers stop it too.</summary>
    public bool LayerMaskTriggerInteraction { get; set; }

    /// <summary>The speed at which the ballistic curve leaves the hand, in metres a second.</summary>
    public float Speed { get; set; } = 7.5f;

    public float TimeStep { get; set; } = 0.01f;

    /// <summary>How much higher the Bézier curve bends, by the aim's share of <see cref="MaxAngle"/>.</summary>
    public Curve BezierAngleOffsetCurve { get; set; } = new();

    public float BezierAngleOffset { get; set; } = 0.3f;

    /// <summary>How far the Bézier curve reaches over level ground.</summary>
    public float TeleportDistance { get; set; } = 5;

    public float DownRayLength { get; set; } = 5;

    public LayerMask DownRayIgnoreMask { get; set; }

    /// <summary>Whether the player glides there instead of being put there.</summary>
    public bool Dash { get; set; }

    public float DashSpeed { get; set; } = 15;

    public bool RequireOriginLineOfSight { get; set; }

    public LayerMask OriginIgnoreLayerMask { get; set; }

    public bool RequireDestinationLineOfSight { get; set; }

    /// <summary>Up to how far above the ground the destination may be seen.</summary>
    public float DestinationHeight { get; set; } = 1;

    public int DestinationIntervals { get; set; } = 15;

    public LayerMask DestinationIgnoreLayerMask { get; set; }

    public bool CheckDropDistance { get; set; }

    public float MaxDropDistance { get; set; } = 3;

    public bool CheckJumpDistance { get; set; }

    public float MaxJumpDistance { get; set; } = 1.5f;

    public LayerMask PlayerFitIgnoreLayerMask { get; set; }

    public LayerMask TeleportableLayers { get; set; } = LayerMask.All;

    public float MaxSurfaceAngle { get; set; } = 45;

    /// <summary>Stands for the player's body where the character's own shape would not do.</summary>
    public CapsuleCollider? Capsule { get; set; }
}
