/*
 * Holds the clips of people talking, greeting and idling, made once when the class is first used.
 * Small changes to a few base postures, themselves drawn from Easy, are keyed by Moves into loops,
 * holds and one-off greetings. Talking and arguing go through Speaking, a copy of Moves that also
 * chatters, while Speech drives the face by itself. The postures must stay above the clips that
 * use them, because static initialisers run in written order.
 */
using static Verdane.Content.Clips.Posture;
using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>People talking and passing the time. All loop but the greetings.</summary>
public static class SocialClips
{
    private static readonly Choreography Moves = new("");
    /// <summary>
    /// The weight is on one leg: the hips shift by 0.035 and roll by 3, and the torso rolls back by
    /// -4 so that the shoulders stay nearly level.
    /// </summary>
    private static readonly Posture Easy = Stand.Hips(0.035f, -0.025f, 0, roll: 3).Torso(-1, 0, -4).Gaze().Feet(0.14f, 0.08f, -0.02f)
        .Mood(0.1f, 0.3f);
    private static readonly Posture Explaining = Easy.Mood(0.7f, 0.2f)
        .Torso(3, -8, -3).Gaze(2, 0, 4).Right(0.3f, 1.16f, 0.3f).Elbows(22, 0).Fists(0.15f);
    private static readonly Posture Shrugging = Easy.Mood(1, -0.5f)
        .Torso(-4).Gaze(-3, 0, -7).Hands(0.38f, 1.15f, 0.24f).Elbows(-10).Fists(0.05f);
    private static readonly Posture Akimbo = Easy.Hands(0.22f, 1.05f, 0.03f).Elbows(75).Fists(0.8f);
    private static readonly Posture Waving = Easy.Mood(0.5f, 1).Torso(-2, 0, 3).Gaze(-3, 0, -5).Right(0.44f, 1.66f, 0.16f).Fists(0.3f, 0);
    private static readonly Posture HandAtBrow =
        Easy.Mood(0.2f, 0.6f).Torso(1, 0, 2).Gaze(3, 0, -4).Right(0.17f, 1.66f, 0.2f).Elbows(0, 60).Fists(0.3f, 0.1f);
    private static readonly Posture HandOnHeart = Easy.Mood(0.3f, 0.8f).Right(-0.04f, 1.3f, 0.2f).Elbows(0, 40).Fists(0.3f, 0.1f);
    private static readonly Posture Inviting = Easy.Mood(0.8f, 1).Torso(3, -6).Gaze(0, 0, 5).Right(0.32f, 1.34f, 0.4f).Elbows(0, 10).Fists(0.3f, 0);
    private static readonly Posture Pointing = Easy.Mood(-1, -0.8f).Torso(14, -18).Gaze().Right(0.24f, 1.44f, 0.52f).Fists(0.9f, 0.5f);
    /// <summary>
    /// Support puts the left hand on the phone beside the right one, so both hold it.
    /// </summary>
    private static readonly Posture Phone = Easy.Torso(7).Gaze(34).Wield(0.06f, 1.22f, 0.3f, 30, -30).Support(-0.07f, 0, -0.01f);

    /// <summary>
    /// The sideways number of Left and Right runs outwards on either side, so -0.06 for both takes
    /// each hand across the middle of the chest.
    /// </summary>
    internal static readonly Posture ArmsFolded = Easy.Left(-0.06f, 1.2f, 0.19f).Right(-0.06f, 1.26f, 0.21f).Elbows(62).Fists(0.7f);

    /// <summary>
    /// The mirrored gesture in Talking1 would swap the feet as well, so Feet puts back the placing
    /// from Easy and the speaker does not shuffle. In both loops the gap after the last key is the
    /// time left to return to the first posture: 1.1 seconds in Talking2, from 3.3 to 4.4.
    /// </summary>
    public static readonly IReadOnlyList<MotionClip> Talking =
    [
        Speaking.Loop("Talking1", 4,
            (0, Easy),
            (0.6f, Explaining),
            (1.1f, Explaining.Nudge(RightHand, 0.08f, -0.07f).Head(8)),
            (1.6f, Explaining),
            (2.5f, Explaining.Mirrored.Feet(0.14f, 0.08f, -0.02f)),
            (3.2f, Easy.Head(6))),
        Speaking.Loop("Talking2", 4.4f,
            (0, Akimbo),
            (0.9f, Akimbo.Head(7, 10)),
            (1.7f, Shrugging),
            (2.4f, Shrugging.Nudge(HeadAngles, 6, -10, 10)),
            (3.3f, Explaining)),
    ];

