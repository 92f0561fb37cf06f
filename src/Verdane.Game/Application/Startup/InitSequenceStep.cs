namespace Verdane.Game.Application;

/// <summary>The usual start-up step: it works on the main thread, is not retried and has nothing to finish up.</summary>
public abstract class InitSequenceStep : Component, IInitSequenceStep
{
    private volatile InitSequenceStepState stepState;

    public InitSequenceStepState StepState
    {
        get => stepState;
        protected set => stepState = value;
    }

    public abstract ErrorType ErrorType { get; }

    public virtual bool CanRetryStep => false;

    public virtual Task RunStep()
    {
        StepState = InitSequenceStepState.Running;
        Run();
        return Task.CompletedTask;
    }

    public virtual void FinishUpOnMainThread() => StepState = InitSequenceStepState.Completed;

    /// <summary>Starts the work. A step with nothing to wait for succeeds here.</summary>
    protected virtual void Run() => StepState = InitSequenceStepState.Successful;
}
