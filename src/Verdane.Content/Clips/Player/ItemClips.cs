/*
 * Builds the clips for carried items, food, drink, throwables and a detector. Swap, Throw, Eat and
 * Drink finish on Carrying, which is also what Hold shows, so they can give way to it without a
 * jump. Event times are fractions of the clip: WeaponSwap at 0.4 of 0.4 s is 0.16 s, the very key
 * where the hand is at the hip.
 */
using static Verdane.Content.Clips.Posture;
using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>Upper-body clips for whatever else the right hand holds.</summary>
public static class ItemClips
{
    private static readonly Choreography Moves = new("Item");
    private static readonly Posture Carrying = Stand.Wield(0.25f, 1.08f, 0.3f, 5, -5);
    private static readonly Posture Braced = Stand.Hips(0, -0.05f, 0).Feet(0.15f, 0.2f, -0.16f);

    /// <summary>
    /// Shared by ThrowAim and the first key of Throw, so a throw carries on from the aim. The left
    /// hand points forward while the right is drawn back behind the head.
    /// </summary>
    private static readonly Posture Cocked =
        Braced.Torso(-6, 48).Gaze(-6).Wield(0.34f, 1.62f, -0.24f, -70, 20).Touch(-1, -0.14f, 1.42f, 0.56f).Elbows(20, 50);

    private static readonly Posture Biting = Stand.Torso(4).Head(8).Wield(0.05f, 1.5f, 0.23f, -30, -65).Elbows(22, 30);
    private static readonly Posture Detecting = Stand.Torso(10).Gaze(24).Wield(0.25f, 0.98f, 0.3f, 2, -10);

    internal static readonly Posture Swigging = Stand.Torso(-7).Head(-24).Wield(0.04f, 1.69f, 0.24f, 0, -90, 100).Elbows(22, 55).Jaw(0.3f);

    public static readonly MotionClip Hold = Moves.Hold("Hold", Carrying);

    /// <summary>Reaches to the hip and comes back with something else.</summary>
    public static readonly MotionClip Swap = Moves.Once("Swap",
            (0, Carrying),
            (0.16f, Stand.Torso(5, 18, -5).Gaze(8).Wield(0.28f, 0.92f, -0.1f, 85)),
            (0.4f, Carrying))
        .Raises(ClipEvents.WeaponSwap, 0.4f)
        .Raises(ClipEvents.WeaponSwapEnd, 0.85f);

    public static readonly MotionClip ThrowAim = Moves.Hold("ThrowAim", Cocked, 0.6f);

    /// <summary>
    /// Winds back a little further before the arm comes over. The event comes at 0.31 * 0.7 = 0.217
    /// s, almost on the key at 0.22 where the hand is high and in front.
    /// </summary>
    public static readonly MotionClip Throw = Moves.Once("Throw",
            (0, Cocked),
            (0.1f, Cocked.Nudge(TorsoAngles, -7, 12)),
            (0.22f, Braced.Torso(12, -14).Gaze().Wield(0.2f, 1.72f, 0.46f, -25).Left(0.32f, 1.12f, 0.08f)),
            (0.36f, Braced.Torso(28, -42).Gaze(6).Wield(-0.1f, 1, 0.52f, 55, -30).Left(0.34f, 1, -0.12f).Fists(0.3f)),
            (0.7f, Carrying))
        .Raises(ClipEvents.Throw, 0.31f);

    /// <summary>
    /// The jaw opens for the bite, shuts on it, and moves again at 0.95 s to chew after the hand is
    /// back down.
    /// </summary>
    public static readonly MotionClip Eat = Moves.Once("Eat",
        (0, Carrying),
        (0.3f, Biting.Jaw(1)),
        (0.42f, Biting.Head(14)),
        (0.6f, Biting.Head(0, -8).Nudge(RightHand, 0.06f, -0.1f, 0.08f).Jaw(0.6f)),
        (0.8f, Carrying),
        (0.95f, Carrying.Jaw(0.5f)),
        (1.1f, Carrying));

    /// <summary>
    /// Tips the head further back between 0.4 and 0.85 s, so the swallow does not look frozen.
    /// </summary>
    public static readonly MotionClip Drink = Moves.Once("Drink",
        (0, Carrying),
        (0.4f, Swigging),
        (0.85f, Swigging.Head(-30)),
        (1.25f, Carrying));

    /// <summary>Gulping for as long as it plays.</summary>
    public static readonly MotionClip KeepDrinking = Moves.Hold("KeepDrinking", Swigging, 1.4f, 0.7f);

    public static readonly MotionClip DetectorHold = Moves.Hold("DetectorHold", Detecting);

    /// <summary>
    /// The wrist trails the torso by 0.05 of the cycle, which is 0.11 s, so the detector drags
    /// behind the body.
    /// </summary>
    public static readonly MotionClip DetectorSweep = Moves.Cycle("DetectorSweep", 2.2f, phase =>
        Detecting.Nudge(TorsoAngles, 0, Spline.Wave(phase) * 20).Nudge(RightGripAngles, 0, Spline.Wave(phase - 0.05f) * 34));
}
