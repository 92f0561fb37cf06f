namespace Verdane.Engine.Scenes;

/// <summary>How to build a scene. The function runs on a sleeping scene, which then wakes as a whole.</summary>
public sealed class SceneDefinition(string name, Action<Scene> build)
{
    public string Name { get; } = name;

    /// <summary>Slow work that touches no scene object. It runs on a worker thread before the build and reports from 0 to 1.</summary>
    public Action<Action<float>>? Prepare { get; init; }

    /// <summary>Builds the scene apart from the stage and leaves it asleep, to be looked at.</summary>
    public Scene BuildDormant()
    {
        Prepare?.Invoke(static _ => { });
        var scene = new Scene(Name);
        Build(scene);
        return scene;
    }

    internal void Build(Scene scene) => build(scene);
}
