/*
 * Copies a value's memory into whole words and back without converting it.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Verdane.Engine.Net;

/// <summary>Integers, enumerations and plain structs, byte for byte.</summary>
public sealed class PlainCodec<T> : NetCodec<T> where T : unmanaged
{
    public static PlainCodec<T> Instance { get; } = new();

    public override int Size => (Unsafe.SizeOf<T>() + sizeof(int) - 1) / sizeof(int);

    public override void Write(Span<int> words, T value)
    {
        // A value of 5 bytes takes (5 + 3) / 4 = 2 words, and this keeps leftovers out of the 3
        // unused bytes.
        words[^1] = 0;
        MemoryMarshal.Write(MemoryMarshal.AsBytes(words), in value);
    }

    public override T Read(ReadOnlySpan<int> words, NetRunner runner) => MemoryMarshal.Read<T>(MemoryMarshal.AsBytes(words));
}
