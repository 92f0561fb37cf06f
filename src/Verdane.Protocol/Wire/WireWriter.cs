using System.Buffers.Binary;
using System.Text;

namespace Verdane.Protocol;

/// <summary>A growing buffer that messages are written into, back to back. Integers take as few bytes as they need.</summary>
public sealed class WireWriter
{
    private byte[] buffer = new byte[256];

    public int Length { get; private set; }

    public ReadOnlySpan<byte> Written => buffer.AsSpan(0, Length);

    public WireWriter Clear()
    {
        Length = 0;
        return this;
    }

    public WireWriter Begin(ToRelay message) => Byte((byte)message);

    public WireWriter Begin(FromRelay message) => Byte((byte)message);

    public WireWriter Byte(byte value)
    {
        Extend(1)[0] = value;
        return this;
    }

    public WireWriter Bool(bool value) => Byte(value ? (byte)1 : (byte)0);

    public WireWriter Unsigned(uint value)
    {
        for (; value >= 0x80; value >>= 7)
            Byte((byte)(value | 0x80));

        return Byte((byte)value);
    }

    public WireWriter Count(int value) => Unsigned((uint)value);

    /// <summary>Keeps the sign in the lowest bit, so that small negative numbers are short too.</summary>
    public WireWriter Signed(int value) => Unsigned((uint)((value << 1) ^ (value >> 31)));

    public WireWriter Float(float value)
    {
        BinaryPrimitives.WriteSingleLittleEndian(Extend(sizeof(float)), value);
        return this;
    }

    public WireWriter Token(Guid value)
    {
        value.TryWriteBytes(Extend(16));
        return this;
    }

    public WireWriter Name(string value) => Text(value, Limits.NameLength);

    /// <summary>Cuts the text to the length that its reader accepts.</summary>
    public WireWriter Text(ReadOnlySpan<char> value, int maxLength = int.MaxValue)
    {
        value = value[..Math.Min(value.Length, maxLength)];
        var length = Encoding.UTF8.GetByteCount(value);
        Count(length);
        Encoding.UTF8.GetBytes(value, Extend(length));
        return this;
    }

    /// <summary>Writes the bytes with their length in front.</summary>
    public WireWriter Block(ReadOnlySpan<byte> bytes) => Count(bytes.Length).Raw(bytes);

    public WireWriter Raw(ReadOnlySpan<byte> bytes)
    {
        bytes.CopyTo(Extend(bytes.Length));
        return this;
    }

    public WireWriter Words(ReadOnlySpan<int> words)
    {
        Count(words.Length);
        foreach (var word in words)
            Signed(word);

        return this;
    }

    private Span<byte> Extend(int count)
    {
        if (Length + count > buffer.Length)
            Array.Resize(ref buffer, Math.Max(Length + count, buffer.Length * 2));

        Length += count;
        return buffer.AsSpan(Length - count, count);
    }
}
