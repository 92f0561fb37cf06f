namespace Verdane.Engine.Timing;

/// <summary>The clocks of the running host, in seconds.</summary>
public static class Time
{
    /// <summary>A longer frame is a hitch: the game skips the rest rather than leap.</summary>
    public const float LongestFrame = 0.25f;

    private const float DefaultPhysicsStep = 0.02f;

    private static float frameDelta;
    private static double simulatedUntil;

    public static int Frame { get; private set; }

    /// <summary>The scaled length of this frame; inside a physics step, the step's.</summary>
    public static float Delta { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>Scaled time at the start of this frame.</summary>
    public static float Now => (float)PreciseNow;

    public static double PreciseNow { get; private set; }

    /// <summary>Unscaled time at the start of this frame, hitches included.</summary>
    public static float UnscaledNow => (float)PreciseUnscaledNow;

    public static double PreciseUnscaledNow { get; private set; }

    /// <summary>
    /// Unscaled time that skips the rest of a hitch, as the game does. Time a gesture by it, or somebody's patience: in a hitch nobody gets
    /// anything done.
    /// </summary>
    public static float SteadyNow => (float)PreciseSteadyNow;

    public static double PreciseSteadyNow { get; private set; }

    public static float SteadyDelta { get; private set; }

    /// <summary>Time since the host started, read now. Safe on any thread.</summary>
    public static double RealNow => RealClock?.Invoke() ?? PreciseUnscaledNow;

    public static float Scale { get; set => field = Math.Max(0, value); } = 1;

    public static float PhysicsStep { get; set => field = Math.Max(0.001f, value); } = DefaultPhysicsStep;

    /// <summary>How far this frame is between the last physics step and the next, from 0 to 1.</summary>
    public static float PhysicsBlend => Scalar.Clamp01((float)(PreciseNow - simulatedUntil) / PhysicsStep);

    /// <summary>How far through this frame the running physics step ends, from 0 to 1.</summary>
    public static float StepProgress =>
        frameDelta > 0 ? Scalar.Clamp01(1 - (float)(PreciseNow - simulatedUntil) / frameDelta) : 1;

    /// <summary>The source of <see cref="UtcNow"/>.</summary>
    public static Func<DateTime> UtcClock { get; set; } = SystemUtc;

    public static DateTime UtcNow => UtcClock();

    public static DateTime LocalNow => UtcNow.ToLocalTime();

    private static Func<double>? RealClock { get; set; }

    internal static void Reset(bool virtualClock)
    {
        Frame = 0;
        Delta = UnscaledDelta = SteadyDelta = frameDelta = 0;
        PreciseNow = PreciseUnscaledNow = PreciseSteadyNow = simulatedUntil = 0;
        Scale = 1;
        PhysicsStep = DefaultPhysicsStep;

        var watch = System.Diagnostics.Stopwatch.StartNew();
        var started = SystemUtc();
        RealClock = virtualClock ? null : () => watch.Elapsed.TotalSeconds;
        UtcClock = virtualClock ? () => started.AddSeconds(PreciseUnscaledNow) : SystemUtc;
    }

    internal static void BeginFrame(float elapsed)
    {
        Frame++;
        UnscaledDelta = elapsed;
        PreciseUnscaledNow += elapsed;
        SteadyDelta = Math.Min(elapsed, LongestFrame);
        PreciseSteadyNow += SteadyDelta;
        Delta = frameDelta = SteadyDelta * Scale;
        PreciseNow += frameDelta;
    }

    /// <summary>Enters the next physics step if one is due, else returns to the frame's own time.</summary>
    internal static bool NextPhysicsStep()
    {
        // The margin keeps rounding from dropping a step when frames and steps have the same length.
        var isDue = simulatedUntil + PhysicsStep <= PreciseNow + 1e-6;
        Delta = isDue ? PhysicsStep : frameDelta;
        if (isDue)
            simulatedUntil += PhysicsStep;
        return isDue;
    }

    private static DateTime SystemUtc() => TimeProvider.System.GetUtcNow().UtcDateTime;
}
