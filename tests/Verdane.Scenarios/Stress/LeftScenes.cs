using System.Runtime.CompilerServices;

namespace Verdane.Scenarios;

/// <summary>
/// Follows every scene that is unloaded from now on. Whatever still refers to one of its objects keeps most of the map in memory.
/// </summary>
internal sealed class LeftScenes
{
    private readonly List<WeakReference<Scene>> scenes = [];

    public LeftScenes() => Stage.Unloaded += scene => scenes.Add(new WeakReference<Scene>(scene));

    /// <summary>Those that something holds on to, each with the way to it. A scene is asked about once.</summary>
    public List<string> TakeHeld()
    {
        // A thread that is about to end may still have one on its stack.
        for (var attempt = 0; attempt < 50 && HasHeld(); attempt++)
            Thread.Sleep(100);

        var held = scenes.Select(scene => scene.TryGetTarget(out var left) ? $"{left.Name} ({HolderSearch.Describe(left)})" : null)
            .OfType<string>().ToList();
        scenes.Clear();
        return held;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private bool HasHeld()
    {
        GC.Collect();
        return scenes.Exists(static scene => scene.TryGetTarget(out _));
    }
}
