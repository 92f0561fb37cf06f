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

    private float pitch;

    /// <summary>How much further away a thing has to be for it to look as large as in the full view.</summary>
    public static float NarrowingOf(Camera eyes) =>
        MathF.Max(1, MathF.Tan(FullView / 2 * Scalar.ToRadians) / MathF.Tan(eyes.FieldOfView / 2 * Scalar.ToRadians));

    /// <summary>Where a layer belongs.</summary>
    public Pose PlaceBefore(Camera eyes)
    {
        var turn = Transform.Rotation * Quaternion.FromEuler(pitch, 0, 0);
        var from = eyes.Transform.Position;
        return new Pose(from + turn * Vector3.Forward * (Vector3.Distance(from, Transform.Position) * NarrowingOf(eyes)), turn);
    }

    protected override void OnLateFrame()
    {
        if (Camera.Main is { } eyes)
            pitch = Scalar.MixAngle(pitch, eyes.Transform.Euler.X, 1 - MathF.Exp(-Pace * Time.UnscaledDelta));
    }
}
