using System.Buffers.Binary;
using System.Net;
using LiteNetLib.Layers;

namespace Verdane.Relay;

/// <summary>
/// Drops datagrams that no game sends, and that would cost the relay far more than they cost their sender. The transport can put many small packets
/// of its own into one, and answers each ping with a datagram.
/// </summary>
internal sealed class Gate() : PacketLayerBase(0)
{
    private const byte Ping = 4;
    private const byte Merged = 13;
    private const byte KindBits = 0x1f;
    private const byte IsFragment = 0x80;

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
    {
        if (!IsInOrder(data.AsSpan(0, length)))
            length = 0;
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length) { }

    private static bool IsInOrder(ReadOnlySpan<byte> datagram)
    {
        if (datagram.IsEmpty || (datagram[0] & KindBits) != Merged)
            return !datagram.IsEmpty && (datagram[0] & IsFragment) == 0;

        var pings = 0;
        for (var rest = datagram[1..]; rest.Length > sizeof(ushort);)
        {
            int size = BinaryPrimitives.ReadUInt16LittleEndian(rest);
            if (size == 0 || size > rest.Length - sizeof(ushort))
                return false;

            var first = rest[sizeof(ushort)];
            pings += (first & KindBits) == Ping ? 1 : 0;
            if (pings > 1 || (first & KindBits) == Merged || (first & IsFragment) != 0)
                return false;

            rest = rest[(sizeof(ushort) + size)..];
        }

        return true;
    }
}
