namespace Verdane.Engine.Scenes;

/// <summary>A scene load that runs across frames.</summary>
public sealed class SceneLoad : Operation
{
    /// <summary>Where <see cref="Operation.Progress"/> stops while activation is held.</summary>
    public const float ReadyProgress = 0.9f;

    private readonly Task preparation;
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
            Progress = ReadyProgress;
        }
        else
        {
            Progress = Math.Max(Progress, Scalar.Clamp01(prepared) * (ReadyProgress - 0.01f));
        }

        return false;
    }

    internal void Finish() => Complete();
}
