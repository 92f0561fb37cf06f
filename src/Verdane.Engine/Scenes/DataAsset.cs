using System.Collections.Concurrent;

namespace Verdane.Engine.Scenes;

/// <summary>Shared data that outlives scenes. Content makes each one once and keeps it in a static field.</summary>
public abstract class DataAsset
{
    private static readonly WeakRegistry<DataAsset> Registry = new();
    private static readonly ConcurrentQueue<DataAsset> Unannounced = new();

    protected DataAsset()
    {
        AssetName = GetType().Name;
        Registry.Add(this);
        Unannounced.Enqueue(this);
    }

    public string AssetName { get; set; }

    /// <summary>The assets of a type that exist so far, copies aside, oldest first.</summary>
    public static List<T> Loaded<T>() where T : DataAsset => [.. Registry.ToList().OfType<T>()];

    public override string ToString() => AssetName;

    /// <summary>Once its fields are set: before the next object wakes or the next frame begins. A copy gets it at once.</summary>
    protected internal virtual void OnLoaded() { }

    internal static void AnnounceLoaded()
    {
        while (Unannounced.TryDequeue(out var asset))
            Callbacks.Run(static loaded => loaded.OnLoaded(), asset, asset);
    }
}
