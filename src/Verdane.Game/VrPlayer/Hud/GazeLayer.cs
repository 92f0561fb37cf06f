namespace Verdane.Game.VrPlayer;

/// <summary>
/// Keeps a layer of the HUD above what the player looks at, even if that is in their own hands. It trails behind the eyes a little.
/// </summary>
public sealed class GazeLayer : Component
{
    private const float Pace = 9;

    internal float distance = 1.3f;

    /// <summary>How far above the line of sight, in degrees.</summary>
    internal float rise = 16;

    /// <summary>The same while a board is open. Between its upper edge and that of the view there is less room.</summary>
    internal float distanceAtBoard = 1.75f;
    internal float riseAtBoard = 28.3f;

    private Quaternion turn = Quaternion.Identity;

    private static bool IsAtBoard => UiBoard.Current is { IsShowing: true };

    protected override void OnEnable() => turn = Gaze() ?? turn;

    protected override void OnBeforeRender()
    {
        if (Gaze() is not { } gaze)
            return;
        turn = Quaternion.Slerp(turn, gaze, 1 - MathF.Exp(-Pace * Time.UnscaledDelta));
        var eyes = CameraController.Instance.MainCamera;
        var (up, away) = IsAtBoard ? (riseAtBoard, distanceAtBoard) : (rise, distance);

        // In a narrower view it stays as large, and as far from the middle.
        var narrowing = HudVisor.NarrowingOf(eyes);
        var raised = turn * Quaternion.FromEuler(-MathF.Atan(MathF.Tan(up * Scalar.ToRadians) / narrowing) * Scalar.ToDegrees, 0, 0);
        Transform.Pose = new Pose(eyes.Transform.Position + raised * Vector3.Forward * (away * narrowing), raised);
    }

    /// <summary>Without the roll of the head, which would tilt the text.</summary>
    private Quaternion? Gaze()
    {
        if (CameraController.Current?.MainCamera.OrNull()?.Transform.Forward is not { } way)
            return null;
        var pitch = -MathF.Atan2(way.Y, way.Flat.Length()) * Scalar.ToDegrees;
        return Quaternion.FromEuler(pitch, way.Yaw, 0);
    }
}
