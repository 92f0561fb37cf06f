/*
 * Turns two standing postures, Slouch for calm and Menace for the hunt, into the full clip set of
 * a two-legged enemy. Build derives its gaits from one another by copying and changing them, and
 * bakes them through Moves; attacks, falls and rising are left to Blows and Falls. The strides and
 * Vary can be set per enemy, and what they change carries through to the clips made from them.
 */
using static Verdane.Content.Clips.PostureChannel;

namespace Verdane.Content.Clips;

/// <summary>Derives all the moves of a two-legged enemy from how it stands.</summary>
internal sealed record Brawler(Choreography Moves, Posture Slouch, Posture Menace)
{
    /// <summary>
    /// The numbers are speed, seconds a cycle, the share of it a foot is down, and how high it
    /// lifts. At 0.64 the feet overlap on the ground.
    /// </summary>
    public Stride Walk { get; init; } = new(0.6f, 1.5f, 0.64f, 0.05f);

    public Stride Chase { get; init; } = new(1.7f, 0.86f, 0.54f, 0.09f);

    /// <summary>
    /// A foot is down for only 0.33 of the cycle, so for part of it both are in the air.
    /// </summary>
    public Stride Run { get; init; } = new(4, 0.62f, 0.33f, 0.2f);

    /// <summary>Gives one of a gait's variants its character. It is told the variant and whether the enemy is after someone.</summary>
    public Func<Gait, int, bool, Gait> Vary { get; init; } = (gait, _, _) => gait;

    public EnemyMoves Build()
    {
        // Walking, running and sidling are copies of this gait, so a change here reaches them
        // wherever they don't override it.
        var chasing = new Gait(Menace, Chase) { Rock = 4, Loll = 5, ArmSwing = (0.07f, 0.07f), StanceWidth = 0.13f };
        var running = chasing with
        {
            Carriage = Menace.Nudge(TorsoAngles, 14).Gaze(), Stride = Run, Bounce = 0.035f, ArmSwing = (0.16f, 0.16f),
            HasRunningSteps = true,
        };
        var sidling = chasing with { Stride = new(1.2f, 0.8f, 0.55f, 0.08f), Twist = 2 };
        // Falls and rising use a Finish that returns each posture unchanged, in place of the one
        // in Moves.
        var falls = Moves with { Finish = posture => posture };
        return new EnemyMoves
        {
            Idle = Sway("Idle", Slouch, 4.4f),
            AlertIdle = Sway("AlertIdle", Menace, 1.8f),
            IdleActions = IdleActions(),
            Walks = Variants("Walk", chasing with { Carriage = Slouch, Stride = Walk, Loll = 8, Bounce = 0.01f }, false),
            Chases = Variants("Chase", chasing, true),
            Runs = Variants("Run", running, true),
            StepBack = (sidling with { Heading = 180 }).Bake(Moves, "StepBack"),
            StrafeLeft = (sidling with { Heading = -90 }).Bake(Moves, "StrafeLeft"),
            StrafeRight = (sidling with { Heading = 90 }).Bake(Moves, "StrafeRight"),
            RunJump = Leap(running),
            Alarm = Roar(),
            Attacks = new Blows(Moves, Menace).All(),
            Hit = Moves.Once("Hit", (0, Menace), (0.08f, Reeling), (0.22f, Reeling.Nudge(TorsoAngles, 8, 6)), (0.55f, Menace)),
            Rise = Falls.Rise(falls, "Rise", Slouch),
            Deaths = Falls.All(falls with { Weight = MathF.Max(1, Moves.Weight) }, Menace),
        };
    }

    private Posture Reeling => Menace.Hips(0, -0.08f, -0.12f, -5).Torso(-16, 18, 6).Head(-22, 10).Hands(0.44f, 1.22f, 0.2f).Jaw(1)
        .Mood(1, -1).Eyes(0.5f);

    private MotionClip[] Variants(string name, Gait gait, bool isHunting) =>
    [
        .. Enumerable.Range(0, EnemyMoves.GaitVariants).Select(variant =>
        {
            // Each variant has its own cadence, or a crowd would march in step.
            var stride = gait.Stride with { Seconds = gait.Stride.Seconds * (0.92f + 0.03f * variant) };
            // Only Seconds has changed: variant 0 of a 0.86-second chase takes 0.79. Vary gets the
            // altered stride and may override it.
            var varied = Vary(gait with { Stride = stride }, variant, isHunting);
            // Puts the running-steps flag back to that of the base gait, so Vary can't alter it.
            return (varied with { HasRunningSteps = gait.HasRunningSteps }).Bake(Moves, name + variant);
        }),
    ];