    /// <summary>
    /// The hand swings in by 0.16 and out again every 0.22 seconds. This and the other three
    /// greetings begin and end on Easy, the posture that Attentive holds, so they join up with it
    /// without a jump.
    /// </summary>
    public static readonly MotionClip Greeting = Moves.Once("Greeting",
        (0, Easy),
        (0.4f, Waving),
        (0.62f, Waving.Nudge(RightHand, -0.16f, 0.05f)),
        (0.84f, Waving),
        (1.06f, Waving.Nudge(RightHand, -0.16f, 0.05f)),
        (1.28f, Waving),
        (1.8f, Easy));

    /// <summary>Two fingers to the brow, or to the brim of a hat.</summary>
    public static readonly MotionClip Saluting = Moves.Once("Saluting",
        (0, Easy),
        (0.4f, HandAtBrow),
        (0.85f, HandAtBrow.Head(6)),
        (1.1f, HandAtBrow.Nudge(RightHand, 0.12f, 0.03f, 0.12f)),
        (1.7f, Easy));

    /// <summary>A bow of the head with a hand on the heart.</summary>
    public static readonly MotionClip Bowing = Moves.Once("Bowing",
        (0, Easy),
        (0.5f, HandOnHeart),
        (0.95f, HandOnHeart.Torso(9).Head(16)),
        (1.5f, HandOnHeart),
        (2, Easy));

    /// <summary>Waves somebody nearer.</summary>
    public static readonly MotionClip Beckoning = Moves.Once("Beckoning",
        (0, Easy),
        (0.4f, Inviting),
        (0.65f, Inviting.Nudge(RightHand, -0.06f, 0.14f, -0.16f)),
        (0.95f, Inviting),
        (1.2f, Inviting.Nudge(RightHand, -0.06f, 0.14f, -0.16f)),
        (1.8f, Easy));

    /// <summary>Facing someone, waiting for them to speak.</summary>
    public static readonly MotionClip Attentive = Moves.Hold("Attentive", Easy, 1.3f);

    public static readonly MotionClip HandsOnHips = Moves.Hold("HandsOnHips", Akimbo, 1.3f);

    /// <summary>
    /// Torso and head turn the same way and so add up, to about 52 at the first look. Two close
    /// keys on either side make the gaze linger there before it crosses over.
    /// </summary>
    public static readonly MotionClip LookingOut = Moves.Loop("LookingOut", 7,
        (0, ArmsFolded),
        (1.5f, ArmsFolded.Torso(0, 14).Head(-3, 38)),
        (3, ArmsFolded.Torso(-2, 12).Head(-3, 34)),
        (4.6f, ArmsFolded.Torso(0, -14).Head(-3, -38)),
        (5.8f, ArmsFolded.Torso(-2, -12).Head(0, -34)));

    /// <summary>
    /// Phase is multiplied by whole numbers, so the motion meets itself when the loop starts again.
    /// The hips bob four times in the 2 seconds and sway twice, while the torso rolls against them
    /// to keep balance. The hands share one wave with opposite signs, so one rises as the other
    /// sinks.
    /// </summary>
    public static readonly MotionClip Dancing = Moves.Cycle("Dancing", 2, phase => Stand.Mood(0.4f, 1).Feet(0.2f, 0, 0).Fists(0.9f)
        .Hips(Spline.Wave(phase * 2) * 0.08f, -0.1f + Spline.Wave(phase * 4 - 0.25f) * 0.04f, 0, 0, Spline.Wave(phase) * 16,
            Spline.Wave(phase * 2) * 7)
        .Torso(5, Spline.Wave(phase) * 12, Spline.Wave(phase * 2) * -12)
        .Head(Spline.Wave(phase * 4) * 10)
        .Left(0.3f, 1.45f + Spline.Wave(phase * 2) * 0.28f, 0.26f)
        .Right(0.3f, 1.45f - Spline.Wave(phase * 2) * 0.28f, 0.26f));

