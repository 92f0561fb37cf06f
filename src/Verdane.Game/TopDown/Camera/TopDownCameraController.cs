/*
 * Fills a target group with the player and a pointer that leans towards the aim, and leaves the
 * camera's motion to the follow camera. SetCam stores the camera and then takes the same way as
 * ChangeTarget, so a new target rebuilds the group.
 */
namespace Verdane.Game.TopDown;

/// <summary>Has the follow camera frame the player together with the point they aim towards.</summary>
public sealed class TopDownCameraController : CameraBehaviour
{
    [Wired] internal FollowCamera orbitingCamera;
    [Wired] internal TargetGroup targetGroup;
    [Wired] internal TopDownCameraDirectionPointer directionPointer;

    private Camera? mainCamera;

    public override CamType Type => CamType.TopDown;

    /// <summary>
    /// Until there is a camera with a focus, this component's own position stands in.
    /// </summary>
    public override Vector3 LookPoint => (mainCamera?.Focus ?? Transform).Position;

    public override Vector3 Forward => (mainCamera?.Transform ?? Transform).Forward;

    /// <summary>The follow camera moves by itself.</summary>
    public override void UpdateCam() { }

    public override void SetCam(Camera camera, Transform? target)
    {
        // Stored before ChangeTarget, whose setup writes the focus to it.
        mainCamera = camera;
        ChangeTarget(target);
    }

    public override void ChangeTarget(Transform? target) => SetupCamera(target);

    public override void AddEffectToCamera(Vector3? positionEffect, Vector3? rotationEffect) =>
        orbitingCamera.Nudge(positionEffect.GetValueOrDefault(), rotationEffect.GetValueOrDefault());

    private void SetupCamera(Transform? target)
    {
        // Without a target the former group, pointer and focus stay.
        if (!target.Exists())
            return;
        targetGroup.Clear();
        targetGroup.Add(target, 1);
        directionPointer.SetTrackingTarget(target);
        targetGroup.Add(directionPointer.Pointer, 1);
        mainCamera?.Focus = target;
    }
}
