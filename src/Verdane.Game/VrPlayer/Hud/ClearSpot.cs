namespace Verdane.Game.VrPlayer;

/// <summary>A place before a player's eyes where no wall hides what stands there.</summary>
internal static class ClearSpot
{
    private const float Nearest = 0.35f;
    private const float HalfWidth = 0.3f;

    /// <summary>How far up or down from level something may be that is to be read.</summary>
    private const float SteepestGaze = 20;

    /// <summary>
    /// Gives the way there, and the share of the distance that is free. What is smaller by as much as it is nearer looks the same.
    /// </summary>
    public static Vector3 Find(Transform eyes, float distance, LayerMask obstacles, out float share)
    {
        var gaze = eyes.Forward;
        var pitch = MathF.Atan2(-gaze.Y, gaze.Flat.Length()) * Scalar.ToDegrees;
        var way = Quaternion.FromEuler(Scalar.Clamp(pitch, -SteepestGaze, SteepestGaze), gaze.Yaw, 0) * Vector3.Forward;
        var isBlocked = Probe.CastSphere(eyes.Position, HalfWidth, way, out var hit, distance, obstacles, triggers: false);
        share = isBlocked ? MathF.Max(hit.Distance, Nearest) / distance : 1;
        return way * (distance * share);
    }
}
