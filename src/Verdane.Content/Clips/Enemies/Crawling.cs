/*
 * Builds the EnemyMoves of a prone enemy that bears its weight on its hands. Build keys the clips
 * from three postures: Propped is made from Flat and Reared from Propped, so those fields must
 * keep their order, as static initialisers run from top to bottom. Drag makes the gaits by giving
 * the hands the steps a walker's feet would take. Strike times the blows, with Claw and Pounce
 * supplying its wind-up and landing postures.
 */
using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>The moves of a zombie that drags itself along on its hands.</summary>
internal static class Crawling
{
    private const float HipsZ = -0.3f;
    /// <summary>
    /// Height of a hand that rests on the ground. Drag adds the stride's lift to it, so a step
    /// starts and ends at this level.
    /// </summary>
    private const float WristY = 0.07f;

    private static readonly Choreography Moves = Choreography.Undead("Crawler");
    private static readonly Posture Flat = Falls.OnFront(HipsZ);
    private static readonly Posture Propped = Planted(Flat.Hips(0, -0.82f, HipsZ, 74).Torso(-24).Gaze(8).Elbows(55).Jaw(0.9f));
    private static readonly Posture Reared = Planted(Propped.Hips(0, -0.8f, HipsZ, 60).Torso(-40).Gaze(-20).Jaw(1.7f));

    public static EnemyMoves Build()
    {
        var run = Drag("Run", new(2.6f, 0.46f, 0.42f, 0.16f));
        // The nine DeathFall places repeat this one clip object, so an event added to it would
        // show in all of them.
        var death = Moves.Once("Death",
            (0, Propped),
            (0.15f, Reared.Hands(0.5f, 1.5f, 0.3f)),
            (0.55f, Flat),
            (0.66f, Flat.Torso(-7)),
            (0.9f, Flat));
        // Shared by the step back and both strafes, which differ in heading alone.
        var sidle = new Stride(0.5f, 0.9f, 0.6f, 0.08f);
        return new EnemyMoves
        {
            Idle = Moves.Hold("Idle", Planted(Propped.Torso(-12).Gaze(25)), 2),
            AlertIdle = Moves.Hold("AlertIdle", Propped, 2.5f, 1.2f),
            IdleActions =
            [
                Moves.Hold("PlayDead", Flat, 0.5f),
                Moves.Loop("Peer", 4, (0, Propped), (1.2f, Reared.Gaze(0, 0, 30)), (2.8f, Reared.Gaze(0, 0, -30))),
            ],
            Walks = Variants("Walk", new(0.45f, 1.5f, 0.62f, 0.09f)),
            Chases = Variants("Chase", new(1.4f, 0.68f, 0.52f, 0.13f)),
            Runs = [.. Enumerable.Repeat(run, EnemyMoves.GaitVariants)],
            StepBack = Drag("StepBack", sidle, 180),
            StrafeLeft = Drag("StrafeLeft", sidle, -90),
            StrafeRight = Drag("StrafeRight", sidle, 90),
            RunJump = (Moves with { Speed = 2.6f }).Once("RunJump",
                (0, Propped),
                (0.3f, Reared.Nudge(HipsOffset, 0, 0.3f).Hands(0.35f, 1.8f, 0.3f)),
                (0.65f, Propped)),
            Alarm = Moves.Once("Alarm", (0, Propped), (0.35f, Reared), (0.8f, Reared.Gaze(-28, 0, 15)), (1.1f, Propped)),
            Attacks = [Claw("ClawRight", 1), Claw("ClawLeft", -1), Pounce("Pounce"), Claw("RakeRight", 1), Pounce("Bite")],
            Hit = Moves.Once("Hit", (0, Propped), (0.08f, Planted(Reared.Nudge(TorsoAngles, 0, 15))), (0.5f, Propped)),
            Rise = Moves.Once("Rise", (0, Flat), (0.5f, Flat.Right(0.3f, 1.85f, 0)), (1.1f, Reared), (1.5f, Propped)),
            Deaths = [.. Enumerable.Repeat(death, Enum.GetValues<DeathFall>().Length)],
        };
    }