    /// <summary>
    /// Jaw and eyes peak together with the stretch at 1.7 and ease off after it. Keys that leave
    /// them out, like the last one, fall back to the values of Easy.
    /// </summary>
    public static readonly MotionClip Yawning = Moves.Loop("Yawning", 6,
        (0, Easy),
        (0.8f, Easy.Hands(0.3f, 1.5f, 0.16f).Fists(1).Jaw(0.5f).Eyes(0.6f)),
        (1.7f, Easy.Torso(-14).Head(-20).Hands(0.42f, 1.88f, 0).Fists(1).Jaw(1.4f).Eyes(1)),
        (2.5f, Easy.Torso(-10, 0, 8).Hands(0.62f, 1.66f, 0).Jaw(1).Eyes(0.8f)),
        (3.5f, Easy.Torso(7).Head(8)));

    /// <summary>
    /// Built on Stand with Wield because the right hand holds a bottle throughout. The swig lasts
    /// from 3.2 to 4.4, with the head tipping further back to -30 as it goes on.
    /// </summary>
    public static readonly MotionClip Drinking = Moves.Loop("Drinking", 6,
        (0, Stand.Wield(0.22f, 1.12f, 0.28f)),
        (2.4f, Stand.Head(3, 20).Wield(0.22f, 1.14f, 0.28f)),
        (3.2f, ItemClips.Swigging),
        (4.4f, ItemClips.Swigging.Head(-30)),
        (5.2f, Stand.Torso(5).Wield(0.22f, 1.12f, 0.28f)));

    /// <summary>
    /// The nudge draws the hand back by 0.2 and the next key thrusts it out again, which makes two
    /// jabs 0.4 seconds apart before the shrug.
    /// </summary>
    public static readonly MotionClip Arguing = Speaking.Loop("Arguing", 3.4f,
        (0, Akimbo),
        (0.5f, Pointing),
        (0.7f, Pointing.Nudge(RightHand, 0, 0.06f, -0.2f)),
        (0.9f, Pointing),
        (1.1f, Pointing.Nudge(RightHand, 0, 0.06f, -0.2f)),
        (1.3f, Pointing),
        (2, Shrugging.Hands(0.5f, 1.4f, 0.2f)),
        (2.6f, Shrugging));

    public static readonly MotionClip Texting = Moves.Hold("Texting", Phone);

    /// <summary>Leaning back on a wall 0.35 m behind.</summary>
    public static readonly MotionClip WallLeaning = Moves.Hold("WallLeaning",
        ArmsFolded.Hips(0, -0.05f, -0.14f, -9).Torso(3).Gaze(5).Foot(-1, 0.1f, 0, 0.14f).Foot(1, 0.11f, 0.26f, -0.3f, 60), 1.3f);

    /// <summary>Leaning with one hand on a wall 0.75 m to the right.</summary>
    public static readonly MotionClip LeaningHand = Moves.Hold("LeaningHand",
        Akimbo.Hips(0.07f, -0.03f, 0, roll: -6).Torso(0, 0, -4).Gaze().Touch(1, 0.7f, 1.5f, 0.08f).Elbows(75, 10)
            .Foot(-1, -0.16f, 0, 0.12f, 45), 0.6f);

    /// <summary>Moves only the face, over whatever the body does.</summary>
    public static readonly MotionClip Speech = MotionClip.Loop("Speech", 3.5f, frame =>
    {
        // Turns the jaw and, below, the brows, and leaves the other bones unwritten. A clip made
        // by Moves would pose the whole body and could not be laid over another.
        frame.Turn(BodyBone.Jaw, Choreography.Speech(frame.Progress) * 18, 0, 0);
        frame.Turn(BodyBone.Brows, Spline.Wave(frame.Progress * 2) * 4, 0, 0);
    });

    /// <summary>
    /// A property and not a field, so that it works while the fields above are being set up: Moves
    /// is ready by then, but a field declared down here would still be null.
    /// </summary>
    private static Choreography Speaking => Moves with { Chatters = true };
}
