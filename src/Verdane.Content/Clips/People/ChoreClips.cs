/*
 * Holds the looping clips of camp chores and rest, made once when the class is first used. Work
 * that strikes goes through Blows, which swings between a raised and a landed posture, and the two
 * fishing clips go through Fishing; the rest are held or keyed directly. The sounds are
 * ActionSound events that carry a chore number. Static initialisers run in written order, so the
 * postures must come before the clips that use them, and All must come last or it would collect
 * nulls.
 */
using static Verdane.Content.Clips.Posture;
using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>
/// Loops for people at work and at rest around the camp. Axes run along the right hand's +Y and other tools along its +Z.
/// </summary>
public static class ChoreClips
{
    private static readonly Choreography Moves = new("Chore");
    private static readonly Posture Braced = Stand.Mood(-0.4f, 0).Hips(0, -0.06f, 0).Feet(0.19f, 0.16f, -0.14f);
    private static readonly Posture Stooped = Braced.Hips(0, -0.16f, -0.1f, 18);

    /// <summary>
    /// One knee is down: the left foot is flat at 0.3 ahead, the right one 0.52 behind and pitched
    /// up on its toes.
    /// </summary>
    private static readonly Posture Kneeling =
        Stand.Hips(0, -0.46f, -0.05f, 10).Foot(-1, 0.14f, 0, 0.3f).Foot(1, 0.12f, 0, -0.52f, 65).Torso(26).Gaze(35);

    private static readonly Posture Lying = Stand.Eyes(1).Hips(0, -0.85f, 0, -90).Head(12, 25).Foot(-1, 0.13f, 0, 0.9f, -60, 20)
        .Foot(1, 0.12f, 0, 0.55f).Left(0.06f, 1.15f, 0.17f).Right(0.08f, 1.27f, 0.18f).Elbows(70);

    /// <summary>
    /// Hands rest on the knees by Touch, which places them in root space, so they stay put when a
    /// user of this posture bends the torso. Falls starts its seated death from here, so a change
    /// to the seat shows there too.
    /// </summary>
    internal static readonly Posture OnSeat = Stand.Mood(0.2f, 0.6f).Hips(0, -0.43f, -0.03f, -5).Feet(0.17f, 0.42f, 0.36f).Knees(10)
        .Torso(20).Gaze(6).Touch(-1, -0.15f, 0.63f, 0.27f).Touch(1, 0.15f, 0.63f, 0.27f).Elbows(40);

    public static readonly MotionClip Sitting = Moves.Hold("Sitting", OnSeat, 1.5f);

    public static readonly MotionClip Standing = Moves.Hold("Standing", SocialClips.ArmsFolded, 1.3f);

    /// <summary>Lying on the ground, centred on the origin with the head towards -Z.</summary>
    public static readonly MotionClip Sleeping = Moves.Hold("Sleeping", Lying, depth: 1.2f, seconds: 4.4f);

    /// <summary>
    /// Both postures need Haft, or the left hand would leave the handle during part of the swing.
    /// The grip's yaw goes from 60 to -78, which makes this a level cut, while ChoppingLog keeps
    /// yaw out and swings from overhead by pitch.
    /// </summary>
    public static readonly MotionClip ChoppingTree = Blows("ChoppingTree", 4, 1.6f,
        Haft(Braced.Torso(0, 58).Gaze(8).Wield(0.34f, 1.36f, -0.02f, -10, 60, -58)),
        Haft(Braced.Torso(16, -8).Gaze(14).Wield(0.08f, 1.04f, 0.5f, 5, -78, -84)));

    public static readonly MotionClip ChoppingLog = Blows("ChoppingLog", 5, 1.9f,
        Haft(Braced.Torso(-12, 8).Gaze(15).Wield(0.06f, 1.84f, 0.04f, -80)),
        Haft(Stooped.Torso(26).Gaze(35).Wield(0.02f, 0.74f, 0.5f, 104)));

    /// <summary>
    /// Pushes the spade in, levers it back, then turns to throw the load to one side. The sound at
    /// 0.14 of 2.4 seconds comes at 0.34, just as the blade reaches its push at 0.35.
    /// </summary>
    public static readonly MotionClip Digging = Moves.Loop("Digging", 2.4f,
            (0, Spade(Braced.Torso(16, 25).Gaze(35).Wield(0.2f, 1.14f, 0.1f, 45, -12, 90))),
            (0.35f, Spade(Stooped.Torso(22, 22).Gaze(40).Wield(0.16f, 0.7f, 0.26f, 52, -12, 90))),
            (0.95f, Spade(Stooped.Torso(22, 28).Gaze(35).Wield(0.2f, 0.64f, 0.14f, 34, -12, 90))),
            (1.55f, Spade(Braced.Torso(10, -14).Gaze(12, -40).Wield(0.06f, 1, 0.26f, -8, -62, 90))))
        .Raises(ClipEvents.ActionSound, 0.14f, 6);

