namespace Verdane.Content.Clips;

/// <summary>
/// Everything one kind of enemy or animal can do. All kinds have the same shape, so one graph builder serves them all. A gait's
/// variants share one speed; only gaits carry root motion.
/// </summary>
public sealed record EnemyMoves
{
    public const int GaitVariants = 6;

    public required MotionClip Idle { get; init; }

    /// <summary>Standing with a target in sight.</summary>
    public required MotionClip AlertIdle { get; init; }

    /// <summary>Loops to pass the time with.</summary>
    public required IReadOnlyList<MotionClip> IdleActions { get; init; }

    public required IReadOnlyList<MotionClip> Walks { get; init; }

    public required IReadOnlyList<MotionClip> Chases { get; init; }

    public required IReadOnlyList<MotionClip> Runs { get; init; }

    public required MotionClip StepBack { get; init; }

    public required MotionClip StrafeLeft { get; init; }

    public required MotionClip StrafeRight { get; init; }

    /// <summary>A leap at running speed.</summary>
    public required MotionClip RunJump { get; init; }

    public required MotionClip Alarm { get; init; }

    /// <summary>
    /// Five blows, by attack type. Each raises <see cref="ClipEvents.AttackHit"/> (the rat's last two bite twice instead).
    /// </summary>
    public required IReadOnlyList<MotionClip> Attacks { get; init; }

    /// <summary>Raises <see cref="ClipEvents.RangedHit"/>. Only kinds that attack from afar have one.</summary>
    public MotionClip? Shoot { get; init; }

    public required MotionClip Hit { get; init; }

    public required MotionClip Rise { get; init; }

    /// <summary>One for each <see cref="DeathFall"/>.</summary>
    public required IReadOnlyList<MotionClip> Deaths { get; init; }

    /// <summary>Metres a second, for a figure of scale 1.</summary>
    public float WalkSpeed => SpeedOf(Walks[0]);

    public float ChaseSpeed => SpeedOf(Chases[0]);

    public float RunSpeed => SpeedOf(Runs[0]);

    private static float SpeedOf(MotionClip gait) => gait.Travel.Length() / gait.Seconds;
}
