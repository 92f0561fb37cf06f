namespace Verdane.Engine.Scenes;

/// <summary>Names an asset that a spare core makes when it is first asked for. It is dropped when its last load is released.</summary>
public sealed class AssetReference<T>(string id, Func<T> make) where T : class
{
    private Task<T>? asset;
    private int users;

    public string Id { get; } = id;

    /// <summary>The load is done on a later frame. Release it when the asset is no longer needed.</summary>
    public AssetLoad<T> Load() => new(this);

    internal Task<T> Acquire()
    {
        users++;
        return asset ??= Task.Run(make);
    }

    internal void Release()
    {
        if (--users == 0)
            asset = null;
    }
}
