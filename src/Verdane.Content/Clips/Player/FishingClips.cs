/*
 * Builds the fishing clips around two postures: Carrying, with the rod in one hand, and Waiting,
 * with both hands on it. Cast goes from the first to the second and PullOut goes back, so they
 * join Hold and Wait without a jump, while Reel sways around Straining.
 */
using static Verdane.Content.Clips.Posture;
using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>Clips for a rod that points along the right hand's +Z; the left hand joins it further up.</summary>
public static class FishingClips
{
    private static readonly Choreography Moves = new("Fishing");
    private static readonly Posture Braced = Stand.Hips(0, -0.04f, 0).Feet(0.15f, 0.15f, -0.13f);
    private static readonly Posture Carrying = Stand.Wield(0.27f, 1.04f, 0.26f, -35);

    internal static readonly Posture Waiting = Rod(Braced.Torso(5, 22).Gaze(8).Wield(0.1f, 1.05f, 0.24f, -26, -5));

    internal static readonly Posture Straining =
        Rod(Braced.Hips(0, -0.1f, -0.07f).Torso(-14, 18).Gaze(6).Wield(0.1f, 1.1f, 0.14f, -58, -5));

    internal static readonly Posture Hauling = Rod(Braced.Torso(-16, 30).Gaze(-12).Wield(0.18f, 1.36f, 0.16f, -95));

    public static readonly MotionClip Hold = Moves.Hold("Hold", Carrying);

    /// <summary>
    /// The hook leaves at 0.55 * 1.1 = 0.605 s, during the forward swing between the keys at 0.45
    /// and 0.68 s.
    /// </summary>
    public static readonly MotionClip Cast = Moves.Once("Cast",
            (0, Carrying),
            (0.45f, Rod(Braced.Torso(-10, 42).Gaze().Wield(0.26f, 1.5f, 0.1f, -135))),
            (0.68f, Rod(Braced.Torso(18, 14).Gaze().Wield(0.08f, 1.2f, 0.4f, -8))),
            (1.1f, Waiting))
        .Raises(ClipEvents.HookCast, 0.55f);

    public static readonly MotionClip Wait = Moves.Hold("Wait", Waiting);

    /// <summary>
    /// The torso pitches twice for each turn from side to side. Whole multiples of phase let the
    /// cycle close without a jump. The rod's pitch trails the torso's by 0.1 of a wave, which is
    /// 0.06 s here.
    /// </summary>
    public static readonly MotionClip Reel = Moves.Cycle("Reel", 1.2f, phase => Straining
        .Nudge(TorsoAngles, Spline.Wave(phase * 2) * 5, Spline.Wave(phase) * 9)
        .Nudge(RightGripAngles, Spline.Wave(phase * 2 - 0.1f) * 9, Spline.Wave(phase) * 14));

    public static readonly MotionClip PullOut = Moves.Once("PullOut",
            (0, Waiting),
            (0.16f, Waiting.Nudge(TorsoAngles, 9).Nudge(RightGripAngles, 14)),
            (0.42f, Hauling),
            (0.6f, Hauling),
            (1, Carrying))
        .Raises(ClipEvents.HookPullOut, 0.35f);

    /// <summary>
    /// Puts the left hand 0.22 along the rod from the right. Carrying skips this, so the left hand
    /// joins or lets go in the blend to or from it.
    /// </summary>
    private static Posture Rod(Posture posture) => posture.Support(0, 0, 0.22f, 50);
}
