namespace Verdane.Game.Player;

/// <summary>Turns its object with the camera: towards it, as it is turned, or (by default) away from it, as a sign that is read.</summary>
public sealed class RotateToMainCamera : Component
{
    internal float rotationThreshold = 0.05f;
    internal bool faceToCamera;
    internal bool useCameraTransform;
    internal bool useUpdate = true;

    public void ReorientToCamera()
    {
        if (CameraController.Current?.MainCamera.Transform is not { } camera)
            return;
        var away = Quaternion.Look(Transform.Position - camera.Position);
        if (faceToCamera)
            Transform.LookAt(camera.Position);
        else if (useCameraTransform)
            Transform.Rotation = camera.Rotation;
        else if (Quaternion.Angle(Transform.Rotation, away) > rotationThreshold)
            Transform.Rotation = away;
    }

    protected override void OnFrame()
    {
        if (useUpdate)
            ReorientToCamera();
    }
}
