namespace Verdane.Game.Pellam;

/// <summary>What content decides about a <see cref="PLMPlayerController"/>.</summary>
public abstract class LocomotionTraits : Component
{
    public bool CanJump { get; set; }

    public bool CanSteerWhileJumping { get; set; } = true;

    public bool CanCrouch { get; set; } = true;

    public PlayerDirectionMode DirectionStyle { get; set; }

    /// <summary>Whether the rig is centred over the body once the headset first moves.</summary>
    public bool InitialHMDAdjustment { get; set; } = true;

    public LayerMask GroundedLayerMask { get; set; }

    public float MinHeight { get; set; } = 0.3f;

    public bool InstantAcceleration { get; set; } = true;

    public float Acceleration { get; set; } = 15;

    public float Deacceleration { get; set; } = 15;

    public float MinMoveSpeed { get; set; } = 1;

    public float MoveSpeed { get; set; } = 1.5f;

    /// <summary>How far the stick is pushed for the slowest and the fastest walk.</summary>
    public MinMax<float> MoveSpeedRange { get; set; } = (0.1f, 0.7f);

    public float SprintAcceleration { get; set; } = 20;

    public float RunSpeed { get; set; } = 3.5f;

    public float Gravity { get; set; } = 2.5f;

    public float MaxFallSpeed { get; set; } = 2;

    public float JumpVelocity { get; set; } = 5;

    public float DoubleClickThreshold { get; set; } = 0.25f;

    public RotationType RotationType { get; set; }

    /// <summary>Degrees a second.</summary>
    public float SmoothTurnSpeed { get; set; } = 90;

    public float SmoothTurnThreshold { get; set; } = 0.1f;

    public float SnapAmount { get; set; } = 45;

    public float SnapThreshold { get; set; } = 0.75f;

    public bool RotateWhileTeleportAiming { get; set; }

    /// <summary>With eyes lower than this, the player crouches.</summary>
    public float CrouchMinHeight { get; set; } = 1.2f;

    /// <summary>Where the crouch button brings the eyes.</summary>
    public float CrouchHeight { get; set; } = 0.7f;

    public float CrouchSpeed { get; set; } = 1.5f;

    public float HeadCollisionFadeSpeed { get; set; } = 1;

    public bool HeadCollisionPushesBack { get; set; } = true;

    public bool LimitHeadDistance { get; set; } = true;

    public float MaxLean { get; set; } = 0.5f;

    public bool FadeFromLean { get; set; } = true;

    public float ScreenFadingSpeed { get; set; } = 6;

    public float ScreenFadingTime { get; set; } = 0.02f;

    public bool MouseTurning { get; set; }

    public float MouseSensitivityX { get; set; } = 1;

    [Wired] public Transform Camera { get; set; }

    public Transform? MaleNeckPivot { get; set; }

    public Transform? FemaleNeckPivot { get; set; }

    [Wired] public Transform LeftControllerTransform { get; set; }

    [Wired] public Transform RightControllerTransform { get; set; }

    [Wired] public PLMCameraRig CameraRig { get; set; }

    public PLMHandGrabber? LeftHand { get; set; }

    public PLMHandGrabber? RightHand { get; set; }

    public PLMJointHand? LeftJointHand { get; set; }

    public PLMJointHand? RightJointHand { get; set; }

    /// <summary>Covers the view while a head that is somewhere it cannot be is brought back.</summary>
    public PLMScreenFade? ScreenFader { get; set; }

    public PLMHeadCollision? HeadCollision { get; set; }

    /// <summary>Covers the view during snap turns and teleports.</summary>
    [Wired] public PLMScreenFade MovementFade { get; set; }
}
