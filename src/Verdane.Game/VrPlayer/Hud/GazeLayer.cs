namespace Verdane.Game.VrPlayer;

/// <summary>
/// Keeps a layer of the HUD above what the player looks at, even if that is in their own hands. It trails behind the eyes a little.
/// </summary>
public sealed class GazeLayer : Component
{
    private const float Pace = 9;

    internal float distance = 1.3f;

    /// <summary>How far above the line of sight, in degrees, and while a board is open: over its upper edge.</summary>
    internal float rise = 18;
    internal float riseAtBoard = 27;

    private Quaternion turn = Quaternion.Identity;

    protected override void OnEnable() => turn = Gaze() ?? turn;

    protected override void OnBeforeRender()
    {
        if (Gaze() is not { } gaze)
            return;
        turn = Quaternion.Slerp(turn, gaze, 1 - MathF.Exp(-Pace * Time.UnscaledDelta));
        Transform.Pose = new Pose(CameraController.Instance.MainCamera.Transform.Position + turn * Vector3.Forward * distance, turn);
    }

    /// <summary>Without the roll of the head, which would tilt the text.</summary>
    private Quaternion? Gaze()
    {
        if (CameraController.Current?.MainCamera.OrNull()?.Transform.Forward is not { } way)
            return null;
        var pitch = -MathF.Atan2(way.Y, way.Flat.Length()) * Scalar.ToDegrees;
        return Quaternion.FromEuler(pitch - (UiBoard.Current is { IsShowing: true } ? riseAtBoard : rise), way.Yaw, 0);
    }
}
