/*
 * Takes fields off the front of received bytes, each read passing through Take, which moves the
 * start of the rest forward. Nothing marks what a field is, so reads must follow the order of the
 * writes. The position lives in the struct, so it is handed on by ref; a copy would advance alone.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;

namespace Verdane.Protocol;

/// <summary>Reads what a <see cref="WireWriter"/> wrote. Anything truncated or out of range throws a <see cref="WireException"/>.</summary>
public ref struct WireReader(ReadOnlySpan<byte> bytes)
{
    private ReadOnlySpan<byte> rest = bytes;

    public readonly bool IsAtEnd => rest.IsEmpty;

    public readonly int BytesLeft => rest.Length;

    public byte Byte() => Take(1)[0];

    public bool Bool() => Byte() != 0;

    /// <summary>Reads a member of a one-byte enumeration.</summary>
    public T Choice<T>() where T : unmanaged, Enum
    {
        var choice = Unsafe.BitCast<byte, T>(Byte());
        return Enum.IsDefined(choice) ? choice : throw new WireException($"{choice} is no {typeof(T).Name}");
    }

    /// <summary>
    /// Each byte brings seven bits, lowest first, and one below 0x80 ends the number: 0xAC 0x02
    /// gives 44 + (2 &lt;&lt; 7) = 300. A fifth byte that does not end it throws.
    /// </summary>
    public uint Unsigned()
    {
        uint value = 0;
        for (var shift = 0; shift < 32; shift += 7)
        {
            var next = Byte();
            value |= (uint)(next & 0x7F) << shift;
            if (next < 0x80)
                return value;
        }

        throw new WireException("a number is too long");
    }

    public int Count(int limit)
    {
        var count = Unsigned();
        // Compared before the cast, so a count above int.MaxValue is refused instead of turning
        // negative.
        return count <= limit ? (int)count : throw new WireException($"{count} is over the limit of {limit}");
    }

    public int Signed()
    {
        var folded = Unsigned();
        // The lowest bit holds the sign: 4 gives 2, and 3 gives 1 ^ -1 = -2.
        return (int)(folded >> 1) ^ -(int)(folded & 1);
    }

    public float Float()
    {
        var value = BinaryPrimitives.ReadSingleLittleEndian(Take(sizeof(float)));
        return float.IsFinite(value) ? value : throw new WireException("a number is not finite");
    }

    public Guid Token() => new(Take(16));

    public string Name() => Text(Limits.NameLength);

    public string Text(int maxLength)
    {
        const int MostBytesInChar = 3;
        // A char takes at most three bytes in UTF-8, which bounds the block before it is decoded.
        var text = Encoding.UTF8.GetString(Block(maxLength * MostBytesInChar));
        return text.Length <= maxLength ? text : throw new WireException($"a text is longer than {maxLength} characters");
    }

    public ReadOnlySpan<byte> Block(int maxBytes) => Take(Count(maxBytes));

    public int[] Words()
    {
        // A word takes at least one byte, so the bytes left bound the array before it is
        // allocated.
        var words = new int[Count(Math.Min(Limits.WordsInObject, rest.Length))];
        for (var i = 0; i < words.Length; i++)
            words[i] = Signed();

        return words;
    }

    private ReadOnlySpan<byte> Take(int count)
    {
        if (count > rest.Length)
            throw new WireException("the message is cut short");

        var taken = rest[..count];
        rest = rest[count..];
        return taken;
    }
}
