using System.Security.Cryptography;
using System.Text;

namespace Verdane.Engine.Storage;

/// <summary>Keeps what is slow to generate, one file a name. Safe on any thread; a stale or damaged entry is made again.</summary>
public static class DiskCache
{
    private const int HashLength = SHA256.HashSizeInBytes;

    /// <param name="name">The entry's file name.</param>
    /// <param name="inputs">Whatever the result depends on, the generating code included: see <see cref="CodeVersion"/>.</param>
    /// <param name="generate">Makes the bytes when no sound entry for these inputs is stored.</param>
    public static byte[] GetOrCreate(string name, string inputs, Func<byte[]> generate)
    {
        var path = Path.Combine(App.CacheFolder, name + ".bin");
        if (Read(path, inputs) is { } stored)
            return stored;

        var contents = generate();
        try
        {
            AtomicFile.Write(path, [.. Seal(inputs, contents), .. contents]);
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Warning($"Could not cache {name}: {exception.Message}");
        }

        return contents;
    }

    /// <summary>Changes whenever the assembly that holds the type does.</summary>
    public static string CodeVersion(Type generator) => generator.Module.ModuleVersionId.ToString("N");

    private static byte[]? Read(string path, string inputs)
    {
        try
        {
            var file = File.Exists(path) ? File.ReadAllBytes(path) : [];
            var isSound = file.Length >= HashLength && file.AsSpan(0, HashLength).SequenceEqual(Seal(inputs, file.AsSpan(HashLength)));
            return isSound ? file[HashLength..] : null;
        }
        catch (Exception exception) when (AtomicFile.IsStorageFault(exception))
        {
            Log.Warning($"Could not read {path}: {exception.Message}");
            return null;
        }
    }

    private static byte[] Seal(string inputs, ReadOnlySpan<byte> contents) => HMACSHA256.HashData(Encoding.UTF8.GetBytes(inputs), contents);
}
