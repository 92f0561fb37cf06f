namespace Verdane.Game.Player;

/// <summary>Reports, for as long as it is on, that the camera has left the pose it had when it was switched on.</summary>
public sealed class CameraMovementDetector : Component
{
    internal float rotationAngleThreshold;
    internal float positionChangeThreshold;

    private readonly FrequencyChecker frequencyChecker = new(5);
    private Pose start;

    public event Action? OnCameraMovementDetected;

    private static Pose CameraPose => CameraController.Instance.MainCamera.Transform.Pose;

    public void SetDetectionState(bool state)
    {
        Enabled = state;
        if (state)
            start = CameraPose;
    }

    protected override void OnFrame()
    {
        if (!frequencyChecker.CanProcess)
            return;

        var now = CameraPose;
        if (Vector3.Distance(start.Position, now.Position) > positionChangeThreshold
            || Vector3.Angle(start.Forward, now.Forward) > rotationAngleThreshold)
        {
            OnCameraMovementDetected?.Invoke();
        }
    }
}
