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

    private float pitch;
    private float yaw;

    private static bool IsAtBoard => UiBoard.Current is { IsShowing: true };

    private static Camera? Eyes => CameraController.Current?.MainCamera.OrNull();

    protected override void OnEnable()
    {
        if (Eyes is { } eyes)
            Follow(eyes, share: 1);
    }

    protected override void OnBeforeRender()
    {
        if (Eyes is not { } eyes)
            return;
        Follow(eyes, 1 - MathF.Exp(-Pace * Time.UnscaledDelta));
        var (up, away) = IsAtBoard ? (riseAtBoard, distanceAtBoard) : (rise, distance);

        // In a narrower view it stays as large, and as far from the middle.
        var narrowing = HudVisor.NarrowingOf(eyes);
        var above = MathF.Atan(MathF.Tan(up * Scalar.ToRadians) / narrowing) * Scalar.ToDegrees;
        var raised = HudVisor.KeepUp(eyes, pitch, yaw) * Quaternion.FromEuler(-above, 0, 0);
        Transform.Pose = new Pose(eyes.Transform.Position + raised * Vector3.Forward * (away * narrowing), raised);
    }

    private void Follow(Camera eyes, float share)
    {
        var gaze = eyes.Transform.Euler;
        (pitch, yaw) = (Scalar.MixAngle(pitch, gaze.X, share), Scalar.MixAngle(yaw, gaze.Y, share));
    }
}
