namespace Verdane.Game.Hud;

/// <summary>What hangs over somebody's head would be above the view of whoever stands before them, and so hangs lower there.</summary>
public static class OverHeads
{
    private const float Near = 3.5f;
    private const float DeepestDrop = 0.4f;

    /// <summary>Up to here somebody is struck by hand, and from there on only shot at.</summary>
    private const float ArmsLength = 1;
    private const float WellAway = 2.2f;

    /// <summary>How far above the middle of the view something still catches the eye, in degrees.</summary>
    private const float HighestGlance = 12;

    /// <summary>In radians. It never hangs lower than the chest, wherever the player looks.</summary>
    private const float LowestGaze = -0.35f;

    public static Vector3 KeepInView(Vector3 place, Camera eyes)
    {
        var way = place - eyes.Transform.Position;
        return way.Y > 0 ? place + Vector3.Down * MathF.Min(way.Y, DeepestDrop * Scalar.Clamp01(1 - way.Flat.Length() / Near)) : place;
    }

    /// <summary>
    /// Whoever fights at arm's length looks at the other's chest, and has to see there what a blow has done. Any nearer it would fill the view.
    /// </summary>
    public static Vector3 KeepBeforeFighter(Vector3 place, Camera eyes)
    {
        var kept = KeepInView(place, eyes);
        var (from, way) = (eyes.Transform.Position, kept - eyes.Transform.Position);
        var distance = MathF.Max(way.Flat.Length(), ArmsLength);
        if (distance > WellAway)
            return kept;

        var gaze = MathF.Asin(Scalar.Clamp(eyes.Transform.Forward.Y, -1, 1)) + HighestGlance * Scalar.ToRadians;
        var highest = MathF.Tan(Scalar.Clamp(gaze, LowestGaze, -LowestGaze)) * distance;
        var lowered = MathF.Min(way.Y, highest);
        var height = Scalar.Mix(lowered, way.Y, Scalar.Clamp01((distance - ArmsLength) / (WellAway - ArmsLength)));
        return (from + way.Flat.Normalized * distance) with { Y = from.Y + height };
    }
}
