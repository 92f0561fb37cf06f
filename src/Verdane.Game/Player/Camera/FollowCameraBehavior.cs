namespace Verdane.Game.Player;

/// <summary>Rides behind its target and swings round after it.</summary>
public sealed class FollowCameraBehavior : TargetedCameraBehavior
{
    /// <summary>The share of the way to the target's rotation that is taken each frame.</summary>
    internal float rotationSmoothing = 0.5f;

    private Quaternion rotation = Quaternion.Identity;

    public FollowCameraBehavior()
    {
        offsetToTarget = new Vector3(0, 1, -3);
        offsetAngle = new Vector3(-10, 0, 0);
    }

    public override CamType Type => CamType.Follow;

    public override void SetCam(Camera mainCamera, Transform? target)
    {
        base.SetCam(mainCamera, target);
        CameraTransform.SetLocal(offsetToTarget, Quaternion.FromEuler(offsetAngle));
        rotation = Transform.Rotation;
    }

    protected override void Follow(Transform followed)
    {
        rotation = Quaternion.Lerp(rotation, followed.Rotation, rotationSmoothing);
        Transform.Pose = new Pose(followed.Position, rotation);
        Aim(CameraTransform.Position, 0);
    }
}
