using System.Runtime.CompilerServices;

namespace Verdane.Scenarios;

/// <summary>
/// Follows every scene that is unloaded from now on. Whatever still refers to one of its objects keeps most of the map in memory.
/// </summary>
internal sealed class LeftScenes
{
    private readonly List<WeakReference<Scene>> scenes = [];

    public LeftScenes() => Stage.Unloaded += scene => scenes.Add(new WeakReference<Scene>(scene));

    /// <summary>The names of those that something holds on to. Each scene is asked about once.</summary>
    public List<string> TakeHeld()
    {
        // A thread that is about to end may still have one on its stack.
        var held = NamesOfHeld();
        for (var attempt = 0; attempt < 50 && held.Count > 0; attempt++)
        {
            Thread.Sleep(100);
            held = NamesOfHeld();
        }

        scenes.Clear();
        return held;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private List<string> NamesOfHeld()
    {
        GC.Collect();
        return [.. scenes.Select(scene => scene.TryGetTarget(out var held) ? held.Name : null).OfType<string>()];
    }
}
