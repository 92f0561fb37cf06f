namespace Verdane.Game.VrPlayer;

/// <summary>
/// The point before the player's eyes on which layers of the HUD hang. It stays level, and the layers rise and sink from there with the eyes,
/// trailing behind them a little.
/// </summary>
public sealed class HudVisor : SceneSingleton<HudVisor>
{
    private const float Pace = 9;

    /// <summary>A view narrower than this, in degrees, would cut off the corners.</summary>
    private const float FullView = 62;

    /// <summary>How far behind the eyes a layer may be, in degrees. Any further, and a quick turn would slant it and carry it out of view.</summary>
    private const float FurthestTrail = 5;

    private float pitch;

    /// <summary>What lies over everything else while it is shown.</summary>
    internal GazeLayer? Lesson { get; set; }

    /// <summary>How much further away a thing has to be for it to look as large as in the full view.</summary>
    public static float NarrowingOf(Camera eyes) =>
        MathF.Max(1, MathF.Tan(FullView / 2 * Scalar.ToRadians) / MathF.Tan(eyes.FieldOfView / 2 * Scalar.ToRadians));

    /// <summary>The turn of a layer that trails the eyes. It leaves out the roll of the head, which would tilt the text.</summary>
    public static Quaternion KeepUp(Camera eyes, float pitch, float yaw)
    {
        var gaze = eyes.Transform.Euler;
        return Quaternion.FromEuler(KeepUp(gaze.X, pitch), KeepUp(gaze.Y, yaw), 0);
    }

    /// <summary>Where a layer belongs.</summary>
    public Pose PlaceBefore(Camera eyes)
    {
        var turn = KeepUp(eyes, pitch, Transform.Euler.Y);
        var from = eyes.Transform.Position;
        return new Pose(from + turn * Vector3.Forward * (Vector3.Distance(from, Transform.Position) * NarrowingOf(eyes)), turn);
    }

    protected override void OnLateFrame()
    {
        if (Camera.Main is { } eyes)
            pitch = Scalar.MixAngle(pitch, eyes.Transform.Euler.X, 1 - MathF.Exp(-Pace * Time.UnscaledDelta));
    }

    private static float KeepUp(float ahead, float behind) =>
        ahead + Scalar.Clamp(Scalar.AngleBetween(ahead, behind), -FurthestTrail, FurthestTrail);
}
