/*
 * Makes the death clips and the rise from the ground as keyed postures. All calls Backward,
 * Forward and FromSeat to fill the nine places of DeathFall, and sideways deaths are forward ones
 * turned by a yaw. The falls end on OnFront or OnBack, whose z says how far the hips lie from the
 * root, and Rebound gives the small bounce after the body lands. Crawling also takes its prone
 * posture from OnFront.
 */
using static Verdane.Content.Clips.Posture;

namespace Verdane.Content.Clips;

/// <summary>Going down and getting up, for anything on two legs. The body moves away from its root; there is no root motion.</summary>
internal static class Falls
{
    /// <summary>The nine deaths in the order of <see cref="DeathFall"/>.</summary>
    public static MotionClip[] All(Choreography moves, Posture from) =>
    [
        Backward(moves, "DeathBack", from, false), Backward(moves, "DeathBackHard", from, true), FromSeat(moves),
        Forward(moves, "DeathRight", from, false, 90), Forward(moves, "DeathRightHard", from, true, 90),
        Forward(moves, "DeathForward", from, false, 0), Forward(moves, "DeathForwardHard", from, true, 0),
        Forward(moves, "DeathLeft", from, false, -90), Forward(moves, "DeathLeftHard", from, true, -90),
    ];

    /// <summary>
    /// A hard fall throws the body back through the air with both feet off the ground; a soft one
    /// buckles and sits down first. A hard fall carries the hips to -1.58, a soft one to -0.66.
    /// </summary>
    public static MotionClip Backward(Choreography moves, string name, Posture from, bool isHard)
    {
        var struck = from.Hips(0, -0.06f, -0.1f, -6).Torso(-22, 12).Head(-25).Hands(0.42f, 1.25f, 0.28f).Jaw(1).Mood(1, -1);
        if (isHard)
        {
            var flung = Stand.Hips(0, -0.12f, -0.75f, -62).Torso(16).Head(18).Hands(0.4f, 1.4f, 0.45f).Jaw(1)
                .Foot(-1, 0.16f, 0.5f, -0.08f, -45).Foot(1, 0.14f, 0.3f, -0.2f, -30);
            // The feet are still in the air as the back lands at -1.4. The hips then slide on
            // through -1.52 to -1.58, so the body skids instead of stopping dead.
            var landed = OnBack(-1.4f).Foot(-1, 0.2f, 0.45f, -0.75f, -70).Foot(1, 0.16f, 0.3f, -0.75f, -60);
            return moves.Once(name,
                (0, from),
                (0.07f, struck),
                (0.26f, flung),
                (0.47f, landed),
                (0.6f, Rebound(OnBack(-1.52f))),
                (0.9f, OnBack(-1.58f)));
        }

        var buckled = Stand.Hips(0, -0.34f, -0.3f, -8).Torso(18, -10).Head(20).Hands(0.34f, 1.05f, 0.25f).Foot(1, 0.14f, 0, -0.2f);
        var seated = Stand.Hips(0, -0.82f, -0.58f, -45).Torso(24).Head(20).Hands(0.4f, 1.2f, 0.3f).Feet(0.16f, 0.06f, -0.1f);
        return moves.Once(name,
            (0, from),
            (0.12f, struck),
            (0.45f, buckled),
            (0.7f, seated),
            (0.9f, OnBack(-0.66f)),
            (1.02f, Rebound(OnBack(-0.66f))),
            (1.3f, OnBack(-0.66f)));
    }

    /// <summary>From flat on the back to standing on the origin.</summary>
    public static MotionClip Rise(Choreography moves, string name, Posture to)
    {
        // Starts with the hips 0.45 behind the origin, which leaves room for the body to come up
        // over its feet.
        var lying = OnBack(-0.45f);
        var sitting = lying.Hips(0, -0.83f, -0.42f, -25).Torso(32, 10).Head(25).Feet(0.16f, 0.1f, 0.05f).Touch(-1, -0.36f, 0.08f, -0.5f)
            .Right(0.26f, 1.3f, 0.45f);
        // From this key on the postures come from the target and leave its feet alone, so the feet
        // are already in their final place while the body rises over them. The left hand still
        // pushes on the ground, now in front; in the sitting posture it propped the body from
        // behind.
        var crouching =
            to.Hips(0, -0.55f, -0.16f, 30).Torso(36, -10).Head(10).Knees(18).Touch(-1, -0.3f, 0.12f, 0.28f).Touch(1, 0.25f, 0.4f, 0.3f);
        return moves.Once(name,
            (0, lying),
            (0.35f, lying.Torso(12).Head(25).Right(0.25f, 1.45f, 0.52f).Jaw(1).Eyes(0)),
            (0.85f, sitting),
            (1.35f, crouching),
            (1.8f, to.Hips(0, -0.16f, -0.05f, 14).Torso(34, 8).Head(22).Hands(0.27f, 1.05f, 0.35f)),
            (2.2f, to));
    }

