using System.Diagnostics;

namespace Verdane.Engine.Scenes;

/// <summary>A scene load that runs across frames.</summary>
public sealed class SceneLoad : Operation
{
    /// <summary>Where <see cref="Operation.Progress"/> stops while activation is held.</summary>
    public const float ReadyProgress = 0.9f;

    private const float BuildMillisecondsPerFrame = 60;

    private readonly Task preparation;
    private Queue<Action>? steps;
    private volatile float prepared;

    internal SceneLoad(SceneDefinition definition, SceneLoadMode mode)
    {
        Definition = definition;
        Mode = mode;
        Scene = new Scene(definition.Name);
        preparation = definition.Prepare is { } prepare ? Task.Run(() => prepare(share => prepared = share)) : Task.CompletedTask;
    }

    public Scene Scene { get; }

    public SceneLoadMode Mode { get; }

    /// <summary>While true the load stops short of replacing anything.</summary>
    public bool HoldActivation { get; set; }

    internal SceneDefinition Definition { get; }

    /// <summary>True when the scene may be built now.</summary>
    internal bool Advance()
    {
        if (Progress >= ReadyProgress)
            return !HoldActivation;

        // Virtual time would race ahead of real work, and every time-out in the game would fire.
        if (preparation.IsCompleted || App.Options.VirtualClock)
        {
            preparation.GetAwaiter().GetResult();
            if (TakeSteps())
                Progress = ReadyProgress;
        }
        else
        {
            Progress = Math.Max(Progress, Scalar.Clamp01(prepared) * (ReadyProgress - 0.01f));
        }

        return false;
    }

    internal void Finish() => Complete();

    /// <summary>True when none is left.</summary>
    private bool TakeSteps()
    {
        steps ??= new Queue<Action>(Definition.Steps(Scene));
        var start = Stopwatch.GetTimestamp();
        while (steps.TryDequeue(out var step))
        {
            Stage.Current.BuildInto(Scene, step);
            if (!App.Options.VirtualClock && Stopwatch.GetElapsedTime(start).TotalMilliseconds > BuildMillisecondsPerFrame)
                break;
        }

        return steps.Count == 0;
    }
}