    /// <summary>
    /// The left hand holds the work and barely moves, from 0.98 to 0.97 high, while the right hand
    /// comes down from 1.56 to 0.98.
    /// </summary>
    public static readonly MotionClip Forging = Blows("Forging", 7, 1.1f,
        Braced.Torso(6, 16).Gaze(32).Wield(0.3f, 1.56f, 0.2f, -110).Offhand(-0.2f, 0.98f, 0.36f, 0, 25),
        Braced.Torso(20, -6).Gaze(36).Wield(0.12f, 0.98f, 0.4f, -4, -12).Offhand(-0.2f, 0.97f, 0.36f, 0, 25));

    public static readonly MotionClip Pickaxe = Blows("Pickaxe", 8, 1.8f,
        Haft(Braced.Torso(-10, 30).Gaze(15).Wield(0.24f, 1.72f, 0, -85, 10, -15)),
        Haft(Stooped.Torso(32, -6).Gaze(35).Wield(0.02f, 0.68f, 0.54f, 116)));

    /// <summary>
    /// The left hand is given the same Touch point in both postures, so it holds still while the
    /// right hand works. The two hammering clips do likewise.
    /// </summary>
    public static readonly MotionClip WrenchingLow = Blows("WrenchingLow", 9, 1.3f,
        Kneeling.Wield(0.22f, 0.66f, 0.44f, 30, -75).Touch(-1, -0.18f, 0.6f, 0.5f),
        Kneeling.Torso(32, 8, -6).Wield(0.2f, 0.46f, 0.44f, -20, -75).Touch(-1, -0.18f, 0.6f, 0.5f));

    public static readonly MotionClip HammeringHigh = Blows("HammeringHigh", 10, 0.8f,
        Braced.Torso(-5, 14).Gaze(-14).Wield(0.26f, 1.62f, 0.16f, -130).Touch(-1, -0.12f, 1.66f, 0.46f),
        Braced.Torso(2, -4).Gaze(-12).Wield(0.1f, 1.52f, 0.46f, -78, -10).Touch(-1, -0.12f, 1.66f, 0.46f));

    public static readonly MotionClip HammeringLow = Blows("HammeringLow", 11, 0.9f,
        Kneeling.Wield(0.28f, 0.92f, 0.36f, -95).Touch(-1, -0.12f, 0.4f, 0.5f),
        Kneeling.Torso(36, -6).Wield(0.14f, 0.38f, 0.44f, 0, -15).Touch(-1, -0.12f, 0.4f, 0.5f));

    public static readonly MotionClip FishingPositive =
        Fishing("FishingPositive", 12, FishingClips.Hauling.Left(0.3f, 1.85f, 0.1f).Jaw(0.8f));

    public static readonly MotionClip FishingNegative =
        Fishing("FishingNegative", 13, FishingClips.Waiting.Torso(18).Head(25).Left(0.26f, 0.9f, 0.14f));

    public static readonly IReadOnlyList<MotionClip> All =
    [
        Sitting, Standing, Sleeping, ChoppingTree, ChoppingLog, Digging, Forging, Pickaxe, WrenchingLow, HammeringHigh, HammeringLow,
        FishingPositive, FishingNegative,
    ];

    /// <summary>
    /// Places the left hand 0.11 below the right along the grip's Y, the line an axe handle
    /// follows.
    /// </summary>
    private static Posture Haft(Posture posture) => posture.Support(0, -0.11f, 0);

    /// <summary>
    /// The spade lies along the grip's Z instead, so the left hand goes 0.3 further along that
    /// axis.
    /// </summary>
    private static Posture Spade(Posture posture) => posture.Support(0, 0, 0.3f);

    /// <summary>
    /// The keys span a loop of length 1 and Weight stretches it, so seconds is the length of one
    /// full swing. The tool hangs raised from 0.5 to 0.64, falls by 0.76 and kicks back a little at
    /// 0.83 before the loop returns to landed. The sound shares the 0.76 of the landing key, so
    /// move them together: for 1.6 seconds both come at about 1.22.
    /// </summary>
    private static MotionClip Blows(string name, int chore, float seconds, Posture raised, Posture landed) =>
        (Moves with { Weight = seconds })
        .Loop(name, 1,
            (0, landed),
            (0.5f, raised),
            (0.64f, raised.Nudge(TorsoAngles, -3)),
            (0.76f, landed),
            (0.83f, landed.Nudge(RightGripAngles, -5)))
        .Raises(ClipEvents.ActionSound, 0.76f, chore);

    /// <summary>
    /// Both outcomes share the wait, the bite and the haul, and part at 7.2 with the reaction,
    /// whose head then turns 22 to either side. The sound at 0.54 of 10 seconds falls on the
    /// Straining key at 5.4. From 8.3 the loop has 1.7 seconds to settle back into Waiting.
    /// </summary>
    private static MotionClip Fishing(string name, int chore, Posture reaction) => Moves.Loop(name, 10,
            (0, FishingClips.Waiting),
            (2.5f, FishingClips.Waiting.Nudge(TorsoAngles, -3)),
            (5, FishingClips.Waiting.Nudge(TorsoAngles, 5)),
            (5.4f, FishingClips.Straining),
            (6.4f, FishingClips.Hauling),
            (7.2f, reaction),
            (7.7f, reaction.Nudge(HeadAngles, 0, 22)),
            (8.3f, reaction.Nudge(HeadAngles, 0, -22)))
        .Raises(ClipEvents.ActionSound, 0.54f, chore);
}
