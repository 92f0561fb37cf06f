namespace Verdane.Engine.Scenes;

/// <summary>How to build a scene. The function runs on a sleeping scene, which then wakes as a whole.</summary>
public sealed class SceneDefinition(string name, Action<Scene>? build = null)
{
    public string Name { get; } = name;

    /// <summary>Slow work that touches no scene object. It runs on a worker thread before the build and reports from 0 to 1.</summary>
    public Action<Action<float>>? Prepare { get; init; }

    /// <summary>
    /// The build of a large scene, in steps. A load spreads them over frames while the scenes that it replaces still run, so that a
    /// loading screen keeps moving. They come before the build function.
    /// </summary>
    public Func<Scene, IEnumerable<Action>> Steps { get; init; } = static _ => [];

    /// <summary>Builds the scene apart from the stage and leaves it asleep, to be looked at.</summary>
    public Scene BuildDormant()
    {
        Prepare?.Invoke(static _ => { });
        var scene = new Scene(Name);
        foreach (var step in Steps(scene))
            step();
        Build(scene);
        return scene;
    }

    internal void Build(Scene scene) => build?.Invoke(scene);
}
