namespace Verdane.Engine.Scenes;

/// <summary>Names an asset that is made when first asked for and dropped when its last load is released.</summary>
public sealed class AssetReference<T>(string id, Func<T> make) where T : class
{
    private T? asset;
    private int users;

    public string Id { get; } = id;

    /// <summary>The load is done on a later frame. Release it when the asset is no longer needed.</summary>
    public AssetLoad<T> Load() => new(this);

    internal T Acquire()
    {
        users++;
        return asset ??= make();
    }

    internal void Release()
    {
        if (--users == 0)
            asset = null;
    }
}
