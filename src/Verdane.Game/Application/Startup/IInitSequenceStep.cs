namespace Verdane.Game.Application;

/// <summary>A step of start-up. It reports only through <see cref="StepState"/>, which the runner polls on the main thread.</summary>
public interface IInitSequenceStep
{
    InitSequenceStepState StepState { get; }

    ErrorType ErrorType { get; }

    bool CanRetryStep { get; }

    /// <summary>A task that has not been started is started on a worker thread.</summary>
    Task RunStep();

    /// <summary>Called once the step is Successful; leaves it Completed, or Failed after all.</summary>
    void FinishUpOnMainThread();
}
