/*
 * Makes an enemy's unarmed attack clips out of three postures each: a wind-up, a strike and a
 * follow-through. Back and Lunge derive the drawn-back and forward body from the stance, the
 * attacks add arms, torso and jaw, and Swing puts the postures on one shared timeline that starts
 * and ends in the stance. Blow adds the melee hit event to that, while Spit adds the ranged one.
 * OneTwo keeps a longer timeline of its own.
 */
using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>Unarmed attacks from a stance. Each draws back wide and hangs there a moment, so it can be seen coming from above.</summary>
internal sealed class Blows(Choreography moves, Posture stance)
{
    /// <summary>How far through a single blow it lands.</summary>
    public const float LandsAt = 0.48f;

    private Posture Back => stance.Hips(0, -0.07f, -0.09f);

    /// <summary>
    /// The left foot steps forward here, which is why Swing lifts that foot on the way out and
    /// back.
    /// </summary>
    private Posture Lunge => stance.Hips(0, -0.16f, 0.2f, 8).Foot(-1, 0.16f, 0, 0.48f).Jaw(1.3f);

    public MotionClip[] All()
    {
        var (windUp, strike, followThrough) = Swipe(1);
        var (leftWindUp, leftStrike, leftFollowThrough) = Swipe(-1);
        return
        [
            Blow("SwipeRight", windUp, strike, followThrough),
            Blow("SwipeLeft", leftWindUp, leftStrike, leftFollowThrough),
            Slam(),
            Bite("Bite"),
            Blow("Grab", Back.Torso(-4).Gaze().Hands(0.64f, 1.6f, 0.1f).Jaw(1), Lunge.Torso(22).Gaze().Hands(0.26f, 1.58f, 0.52f),
                Lunge.Torso(30).Gaze(10).Hands(0.02f, 1.38f, 0.36f)),
        ];
    }

    public MotionClip Slam() => Blow("Slam",
        Back.Torso(-20).Gaze(-10).Hands(0.26f, 1.95f, 0.02f).Jaw(1.2f),
        Lunge.Torso(26).Gaze(5).Hands(0.16f, 1.56f, 0.52f),
        Lunge.Hips(0, -0.28f, 0.2f, 20).Torso(38).Gaze(20).Hands(0.16f, 1.2f, 0.48f));

    public MotionClip Bite(string name) => Blow(name,
        Back.Torso(-18).Head(-20).Hands(0.52f, 1.3f, 0.05f).Jaw(1.7f),
        Lunge.Hips(0, -0.14f, 0.3f, 14).Torso(28).Gaze(0, 0, 20).Hands(0.36f, 1.4f, 0.36f),
        Lunge.Hips(0, -0.17f, 0.3f, 14).Torso(32).Gaze(18, 14, -10).Hands(0.22f, 1.3f, 0.3f).Jaw(0));

    /// <summary>Rears back, swelling, and heaves forward.</summary>
    public MotionClip Spit() => Swing("Spit",
        Back.Torso(-30).Head(-24).Hands(0.46f, 1.1f, 0.1f).Jaw(0),
        Lunge.Torso(26).Gaze(-14).Hands(0.5f, 1.1f, -0.26f).Jaw(2),
        Lunge.Torso(38).Gaze(6).Hands(0.46f, 1.05f, -0.2f).Jaw(1.6f)).Raises(ClipEvents.RangedHit, LandsAt);

    public MotionClip Blow(string name, Posture windUp, Posture strike, Posture followThrough) =>
        Swing(name, windUp, strike, followThrough).Raises(ClipEvents.AttackHit, LandsAt);

    /// <summary>A blow from one side and then the other.</summary>
    public MotionClip OneTwo(string name)
    {
        var (right, left) = (Swipe(1), Swipe(-1));
        // The right strike leads straight into the left wind-up. The hits at 0.34 and 0.6 are the
        // strike keys as shares of the clip, 0.58 / 1.7 and 1.02 / 1.7, so they must change with
        // the keys.
        return moves.Once(name,
                (0, stance),
                (0.35f, right.WindUp),
                (0.45f, right.WindUp),
                (0.58f, right.Strike),
                (0.85f, left.WindUp),
                (1.02f, left.Strike),
                (1.16f, left.FollowThrough),
                (1.7f, stance))
            .Raises(ClipEvents.AttackHit, 0.34f)
            .Raises(ClipEvents.AttackHit, 0.6f);
    }

    private (Posture WindUp, Posture Strike, Posture FollowThrough) Swipe(int side)
    {
        // The same numbers serve either hand, x counting outwards from the middle, so side only
        // picks the striking arm here; turns and leans are multiplied by side instead.
        Posture Arms(Posture body, Vector3 striking, Vector3 other) => side > 0
            ? body.Right(striking.X, striking.Y, striking.Z).Left(other.X, other.Y, other.Z)
            : body.Left(striking.X, striking.Y, striking.Z).Right(other.X, other.Y, other.Z);

        return (
            Arms(Back.Torso(-6, 48 * side, 8 * side).Gaze().Jaw(1), new(0.58f, 1.72f, 0.02f), new(0.2f, 1.3f, 0.42f)),
            Arms(Lunge.Torso(18, -14 * side).Gaze(), new(0.3f, 1.5f, 0.54f), new(0.4f, 1.1f, 0.05f)),
            Arms(Lunge.Torso(28, -50 * side, -6 * side).Gaze(10, -15 * side), new(-0.05f, 1.2f, 0.42f), new(0.42f, 1.1f, -0.14f)));
    }

    private MotionClip Swing(string name, Posture windUp, Posture strike, Posture followThrough)
    {
        // Halfway between strike and stance with the left foot raised, so that it steps back
        // rather than slides.
        var stepping = Posture.From(channel => (strike[channel] + stance[channel]) / 2).Nudge(LeftFoot, 0, 0.07f);
        // The strike key at 0.6 of 1.25 seconds is what LandsAt, 0.48, stands for; changing either
        // time without the constant would part the hit from the blow.
        return moves.Once(name,
            (0, stance),
            (0.34f, windUp),
            (0.48f, windUp.Nudge(TorsoAngles, -4).Nudge(LeftFoot, 0, 0.1f, 0.08f)),
            (0.6f, strike),
            (0.74f, followThrough),
            (1.03f, stepping),
            (1.25f, stance));
    }
}
