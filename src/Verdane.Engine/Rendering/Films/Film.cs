namespace Verdane.Engine.Rendering;

/// <summary>A timed sequence that the engine draws, where another game would play a video.</summary>
/// <param name="build">Builds what is shown under the given object, and returns the function that poses it for a time in seconds.</param>
public sealed class Film(string name, float seconds, Func<SceneObject, Action<float>> build)
{
    public string Name { get; } = name;

    public float Seconds { get; } = seconds;

    public SoundClip? Sound { get; init; }

    public Action<float> Build(SceneObject root) => build(root);
}
