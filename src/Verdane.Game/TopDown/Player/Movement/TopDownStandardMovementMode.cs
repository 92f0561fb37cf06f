/*
 * Turns the body towards the input and eases its speed to a walk or a sprint. Without input, the
 * yaw stored by FacePartner takes over, until LookTarget has turned far enough or new input
 * cancels it.
 */
namespace Verdane.Game.TopDown;

/// <summary>The body faces where it goes, or else whom the player has just spoken to.</summary>
public sealed class TopDownStandardMovementMode : SteeredMovementMode
{
    [Wired] internal TopDownSprintController sprintController;
    [Wired] internal PlayerInteracter interacter;
    internal float runningSpeed = 0.6f;

    private float? yawOfPartner;

    /// <summary>
    /// TopDownPlayerMovement takes the first active mode, so one listed after this would not be
    /// reached.
    /// </summary>
    public override bool IsActive => true;

    public override float MovementMagnitude => Accelerate(sprintController.CanSprint() ? runningSpeed : movementSpeed);

    /// <summary>
    /// The body itself turns to where it goes, so its travel is straight ahead.
    /// </summary>
    public override float MovementAngle => 0;

    public override Pose LookTarget
    {
        get
        {
            if (InputVector != Vector2.Zero)
                yawOfPartner = null;

            // With neither input nor partner this yaw is returned unchanged, and the body keeps
            // its facing.
            var yaw = Transform.Forward.Yaw;
            if (InputVector != Vector2.Zero || yawOfPartner is not null)
                yaw = Scalar.MixAngle(yaw, yawOfPartner ?? OnGround(InputVector).Yaw, TurnShare);

            // Having turned, they may look elsewhere.
            if (yawOfPartner is { } partner && MathF.Abs(Scalar.AngleBetween(yaw, partner)) < 1)
                yawOfPartner = null;
            // Only the direction to this point matters to the caller. The identity rotation means
            // that a mode change has no offset to undo here.
            return new Pose(Transform.Position + Quaternion.FromYaw(yaw) * Vector3.Forward, Quaternion.Identity);
        }
    }

    public override void Change(IMovementMode previousMode)
    {
        base.Change(previousMode);
        // A turn left over from before the other mode must not resume.
        yawOfPartner = null;
    }

    protected override void OnCreate() => interacter.OnApproached += FacePartner;

    private void FacePartner(InteractController zone)
    {
        if (zone.interactionType == InteractionType.Talk)
            yawOfPartner = (zone.Transform.Position - Transform.Position).Yaw;
    }
}
