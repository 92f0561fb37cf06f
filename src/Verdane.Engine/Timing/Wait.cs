using System.Runtime.CompilerServices;

namespace Verdane.Engine.Timing;

/// <summary>What a routine yields, or a task awaits. A plain value without progress: keep it, share it or make it anew.</summary>
public readonly struct Wait
{
    private Wait(WaitKind kind, float duration = 0, object? subject = null)
    {
        Kind = kind;
        Duration = duration;
        Subject = subject;
    }

    /// <summary>Resumes in the next frame, after the frame hooks.</summary>
    public static Wait Frame => default;

    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);

    public static Wait PhysicsStep => new(WaitKind.PhysicsStep);

    internal WaitKind Kind { get; }

    internal float Duration { get; }

    internal object? Subject { get; }

    /// <summary>Scaled seconds, and at least one frame.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    /// <summary>Does not wait at all if the condition already holds.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, subject: condition);

    public static Wait While(Func<bool> condition) => new(WaitKind.While, subject: condition);

    public static Wait For(Task task) => new(WaitKind.Task, subject: task);

    /// <summary>Runs other steps as part of this routine, so that they stop with it.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(WaitKind.Steps, subject: steps);

    /// <summary>Waits for a load or another routine; for one frame when there is none.</summary>
    public static implicit operator Wait(Operation? operation) => operation is null ? Frame : new(WaitKind.Operation, subject: operation);

    /// <summary>A wait that belongs to no object: test that yours still exists afterwards.</summary>
    public TaskAwaiter GetAwaiter()
    {
        var source = new TaskCompletionSource();
        Scheduler.Current.Start(null, Signal(this, source));
        return source.Task.GetAwaiter();
    }

    private static IEnumerator<Wait> Signal(Wait wait, TaskCompletionSource source)
    {
        yield return wait;
        source.SetResult();
    }
}
