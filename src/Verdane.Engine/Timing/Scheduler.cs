/*
 * Lists the unfinished routines and delayed calls and polls them when the host calls Resume for a
 * phase or FireCalls. Start runs a routine to its first wait at once and lists it only if it is
 * still running. Both walks fix their count first and remove entries only afterwards, so that
 * callbacks can start, stop or cancel things meanwhile.
 */
namespace Verdane.Engine.Timing;

/// <summary>Resumes the routines and fires the delayed calls of the running host.</summary>
internal sealed class Scheduler
{
    private readonly List<Routine> routines = [];
    private readonly List<DelayedCall> calls = [];

    public Scheduler() => Current = this;

    public static Scheduler Current { get => field ?? throw new InvalidOperationException("No engine host is running."); private set; }

    public Routine Start(Component? owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (owner is not null && (owner.IsDestroyed || !owner.Object.IsActiveInHierarchy))
        {
            Log.Error("A routine cannot start on an inactive object.", owner);
            // Stopping completes the routine, so whoever yields it goes on instead of waiting
            // forever.
            routine.Stop();
            return routine;
        }

        routine.Step(firstTest: false);
        if (routine.IsRunning)
            routines.Add(routine);
        return routine;
    }

    public DelayedCall Call(Component owner, Action action, float delay, float? interval)
    {
        var call = new DelayedCall(owner, action, delay, interval);
        calls.Add(call);
        return call;
    }

    public void CancelCalls(Component owner)
    {
        // Cancelling only marks the calls, so the list stays intact when an action does this
        // during FireCalls.
        foreach (var call in calls)
        {
            if (call.Owner == owner)
                call.Cancel();
        }
    }

    public void Resume(WaitKind phase)
    {
        // A routine started during the walk has already run to its first wait; it is polled from
        // the next Resume on.
        for (int index = 0, count = routines.Count; index < count; index++)
        {
            // Read before the poll, since a routine that ends in it has no steps left to report.
            var steps = routines[index].Steps;
            routines[index].Poll(phase);
            if (steps is not null)
                FrameWatch.Tell(steps, "routine");
        }

        if (phase == WaitKind.EndOfFrame)
            routines.RemoveAll(static routine => !routine.IsRunning);
    }

    public void FireCalls()
    {
        for (int index = 0, count = calls.Count; index < count; index++)
        {
            calls[index].Poll();
            FrameWatch.Tell(calls[index].Owner, "delayed call");
        }

        calls.RemoveAll(static call => !call.IsPending);
    }
}