    /// <summary>
    /// Rests both hands on the ground ahead of the root. A later Touch for one side replaces that
    /// hand and leaves the other where it is.
    /// </summary>
    private static Posture Planted(Posture body) => body.Touch(-1, -0.36f, WristY, 0.26f).Touch(1, 0.36f, WristY, 0.22f);

    /// <summary>
    /// Spreads the cycle times so that a crowd does not move in step: a stride of 1 second gives
    /// 0.92, 0.95 and so on up to 1.07 for variant 5. EnemyMoves reads the speed from variant 0, so
    /// Distance has to follow Seconds for the rest to match it.
    /// </summary>
    private static MotionClip[] Variants(string name, Stride stride) =>
    [
        .. Enumerable.Range(0, EnemyMoves.GaitVariants)
            .Select(variant => Drag(name + variant, stride with { Seconds = stride.Seconds * (0.92f + 0.03f * variant) })),
    ];

    /// <summary>
    /// The body faces +Z whatever the heading. Heading turns the path of the hands and the root
    /// travel, so 180 crawls backwards without turning round.
    /// </summary>
    private static MotionClip Drag(string name, Stride stride, float heading = 0)
    {
        var direction = Quaternion.FromYaw(heading) * Vector3.UnitZ;
        return Moves.Cycle(name, stride.Seconds, phase =>
        {
            var reach = Spline.Wave(phase + 0.25f);
            var posture = Propped.Nudge(HipsAngles, 0, reach * -8).Nudge(TorsoAngles, 6 + Spline.Wave(phase * 2) * 4, 0, reach * -16)
                .Nudge(LeftFoot, reach * 0.08f).Nudge(RightFoot, reach * 0.08f);
            foreach (var side in (int[])[-1, 1])
            {
                // Side -1 reads the stride at phase + 0 and side 1 at phase + 0.5, so the hands
                // alternate. The grasp events at 0.02 and 0.52 keep the same half cycle between
                // them and must move with this offset.
                var (ahead, height, _) = stride.Foot(phase + (side + 1) / 4f);
                posture = posture.Touch(side, side * 0.34f + direction.X * ahead, WristY + height, 0.2f + direction.Z * ahead);
            }

            return posture;
        }, direction * stride.Distance).Raises(ClipEvents.GraspLeft, 0.02f).Raises(ClipEvents.GraspRight, 0.52f);
    }

    /// <summary>
    /// Touch has to follow Planted here, or the striking hand would go back to the ground. For side
    /// 1 it goes from 0.36 out and 0.07 up to 0.05 out, 0.4 up and 0.9 ahead.
    /// </summary>
    private static MotionClip Claw(string name, int side) => Strike(name,
        Reared.Touch(side, side * 0.6f, 0.95f, -0.05f),
        Planted(Propped.Nudge(HipsOffset, 0, 0, 0.22f)).Touch(side, side * 0.05f, 0.4f, 0.9f));

    private static MotionClip Pounce(string name) => Strike(name,
        Planted(Reared.Nudge(HipsOffset, 0, 0.04f, -0.14f)),
        Propped.Nudge(HipsOffset, 0, 0.14f, 0.4f).Hands(0.24f, 1.85f, 0.32f).Jaw(1.7f));

    /// <summary>
    /// The wind-up is held from 0.32 to 0.44 to give the player a warning, then the strike lands
    /// within 0.12. Events are placed by share of the clip, so if the strike key moves, compare
    /// 0.56 / 1.15, about 0.49, with Blows.LandsAt.
    /// </summary>
    private static MotionClip Strike(string name, Posture windUp, Posture strike) =>
        Moves.Once(name,
                (0, Propped),
                (0.32f, windUp),
                (0.44f, windUp),
                (0.56f, strike),
                (0.7f, strike.Nudge(TorsoAngles, 16)),
                (1.15f, Propped))
            .Raises(ClipEvents.AttackHit, Blows.LandsAt);
}
