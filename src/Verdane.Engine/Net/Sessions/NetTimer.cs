namespace Verdane.Engine.Net;

/// <summary>A moment on the room's clock, the same for every peer. The default value is a timer that was never started.</summary>
public readonly record struct NetTimer(int EndTick)
{
    public static NetTimer None => default;

    /// <summary>True once started, also after it has expired.</summary>
    public bool IsSet => EndTick > 0;

    public static NetTimer After(NetRunner runner, float seconds) =>
        new((int)Math.Max(1, runner.Tick + Math.Ceiling(seconds / NetRunner.TickSeconds)));

    public bool HasExpired(NetRunner runner) => IsSet && runner.Tick >= EndTick;

    /// <summary>Zero when it has expired or is not set.</summary>
    public float SecondsLeft(NetRunner runner) => Math.Max(0, EndTick - runner.Tick) * NetRunner.TickSeconds;
}
