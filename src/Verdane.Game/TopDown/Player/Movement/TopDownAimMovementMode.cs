/*
 * Supplies speed, travel angle and facing while the player aims or uses a weapon. The facing comes
 * from the first active aiming controller, and the travel angle is measured against that facing,
 * so the body can move sideways or backwards. TopDownPlayerMovement reads these properties from
 * its frame update, and reading the speed or the angle also advances its easing.
 */
namespace Verdane.Game.TopDown;

/// <summary>The body faces its target and strafes.</summary>
public sealed class TopDownAimMovementMode : SteeredMovementMode
{
    [Wired] internal TopDownPlayerController playerController;

    /// <summary>The first active one aims, so the one that always is must stand last.</summary>
    internal List<IAimingController> aimingControllers = [];

    /// <summary>
    /// The last input that was not zero. It outlives the release of the stick, so the angle still
    /// has a direction while the speed eases down.
    /// </summary>
    private Vector2 movementVector;
    private float movementAngle;

    public override bool IsActive => playerController.IsAiming || playerController.IsUsingWeapon;

    public override float MovementMagnitude
    {
        get
        {
            // Accelerate moves Magnitude on each read, so a second read in one frame would ease
            // twice.
            if (Accelerate(movementSpeed) == 0)
                movementVector = Vector2.Zero;
            return Magnitude;
        }
    }

    public override float MovementAngle
    {
        get
        {
            var wanted = Vector3.SignedAngle(OnGround(movementVector), Transform.Forward, Vector3.Down);
            // With a rotationSpeed of 10 and a frame of 0.02 s, the angle covers 0.2 of the turn
            // that is left.
            return movementAngle = Scalar.MixAngle(movementAngle, wanted, TurnShare).WrapAngle();
        }
    }

    public override Pose LookTarget
    {
        get
        {
            if (GetActiveAimingController() is { } aiming)
                return new Pose(Transform.Position + aiming.GetAimDirection().Flat, aiming.LookRotationOffset);

            Log.Error("There is no aiming controller active", this);
            return Pose.Identity;
        }
    }

    public IAimingController? GetActiveAimingController()
    {
        foreach (var aiming in aimingControllers)
        {
            if (aiming.IsActive)
                return aiming;
        }

        return null;
    }

    public override void SetMovementVector(Vector2 input)
    {
        base.SetMovementVector(input);
        if (input != Vector2.Zero)
            movementVector = input;
    }

    public override void Change(IMovementMode previousMode)
    {
        base.Change(previousMode);
        // Starting from the old mode's angle lets the blend go on without a jump.
        movementAngle = previousMode.MovementAngle;
    }
}
