namespace Verdane.Engine.Timing;

/// <summary>Work that ends on a later frame. A routine can yield it.</summary>
public abstract class Operation
{
    public bool IsDone { get; private set; }

    public float Progress { get; protected set; }

    protected void Complete()
    {
        IsDone = true;
        Progress = 1;
    }
}
