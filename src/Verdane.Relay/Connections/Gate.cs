using System.Buffers.Binary;
using System.Net;
using LiteNetLib.Layers;

namespace Verdane.Relay;

/// <summary>
/// Drops datagrams that no game sends, and that would cost the relay far more than they cost their sender. The transport puts small packets of its
/// own into one datagram. It answers each ping among them with a datagram, and stops reading for a round where it finds a second such parcel inside.
/// What games have cut into pieces, it would keep until the last one comes.
/// </summary>
internal sealed class Gate() : PacketLayerBase(0)
{
    private const byte Ping = 4;
    private const byte Pong = 5;
    private const byte Merged = 13;
    private const byte KindBits = 0x1f;
    private const byte IsPiece = 0x80;

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
    {
        if (!IsInOrder(data.AsSpan(0, length)))
            length = 0;
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length) { }

    private static bool IsInOrder(ReadOnlySpan<byte> datagram)
    {
        if (datagram.IsEmpty || (datagram[0] & KindBits) != Merged)
            return datagram is [< IsPiece, ..];

        var pings = 0;
        for (var rest = datagram[1..]; !rest.IsEmpty;)
        {
            if (!BinaryPrimitives.TryReadUInt16LittleEndian(rest, out var size) || size == 0 || size > rest.Length - sizeof(ushort))
                return false;

            // Up to the pong come the kinds that games merge: what they say, and what keeps the connection going.
            var first = rest[sizeof(ushort)];
            pings += (first & KindBits) == Ping ? 1 : 0;
            if (pings > 1 || (first & KindBits) > Pong || first >= IsPiece)
                return false;

            rest = rest[(sizeof(ushort) + size)..];
        }

        return true;
    }
}
