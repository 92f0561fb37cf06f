namespace Verdane.Game.Application;

/// <summary>One step of making a map ready for play.</summary>
public abstract class MapInitializationStep : Component, IMapInitializationSequenceStep
{
    public event Action? Completed;

    public bool IsCompleted { get; protected set; }

    public abstract void Initialize();

    public virtual void Run() { }

    protected void Complete()
    {
        IsCompleted = true;
        Completed?.Invoke();
    }
}
