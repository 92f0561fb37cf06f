/*
 * Looks up the loaded asset of type T on the first read of Instance and keeps it, under a lock. If
 * none is loaded it throws and keeps nothing, so a later read searches again.
 */
namespace Verdane.Game.Foundation;

/// <summary>The base of data assets that exist once in a build.</summary>
public abstract class AssetSingleton<T> : DataAsset where T : AssetSingleton<T>
{
    private static readonly Lock ObjectLock = new();
    private static T? instance;

    public static T Instance
    {
        get
        {
            lock (ObjectLock)
                return instance ??= LookUp();
        }
    }

    /// <summary>
    /// Stays false until Instance has been read successfully, even when the asset is loaded.
    /// </summary>
    public static bool HasInstance => instance is not null;

    private static T LookUp()
    {
        var assets = Loaded<T>();
        // Duplicates are logged, and the first one is used.
        if (assets.Count > 1)
            Log.Error($"There are too many data assets of the type {typeof(T).Name}.");
        return assets.FirstOrDefault() ?? throw new InvalidOperationException($"This build has loaded no {typeof(T).Name}.");
    }
}
