namespace Verdane.Game.VrPlayer;

/// <summary>A place before a player's eyes where nothing solid hides any of what stands there, however thin it is.</summary>
internal static class ClearSpot
{
    public const float Nearest = 0.5f;

    private const float Spacing = 0.21f;

    /// <summary>How wide the probes are that feel for something solid. They overlap, or a corner would slip through.</summary>
    private const float Radius = 0.15f;

    /// <summary>How far up or down from level something may be that is to be read.</summary>
    private const float SteepestGaze = 20;

    /// <summary>
    /// Gives the way there, and the share of the distance that is free. What is smaller by as much as it is nearer looks the same.
    /// </summary>
    public static Vector3 Find(Vector3 eyes, Vector3 gaze, float distance, Vector2 size, LayerMask obstacles, out float share)
    {
        var pitch = MathF.Atan2(-gaze.Y, gaze.Flat.Length()) * Scalar.ToDegrees;
        var rotation = Quaternion.FromEuler(Scalar.Clamp(pitch, -SteepestGaze, SteepestGaze), gaze.Yaw, 0);
        var (columns, rows) = ((int)MathF.Ceiling(size.X / Spacing), (int)MathF.Ceiling(size.Y / Spacing));
        share = 1;
        for (var column = 0; column <= columns; column++)
        {
            for (var row = 0; row <= rows; row++)
            {
                var point = new Vector3(size.X * ((float)column / columns - 0.5f), size.Y * ((float)row / rows - 0.5f), distance);
                if (Probe.CastSphere(eyes, Radius, rotation * point, out var hit, point.Length(), obstacles, triggers: false))
                    share = MathF.Min(share, hit.Distance / point.Length());

                // A sphere passes out of what it starts in, such as the wall at the player's nose. A ray starts before that.
                if (Probe.CastRay(eyes, rotation * point, out hit, point.Length(), obstacles, triggers: false))
                    share = MathF.Min(share, hit.Distance / point.Length());
            }
        }

        share = MathF.Max(share, Nearest / distance);
        return rotation * Vector3.Forward * (distance * share);
    }
}
