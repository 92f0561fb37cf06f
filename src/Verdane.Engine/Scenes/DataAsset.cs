namespace Verdane.Engine.Scenes;

/// <summary>Shared data that outlives scenes. Content makes each one once and keeps it in a static field.</summary>
public abstract class DataAsset
{
    private static readonly WeakRegistry<DataAsset> Registry = new();

    protected DataAsset()
    {
        AssetName = GetType().Name;
        Registry.Add(this);
    }

    public string AssetName { get; set; }

    /// <summary>The assets of a type that exist so far, copies aside, oldest first.</summary>
    public static List<T> Loaded<T>() where T : DataAsset => [.. Registry.ToList().OfType<T>()];

    public override string ToString() => AssetName;
}
