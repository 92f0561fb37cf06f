using System.Runtime.CompilerServices;

namespace Verdane.Engine.Timing;

/// <summary>Work that ends on a later frame. A routine can yield it and a task can await it.</summary>
public abstract class Operation
{
    public bool IsDone { get; private set; }

    public float Progress { get; protected set; }

    public TaskAwaiter GetAwaiter() => ((Wait)this).GetAwaiter();

    protected void Complete()
    {
        IsDone = true;
        Progress = 1;
    }
}
