/*
 * Takes the groups in stepsOrder one after another: Begin starts each step of a group, and
 * InitSequenceLoop waits until runningSteps is empty before it moves on. OnFrame polls the running
 * steps and hands those that are Successful or Failed to StepEnded, which finishes, retries or
 * gives up on them. A step that fails for good stays in runningSteps, so the loop reaches neither
 * the next group nor OnFinishInitSequence.
 */
namespace Verdane.Game.Application;

/// <summary>Runs the start-up steps: those of a group together, and the next group when all of them have ended.</summary>
public sealed class InitSequenceController : SceneSingleton<InitSequenceController>
{
    internal List<AggregatedSequenceSteps> stepsOrder = [];

    private readonly List<IInitSequenceStep> runningSteps = [];
    private bool hasFailedForGood;

    public event Action? OnStartInitSequence;

    public event Action? OnFinishInitSequence;

    public event Action<ErrorType>? OnFailedInitSequence;

    public bool InitSequenceCompleted { get; private set; }

    /// <summary>How the log and analytics name a step.</summary>
    public static string Describe(IInitSequenceStep step) => $"{(step as Component)?.Object.Name} ({step.GetType().Name})";

    protected override void OnStart() => RunSteps();

    protected override void OnFrame()
    {
        // Iterates over a copy, because StepEnded may remove the step from runningSteps.
        foreach (var step in runningSteps.ToArray())
        {
            if (!hasFailedForGood && step.StepState is InitSequenceStepState.Successful or InitSequenceStepState.Failed)
                StepEnded(step);
        }
    }

    private static void Run(IInitSequenceStep step)
    {
        var task = step.RunStep();
        // Starting a task that is running or completed throws, so only one still in Created, such
        // as LoadSaveStep's, is started here.
        if (task.Status == TaskStatus.Created)
            task.Start(TaskScheduler.Default);
    }

    private void RunSteps()
    {
        OnStartInitSequence?.Invoke();
        StartRoutine(InitSequenceLoop());
    }

    private IEnumerator<Wait> InitSequenceLoop()
    {
        foreach (var group in stepsOrder)
        {
            foreach (var step in group.Steps)
                Begin(step);
            yield return Wait.While(() => runningSteps.Count > 0);
        }

        yield return Wait.Frame;
        Log.Info("Finish Init Sequence");
        InitSequenceCompleted = true;
        OnFinishInitSequence?.Invoke();
    }

    private void Begin(IInitSequenceStep? step)
    {
        // A null entry is logged and skipped, and does not hold up its group.
        if (step is null)
        {
            Log.Error("Init step is null!");
            return;
        }

        AnalyticsController.SendGameInitSequenceStarted(step);
        // A step that is already Completed is neither run again nor waited for.
        if (step.StepState == InitSequenceStepState.Completed)
            return;
        Log.Info($"Start Init Step {Describe(step)}");
        runningSteps.Add(step);
        Run(step);
    }

    private void StepEnded(IInitSequenceStep step)
    {
        Log.Info($"Finish Init Step {Describe(step)} with result {step.StepState}");
        AnalyticsController.SendGameInitSequenceCompleted(step, step.StepState);
        if (step.StepState == InitSequenceStepState.Successful)
            step.FinishUpOnMainThread();

        // A step can still fail while it finishes up, and the game must not go on without what it was to bring.
        if (step.StepState != InitSequenceStepState.Failed)
        {
            runningSteps.Remove(step);
            return;
        }

        Log.Error($"Init step failed: {Describe(step)}");
        // A retried step stays in runningSteps, so its group keeps waiting and OnFrame picks up
        // the next result.
        if (step.CanRetryStep)
        {
            Run(step);
            return;
        }

        // Stops OnFrame from handling this step again on the next frame, and its group's other
        // steps too, so the failure is announced once.
        hasFailedForGood = true;
        OnFailedInitSequence?.Invoke(step.ErrorType);
    }

    /// <summary>Steps that run together.</summary>
    public sealed class AggregatedSequenceSteps(params IInitSequenceStep?[] steps)
    {
        public IReadOnlyList<IInitSequenceStep?> Steps { get; } = steps;
    }
}
