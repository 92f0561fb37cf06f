namespace Verdane.Game.TopDown;

/// <summary>The body faces where it goes.</summary>
public sealed class TopDownStandardMovementMode : SteeredMovementMode
{
    [Wired] internal TopDownSprintController sprintController;
    internal float runningSpeed = 0.6f;

    public override bool IsActive => true;

    public override float MovementMagnitude => Accelerate(sprintController.CanSprint() ? runningSpeed : movementSpeed);

    public override float MovementAngle => 0;

    public override Pose LookTarget
    {
        get
        {
            var yaw = Transform.Forward.Yaw;
            if (InputVector != Vector2.Zero)
                yaw = Scalar.MixAngle(yaw, OnGround(InputVector).Yaw, TurnShare);
            return new Pose(Transform.Position + Quaternion.FromYaw(yaw) * Vector3.Forward, Quaternion.Identity);
        }
    }
}