    /// <summary>
    /// z is where the hips lie. The feet are placed from the root, so z is added to them; the hands
    /// are set relative to the body and follow without it. With z at 1.5 the left foot lies at
    /// 0.45.
    /// </summary>
    public static Posture OnFront(float z) => Stand.Eyes(1).Hips(0, -0.84f, z, 88).Head(-12, 65)
        .Left(0.42f, 1.72f, 0.08f).Right(0.36f, 0.92f, 0.06f).Elbows(80, 60)
        .Foot(-1, 0.14f, -0.09f, z - 1.05f, 140).Foot(1, 0.3f, -0.09f, z - 0.9f, 140, 20).Knees(75).Jaw(0.6f);

    private static Posture OnBack(float z) => Stand.Eyes(1).Hips(0, -0.85f, z, -90).Head(4, -35)
        .Left(0.62f, 1.1f, -0.07f).Right(0.56f, 1.66f, -0.07f).Elbows(80, 0)
        .Foot(-1, 0.22f, 0, z + 0.9f, -60, 30).Foot(1, 0.14f, 0, z + 0.78f, -45, 25).Knees(35).Jaw(0.7f);

    /// <summary>
    /// Lifts the hips by 0.04 and arches the torso by a ninth of the hips' pitch, with the sign
    /// turned round. On the back, -90 gives a torso of 10; on the front, 88 gives about -9.8.
    /// Either way the chest leaves the ground, so one method serves both.
    /// </summary>
    private static Posture Rebound(Posture lying) =>
        lying.Nudge(PostureChannel.HipsOffset, 0, 0.04f).Torso(lying[PostureChannel.HipsAngles].X / -9);

    /// <summary>
    /// Turns the body step by step as it falls, so that it does not snap to its side. A soft fall
    /// with yaw 90 is at 22.5 when struck, 76.5 when kneeling and 90 on the ground; a hard one
    /// passes 81 in the air. Yaw 0 falls straight ahead.
    /// </summary>
    private static MotionClip Forward(Choreography moves, string name, Posture from, bool isHard, float yaw)
    {
        var struck = from.Hips(0, -0.05f, 0.1f, 6).Torso(-20).Head(-25).Hands(0.48f, 1.15f, -0.1f).Jaw(1).Mood(1, -1).Turned(yaw * 0.25f);
        if (isHard)
        {
            var flung = Stand.Hips(0, -0.16f, 0.7f, 60).Torso(-22).Head(-20).Hands(0.6f, 1.45f, 0).Jaw(1)
                .Foot(-1, 0.14f, 0.25f, -0.1f, 80).Foot(1, 0.18f, 0.42f, 0, 100);
            return moves.Once(name,
                (0, from),
                (0.07f, struck),
                (0.26f, flung.Turned(yaw * 0.9f)),
                (0.47f, OnFront(1.3f).Turned(yaw)),
                (0.6f, Rebound(OnFront(1.44f)).Turned(yaw)),
                (0.9f, OnFront(1.5f).Turned(yaw)));
        }

        // The knees stop the fall here, then the torso tips to 28 before the body drops. The hard
        // fall skips this and goes from struck straight into the air.
        var kneeling = Stand.Hips(0, -0.46f, 0.3f, 6).Torso(12).Head(24).Foot(-1, 0.13f, 0, -0.2f, 65).Foot(1, 0.15f, 0, -0.2f, 65)
            .Turned(yaw * 0.85f);
        return moves.Once(name,
            (0, from),
            (0.12f, struck),
            (0.5f, kneeling),
            (0.7f, kneeling.Torso(28)),
            (1.02f, OnFront(0.74f).Turned(yaw)),
            (1.13f, Rebound(OnFront(0.76f)).Turned(yaw)),
            (1.4f, OnFront(0.76f).Turned(yaw)));
    }

    /// <summary>
    /// Takes no starting posture, since it begins from the seat whatever All was given. The body
    /// slides off forwards and ends face down with the hips at 1.17.
    /// </summary>
    private static MotionClip FromSeat(Choreography moves) => moves.Once("DeathSeated",
        (0, ChoreClips.OnSeat),
        (0.12f, ChoreClips.OnSeat.Torso(-18).Head(-22).Jaw(1)),
        (0.55f, ChoreClips.OnSeat.Hips(0, -0.48f, 0.2f, 20).Torso(36).Head(25)),
        (0.95f, OnFront(1.15f)),
        (1.06f, Rebound(OnFront(1.17f))),
        (1.3f, OnFront(1.17f)));
}
