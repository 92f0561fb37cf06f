using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Verdane.Engine.Navigation;

/// <summary>A walk mesh as bytes, for caching on the machine that baked it.</summary>
public static class WalkMeshCache
{
    /// <summary>Raise it whenever the layout or the baker's output changes.</summary>
    private const int Version = 1;

    private static readonly JsonSerializerOptions AnyNumber = new() { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    /// <summary>Bakes, or reads the mesh stored under this name if it came from the same geometry and settings. Any thread.</summary>
    public static WalkMesh GetOrBake(string name, WalkGeometry geometry, WalkSettings? settings = null)
    {
        var triangles = Convert.ToHexString(SHA256.HashData(MemoryMarshal.AsBytes(geometry.Triangles)));
        var inputs = $"{Version} {JsonSerializer.Serialize(settings, AnyNumber)} {triangles}";
        return FromBytes(DiskCache.GetOrCreate(name, inputs, () => ToBytes(WalkMeshBaker.Bake(geometry, settings))));
    }

    public static byte[] ToBytes(WalkMesh mesh)
    {
        using var stream = new MemoryStream();
        Write(stream, [Version]);
        Write(stream, [mesh.Grid]);
        Write(stream, mesh.FirstPatches);
        Write(stream, mesh.Patches);
        Write(stream, mesh.Gates);
        Write(stream, mesh.Heights);
        return stream.ToArray();
    }

    /// <exception cref="InvalidDataException">The bytes are cut short or of another version.</exception>
    public static WalkMesh FromBytes(ReadOnlySpan<byte> bytes)
    {
        if (Read<int>(ref bytes) is not [Version] || Read<TileGrid>(ref bytes) is not [var grid])
            throw new InvalidDataException("Not a walk mesh of this version.");

        return new WalkMesh(grid, Read<int>(ref bytes), Read<Patch>(ref bytes), Read<Gate>(ref bytes), Read<float>(ref bytes));
    }

    private static void Write<T>(Stream stream, T[] items)
        where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(items.AsSpan());
        stream.Write(BitConverter.GetBytes(bytes.Length));
        stream.Write(bytes);
    }

    private static T[] Read<T>(ref ReadOnlySpan<byte> bytes)
        where T : unmanaged
    {
        if (!MemoryMarshal.TryRead(bytes, out int length) || length < 0 || length > bytes.Length - sizeof(int))
            throw new InvalidDataException("The walk mesh is cut short.");

        var items = MemoryMarshal.Cast<byte, T>(bytes.Slice(sizeof(int), length)).ToArray();
        bytes = bytes[(sizeof(int) + length)..];
        return items;
    }
}
