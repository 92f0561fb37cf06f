/*
 * Puts the camera at a fixed world-space offset from the target on each UpdateCam, turned to look
 * back along that offset. SetCam has to hand over the camera first; ChangeTarget then swaps the
 * target alone.
 */
namespace Verdane.Game.TopDown;

/// <summary>The plainest top-down view: a fixed offset from the player.</summary>
public sealed class TopDownCameraBehaviour : CameraBehaviour
{
    internal Vector3 offsetFromPlayer;

    private Transform? mainCameraTransform;
    private Transform? playerTransform;

    public override CamType Type => CamType.TopDown;

    public override Vector3 LookPoint => Vector3.Zero;

    public override Vector3 Forward => Vector3.Zero;

    public override void SetCam(Camera mainCamera, Transform? target) =>
        (mainCameraTransform, playerTransform) = (mainCamera.Transform, target);

    public override void ChangeTarget(Transform? target) => playerTransform = target;

    public override void UpdateCam()
    {
        // Without a target the camera stays put.
        if (playerTransform.Exists())
            mainCameraTransform?.Pose = new Pose(playerTransform.Position + offsetFromPlayer, Quaternion.Look(-offsetFromPlayer));
    }
}
