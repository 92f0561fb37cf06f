/*
 * Four looping clips that turn named bones directly instead of going through a rig pose. Flap,
 * Glide and Flutter are one wingbeat at different depths and speeds, all made by Beat; Perch sets
 * its own bones.
 */
using static Verdane.Content.Clips.Spline;

namespace Verdane.Content.Clips;

/// <summary>Loops for birds and bats. None has root motion.</summary>
public static class WildlifeClips
{
    public static readonly MotionClip Flap = MotionClip.Loop("Flap", 0.42f, frame => Beat(frame, 42), 60);

    public static readonly MotionClip Glide = MotionClip.Loop("Glide", 2.4f, frame => Beat(frame, 4));

    /// <summary>A bat's quick, deep wingbeat.</summary>
    public static readonly MotionClip Flutter = MotionClip.Loop("Flutter", 0.22f, frame => Beat(frame, 58), 90);

    /// <summary>Standing with folded wings, looking about and pecking.</summary>
    public static readonly MotionClip Perch = MotionClip.Loop("Perch", 3.6f, frame =>
    {
        // Two pecks, at 0.62 and 0.72. They begin after the head has stopped looking round at
        // 0.52.
        var peck = Through(frame.Progress, (0.55f, 0), (0.62f, 1), (0.67f, 0.6f), (0.72f, 1), (0.82f, 0));
        frame.Turn("Body", -22 + peck * 55, 0, 0);
        frame.Turn("Head", 20, Through(frame.Progress, (0.1f, 0), (0.14f, 45), (0.3f, 45), (0.34f, -40), (0.48f, -40), (0.52f, 0)), 0);
        foreach (var (wing, side) in ((string, int)[])[("LeftWing", -1), ("RightWing", 1)])
        {
            frame.Turn(wing, -65, side * 86, 0);
            frame.Scale(wing, new Vector3(0.62f, 1, 0.6f));
        }
    });

    private static void Beat(ClipFrame frame, float degrees)
    {
        // The wing tips trail the inner wings by 0.18 of a beat and swing 0.7 as far, which bends
        // the wing.
        var (inner, outer) = (6 + Wave(frame.Progress) * degrees, -8 + Wave(frame.Progress - 0.18f) * degrees * 0.7f);
        // The minus sign sets the body against the wingbeat; for Flap the factor comes to -0.021.
        frame.Shift("Body", Vector3.UnitY * Wave(frame.Progress) * degrees * -0.0005f);
        frame.Turn("LeftWing", 0, 0, -inner);
        frame.Turn("RightWing", 0, 0, inner);
        frame.Turn("LeftWingTip", 0, 0, -outer);
        frame.Turn("RightWingTip", 0, 0, outer);
    }
}
