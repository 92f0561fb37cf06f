/*
 * Drives an iterator of waits: Step advances it until a wait holds it, and Poll steps again once
 * that wait is over. Nested steps take the iterator's place and put the outer one on the callers
 * stack, from which it returns when they end. The last step, an exception and Stop all lead to
 * Unwind, which disposes the iterators from the innermost outwards and completes the operation.
 */
namespace Verdane.Engine.Timing;

/// <summary>Steps that run across frames. It is done when they end, throw or are stopped.</summary>
public sealed class Routine : Operation
{
    private readonly Component? owner;
    private IEnumerator<Wait>? steps;
    private Stack<IEnumerator<Wait>>? callers;
    private Wait wait;
    private double dueTime;
    private int waitFrame;
    private bool isStepping;
    private bool isStopped;

    internal Routine(Component? owner, IEnumerator<Wait> steps)
    {
        this.owner = owner;
        this.steps = steps;
        if (owner is not null)
            (owner.Routines ??= []).Add(this);
    }

    public bool IsRunning => !isStopped;

    /// <summary>The innermost steps under way; null once it is over.</summary>
    internal IEnumerator<Wait>? Steps => steps;

    /// <summary>Runs its <c>finally</c> blocks. A routine that stops itself runs on to its next wait.</summary>
    public void Stop()
    {
        if (isStopped)
            return;
        isStopped = true;
        owner?.Routines!.Remove(this);
        // During a step the iterator is inside its own MoveNext and must not be disposed; Step
        // unwinds when it comes back.
        if (!isStepping)
            Unwind();
    }

    /// <summary>Steps on if the routine waits in this phase of the frame and its wait is over.</summary>
    internal void Poll(WaitKind phase)
    {
        // Waits for the end of the frame or a physics step are polled in their own phase. The
        // others belong to the Frame phase, and never end there in the frame in which they began.
        var waitsHere = wait.Kind is WaitKind.EndOfFrame or WaitKind.PhysicsStep
            ? wait.Kind == phase
            : phase == WaitKind.Frame && waitFrame != Time.Frame;
        if (waitsHere && !isStopped)
            Step(firstTest: true);
    }

    internal void Step(bool firstTest)
    {
        isStepping = true;
        try
        {
            if (!firstTest || IsWaitOver())
                RunToNextWait();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, owner);
            Stop();
        }

        isStepping = false;
        if (isStopped)
            Unwind();
    }

    private void RunToNextWait()
    {
        while (!isStopped)
        {
            if (!steps!.MoveNext())
            {
                // The outer steps go on at once, without losing a frame.
                if (callers is { Count: > 0 })
                    steps = callers.Pop();
                else
                    Stop();
                continue;
            }

            wait = steps.Current;
            if (wait.Kind == WaitKind.Steps)
            {
                (callers ??= new Stack<IEnumerator<Wait>>()).Push(steps);
                steps = (IEnumerator<Wait>)wait.Subject!;
                continue;
            }

            waitFrame = Time.Frame;
            dueTime = wait.Duration + (wait.Kind == WaitKind.RealSeconds ? Time.PreciseUnscaledNow : Time.PreciseNow);
            // Only a wait with a subject can be over at once. Until with a true condition runs on
            // in this frame, while Seconds(0) has no subject and holds until a later one.
            if (wait.Subject is null || !IsWaitOver())
                return;
        }
    }

    /// <summary>
    /// Kinds without a test here are over as soon as Poll lets them through. A task that failed or
    /// was cancelled counts as completed, and its exception is not thrown here.
    /// </summary>
    private bool IsWaitOver() => wait.Kind switch
    {
        WaitKind.Seconds => Time.PreciseNow >= dueTime,
        WaitKind.RealSeconds => Time.PreciseUnscaledNow >= dueTime,
        WaitKind.Until => ((Func<bool>)wait.Subject!)(),
        WaitKind.While => !((Func<bool>)wait.Subject!)(),
        WaitKind.Operation => ((Operation)wait.Subject!).IsDone,
        WaitKind.Task => ((Task)wait.Subject!).IsCompleted,
        _ => true,
    };

    private void Unwind()
    {
        for (; steps is not null; steps = callers is { Count: > 0 } ? callers.Pop() : null)
        {
            // Each iterator has its own try, so a finally block that throws does not keep the
            // outer ones from running theirs.
            try
            {
                steps.Dispose();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, owner);
            }
        }

        Complete();
    }
}