    /// <summary>
    /// The torso follows the hips by up to 0.2 of a cycle and the head by up to 0.3, so the sway
    /// travels up the body.
    /// </summary>
    private MotionClip Sway(string name, Posture posture, float seconds) => Moves.Cycle(name, seconds, phase => posture
        .Nudge(HipsOffset, Spline.Wave(phase) * 0.03f, Spline.Wave(phase * 2) * 0.008f)
        .Nudge(TorsoAngles, Spline.Wave(phase * 2 - 0.1f) * 3, Spline.Wave(phase - 0.2f) * 5, Spline.Wave(phase - 0.1f) * -3)
        .Nudge(HeadAngles, 0, Spline.Wave(phase - 0.3f) * 8, Spline.Wave(phase - 0.25f) * -6)
        .Nudge(Extras, Spline.Wave(phase * 2) * 0.15f));

    /// <summary>
    /// Begins in Slouch and ends in Menace, which joins the calm idle to the alert one.
    /// </summary>
    private MotionClip Roar()
    {
        var gathered = Slouch.Hips(0, -0.14f, -0.04f, 8).Torso(28).Gaze(10).Hands(0.2f, 1.15f, 0.25f);
        var roaring = Slouch.Hips(0, -0.12f, 0.06f).Torso(-24).Gaze(-34).Hands(0.56f, 1.68f, 0.1f).Elbows(20).Jaw(1.7f);
        return Moves.Once("Alarm",
            (0, Slouch),
            (0.25f, gathered),
            (0.48f, roaring),
            (0.66f, roaring.Torso(-18, 10).Gaze(-26, 18)),
            (0.86f, roaring.Torso(-6, -10).Gaze(-14, -18)),
            (1.2f, Menace));
    }

    private MotionClip Leap(Gait running)
    {
        var flying = Menace.Hips(0, 0.42f, 0, 12).Torso(8).Gaze(10).Hands(0.42f, 1.7f, 0.3f).Jaw(1.4f)
            .Foot(-1, 0.14f, 0.75f, 0.22f, 20).Foot(1, 0.14f, 0.62f, -0.42f, 65);
        // The first and last keys are postures of the run itself, at phases 0.62 and 0.16, and the
        // speed is the run's, so the jump fits between running steps.
        return (Moves with { Weight = 1, Speed = Run.Speed })
            .Once("RunJump",
                (0, running.At(0.62f)),
                (0.34f, flying),
                (0.66f, running.At(0).Nudge(HipsOffset, 0, -0.12f)),
                (0.76f, running.At(0.16f)));
    }

    private MotionClip[] IdleActions()
    {
        // Touch takes x with its sign, -0.18 for the left hand, unlike Hands, which takes one
        // value for both.
        var feeding = Slouch.Hips(0, -0.56f, -0.1f, 34).Torso(34).Head(8).Knees(26).Touch(-1, -0.18f, 0.12f, 0.45f)
            .Touch(1, 0.18f, 0.12f, 0.45f);
        var chewing = feeding.Torso(14).Hands(0.08f, 1.42f, 0.24f);
        var clutching = Slouch.Torso(22).Head(15).Hands(0.17f, 1.6f, 0.16f).Elbows(50).Jaw(1.2f);
        var sniffing = Slouch.Torso(-4, 20).Gaze(-28, 45);
        // The loops need no closing key: Sniff's last is at 4 of 5 seconds, and the rest leads
        // back to the first.
        return
        [
            Moves.Loop("Sniff", 5,
                (0, Slouch),
                (1, sniffing),
                (2, sniffing.Gaze(-36, 30)),
                (3.2f, Slouch.Torso(-4, -20).Gaze(-28, -45)),
                (4, Slouch.Gaze(-20, -30))),
            Moves.Loop("Feed", 2.6f,
                (0, feeding),
                (0.5f, feeding.Torso(42, 8)),
                (1, chewing.Jaw(1.2f)),
                (1.3f, chewing.Head(15, 20).Jaw(0)),
                (1.6f, chewing.Head(0, -20).Jaw(1)),
                (1.9f, chewing.Jaw(0))),
            Moves.Loop("Agony", 2.8f,
                (0, clutching),
                (0.7f, clutching.Torso(34, 24, 8)),
                (1.4f, clutching.Torso(-12).Head(-20)),
                (2.1f, clutching.Torso(30, -24, -8))),
            Moves.Loop("Twitch", 3,
                (0, Slouch),
                (1, Slouch.Nudge(TorsoAngles, 8)),
                (1.08f, Slouch.Torso(0, 16, 10).Head(-15, 20, 30).Right(0.34f, 1.2f, 0.2f)),
                (1.5f, Slouch),
                (1.58f, Slouch.Torso(14, -10, -8).Head(10, -10, -30)),
                (2.3f, Slouch.Nudge(TorsoAngles, 5))),
        ];
    }
}
