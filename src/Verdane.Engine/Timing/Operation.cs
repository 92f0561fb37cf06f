using System.Runtime.CompilerServices;

namespace Verdane.Engine.Timing;

/// <summary>Work that ends on a later frame. A routine can yield it and a task can await it.</summary>
public abstract class Operation
{
    private Action? continuations;

    public bool IsDone { get; private set; }

    public float Progress { get; protected set; }

    /// <summary>Runs the action when the work ends, or at once if it has.</summary>
    public void Then(Action action)
    {
        if (IsDone)
            action();
        else
            continuations += action;
    }

    public TaskAwaiter GetAwaiter() => ((Wait)this).GetAwaiter();

    protected void Complete()
    {
        IsDone = true;
        Progress = 1;
        var waiting = continuations;
        continuations = null;
        waiting?.Invoke();
    }
}
