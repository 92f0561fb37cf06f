using static Verdane.Content.Clips.Posture;

namespace Verdane.Content.Clips;

/// <summary>Upper-body clips for a bow in the left hand, with the arrow in the right.</summary>
public static class BowClips
{
    private static readonly Choreography Moves = new("Bow");
    private static readonly Posture Braced = Stand.Hips(0, -0.04f, 0).Feet(0.15f, 0.17f, -0.15f);

    private static readonly Posture Nocked =
        Braced.Torso(5, 32).Gaze().Offhand(0, 1.24f, 0.56f, 12, 0, -22).Wield(0.04f, 1.29f, 0.35f, 12, 0, -22);

    private static readonly Posture Raised = Braced.Torso(0, 68).Gaze(2, 6, -5).Offhand(0.06f, 1.46f, 0.79f, 0, 0, -8).Elbows(30, 88);
    private static readonly Posture FullDraw = Raised.Wield(0.11f, 1.5f, 0.16f, 0, 0, -8);

    public static readonly MotionClip Hold = Moves.Hold("Hold", Stand.Offhand(-0.31f, 0.92f, 0.18f, 58, -8, -10));

    public static readonly MotionClip Aim = Moves.Hold("Aim", Nocked, 0.6f);

    /// <summary>Ends at full draw, where <see cref="Drawn"/> takes over.</summary>
    public static readonly MotionClip Draw = Moves.Once("Draw",
            (0, Nocked),
            (0.2f, Raised.Torso(2, 45).Wield(0.06f, 1.48f, 0.48f)),
            (0.85f, FullDraw))
        .Raises(ClipEvents.StartUseBow, 0.02f)
        .Raises(ClipEvents.StartPullBow, 0.2f);

    public static readonly MotionClip Drawn = Moves.Hold("Drawn", FullDraw, 0.3f, 1.2f);

    /// <summary>Looses the string, then takes the next arrow from over the shoulder.</summary>
    public static readonly MotionClip Release = Moves.Once("Release",
            (0, FullDraw),
            (0.08f, Raised.Nudge(PostureChannel.LeftGripAngles, 12).Wield(0.22f, 1.53f, -0.04f, -20).Fists(1, 0.1f)),
            (0.3f, Nocked.Wield(0.2f, 1.64f, -0.14f, -70)),
            (0.55f, Nocked))
        .Raises(ClipEvents.StopPullBow, 0.05f);
}
