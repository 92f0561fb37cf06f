/*
 * Builds the melee holds and three swings from key postures. Guard is the shared joint: Ready
 * holds it and Swing puts it at both ends, so swings can follow each other or fall back to Ready.
 * Each swing supplies just its wind-up, strike and follow-through, while Swing fixes the timing
 * and the events.
 */
using static Verdane.Content.Clips.Posture;

namespace Verdane.Content.Clips;

/// <summary>Upper-body clips for a blade or club in the right hand. Each swing starts and ends on <see cref="Ready"/>.</summary>
public static class MeleeClips
{
    private static readonly Choreography Moves = new("Melee");
    private static readonly Posture Braced = Stand.Hips(0, -0.06f, 0).Feet(0.16f, 0.17f, -0.15f).Fists(0.8f);

    /// <summary>
    /// Has to stay above Ready and Swings, which read it while the static fields are being set in
    /// order.
    /// </summary>
    internal static readonly Posture Guard = Braced.Torso(8, 22).Gaze().Wield(0.22f, 1.18f, 0.28f, 5, 0, -18).Support(0, -0.1f, 0);

    public static readonly MotionClip Hold = Moves.Hold("Hold", Stand.Torso(3, 5).Gaze().Wield(0.32f, 0.95f, 0.22f, 48, 10, -6));

    public static readonly MotionClip Ready = Moves.Hold("Ready", Guard);

    /// <summary>Forehand, backhand and overhead.</summary>
    public static readonly IReadOnlyList<MotionClip> Swings =
    [
        Swing("Forehand",
            Braced.Torso(-2, 62).Gaze().Wield(0.42f, 1.42f, -0.12f, -15, 75, -62).Left(0.1f, 1.25f, 0.36f).Elbows(25, 50),
            Braced.Torso(16, -8).Gaze().Wield(0.2f, 1.18f, 0.62f, 8, -62, -84).Left(0.34f, 1.1f, 0.08f),
            Braced.Torso(20, -62).Gaze(6, -15).Wield(-0.4f, 1.02f, 0.36f, 14, -165, -96).Left(0.36f, 1.02f, -0.1f)),
        Swing("Backhand",
            Braced.Torso(4, -55).Gaze().Wield(-0.3f, 1.36f, 0.16f, -10, -85, 66).Left(0.33f, 1.05f, 0).Elbows(20, 60),
            Braced.Torso(14, 4).Gaze().Wield(0.06f, 1.2f, 0.64f, 5, 58, 86).Left(0.3f, 1.12f, 0.14f).Elbows(20, 50),
            Braced.Torso(12, 56).Gaze(4, 12).Wield(0.64f, 1.1f, 0.12f, 10, 150, 94).Left(0.2f, 1.16f, 0.28f)),
        Swing("Overhead",
            Braced.Torso(-14, 20).Gaze().Wield(0.16f, 1.82f, 0.02f, -88, 0, -8).Support(0, -0.1f, 0),
            Braced.Torso(20, 0).Gaze(5).Wield(0.05f, 1.32f, 0.62f, 52).Support(0, -0.1f, 0),
            Braced.Torso(38, -10).Gaze(14).Wield(0, 0.88f, 0.5f, 112).Support(0, -0.1f, 0)),
    ];

    /// <summary>
    /// Events are fractions of the 0.75 s length. StartMeleeAttack comes at 0.29 * 0.75 = 0.22 s,
    /// just after the wind-up, and EndMeleeAttack at 0.6 * 0.75 = 0.45 s, just after the
    /// follow-through, so the strike lies between them. Moving the keys or the length means working
    /// both out again.
    /// </summary>
    private static MotionClip Swing(string name, Posture windUp, Posture strike, Posture followThrough) =>
        Moves.Once(name, (0, Guard), (0.2f, windUp), (0.31f, strike), (0.42f, followThrough), (0.75f, Guard))
            .Raises(ClipEvents.StartMeleeAttack, 0.29f)
            .Raises(ClipEvents.EndMeleeAttack, 0.6f);
}
