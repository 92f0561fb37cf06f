/*
 * Gathers the settings, scene references and movement state of a player in a headset. The settings
 * cover walking, sprinting, jumping, turning, crouching and leaning, and can be changed at any
 * time through their setters. Crouching and climbing ability are worked out anew on each read,
 * from the camera rig and the abilities manager, so they hold no state that could go stale. Other
 * code steers the player through the public switches for movement, rotation and teleporting, and
 * subclasses can replace the virtual members.
 */
namespace Verdane.Game.Pellam;

/// <summary>Moves a player in a headset: the body follows the head, and the sticks move and turn it.</summary>
[RunOrder(RunOrderAttribute.Early + 30)]
public class PLMPlayerController : Component
{
    public bool CanJump { get; set; }

    public bool CanSteerWhileJumping { get; set; } = true;

    public bool CanSprint { get; set; } = true;

    public bool CanCrouch { get; set; } = true;

    public PlayerDirectionMode DirectionStyle { get; set; }

    public bool InitialHMDAdjustment { get; set; } = true;

    public LayerMask GroundedLayerMask { get; set; }

    public float MinHeight { get; set; } = 0.3f;

    public bool InstantAcceleration { get; set; } = true;

    public float Acceleration { get; set; } = 15;

    public float Deacceleration { get; set; } = 15;

    public float MinMoveSpeed { get; set; } = 1;

    public float MoveSpeed { get; set; } = 1.5f;

    public MinMax<float> MoveSpeedRange { get; set; } = (0.1f, 0.7f);

    public float SprintAcceleration { get; set; } = 20;

    public float RunSpeed { get; set; } = 3.5f;

    public float Gravity { get; set; } = 2.5f;

    public float MaxFallSpeed { get; set; } = 2;

    public float JumpVelocity { get; set; } = 5;

    public float DoubleClickThreshold { get; set; } = 0.25f;

    public RotationType RotationType { get; set; }

    public float SmoothTurnSpeed { get; set; } = 90;

    public float SmoothTurnThreshold { get; set; } = 0.1f;

    public float SnapAmount { get; set; } = 45;

    public float SnapThreshold { get; set; } = 0.75f;

    public bool RotateWhileTeleportAiming { get; set; }

    public float CrouchMinHeight { get; set; } = 1.2f;

    /// <summary>
    /// IsCrouching does not look at this height; it compares against CrouchMinHeight.
    /// </summary>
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

    public PLMScreenFade? ScreenFader { get; set; }

    public PLMHeadCollision? HeadCollision { get; set; }

    [Wired] public PLMScreenFade MovementFade { get; set; }

    public Body RigidBody { get; private set; } = null!;

    public CharacterCapsule CharacterController { get; private set; } = null!;

    public PLMTeleporter? Teleporter { get; private set; }

    public PLMPlayerInputs Inputs { get; private set; } = null!;

    public Transform Neck { get; private set; } = null!;

    /// <summary>
    /// Other classes can read this, but the setter is left to this class and its subclasses.
    /// </summary>
    public virtual bool Sprinting { get; protected set; }

    public bool IsGrounded { get; protected set; }

    public bool MovementEnabled { get; set; } = true;

    public bool RotationEnabled { get; set; } = true;

    public Vector3 PreviousPosition { get; private set; }

    /// <summary>
    /// Reads the wired CameraRig on each call, so the rig must be set first. An override also
    /// changes what IsCrouching reports.
    /// </summary>
    public virtual float CameraHeight => CameraRig.AdjustedCameraHeight;

    /// <summary>
    /// With the default limit of 1.2, a camera height of 1.1 counts as crouching and exactly 1.2
    /// does not. CanCrouch plays no part, so a player who ducks in the room is reported too.
    /// </summary>
    public bool IsCrouching => CameraHeight < CrouchMinHeight;

    public bool IsClimbing => false;

    /// <summary>
    /// Without an abilities manager the comparison is null == true, which gives false, so climbing
    /// is refused and nothing throws.
    /// </summary>
    public bool CanClimb => PlayerAbilitiesManager.Current?.GetAbility(PlayerAbilityType.Climbing) == true;

    /// <summary>False while the view fades for a snap turn or a teleport.</summary>
    public bool MovementFadeFinished { get; protected set; } = true;

    /// <summary>False from the start of a teleport's fade until the view is black.</summary>
    public bool TeleportFinished { get; set; } = true;

    /// <summary>
    /// Turns off contact between the player's capsule and the given colliders, pair by pair. There
    /// is no counterpart here that restores a pair.
    /// </summary>
    public virtual void IgnoreCollision(IEnumerable<Collider?> colliders)
    {
        foreach (var collider in colliders)
        {
            // Entries may be null or already destroyed, and those are passed over.
            if (collider.Exists())
                PhysicsWorld.IgnorePair(collider, CharacterController);
        }
    }
}
