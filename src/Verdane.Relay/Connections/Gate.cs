using System.Buffers.Binary;
using System.Net;
using LiteNetLib;
using LiteNetLib.Layers;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Drops datagrams that no game sends, and that would cost the relay far more than they cost their sender. The transport puts small packets of its
/// own into one datagram. It answers each ping among them with a datagram, and stops reading for a round where it finds a second such parcel inside.
/// What games have cut into pieces, it would keep until the last one comes.
/// </summary>
/// <param name="countersigns">What whoever wants to be let in has to repeat.</param>
/// <param name="connected">Where the games are that have been let in.</param>
internal sealed class Gate(Countersigns countersigns, IReadOnlySet<IPEndPoint> connected) : PacketLayerBase(0)
{
    private const byte Ping = 4;
    private const byte Pong = 5;
    private const byte Request = 6;
    private const byte Merged = 13;
    private const byte NotFound = 15;
    private const byte KindBits = 0x1f;
    private const byte IsPiece = 0x80;

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
    {
        var datagram = data.AsSpan(0, length);
        if (!IsInOrder(datagram) || IsFalseRequest(datagram, endPoint))
            length = 0;
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length)
    {
        if (endPoint is not LiteNetPeer { Tag: Client { Home.Line: var line } })
            return;

        if (line.CanPay)
            line.Charge(length);
        else
            length = 0;
    }

    /// <summary>Whether somebody else asks to be let in again in the name of a game that is here. The transport would let go of it first.</summary>
    private bool IsFalseRequest(ReadOnlySpan<byte> datagram, IPEndPoint sender) =>
        (datagram[0] & KindBits) == Request
        && connected.Contains(sender)
        && !(datagram.Length > Countersign.Length && countersigns.IsRight(datagram[^Countersign.Length..], sender));

    private static bool IsInOrder(ReadOnlySpan<byte> datagram)
    {
        // Two bytes say that there is no such connection. No game needs to tell the relay, which would drop it, or answer another relay's with its own.
        if (datagram.IsEmpty || (datagram[0] & KindBits) != Merged)
            return datagram is [< IsPiece, ..] && !((datagram[0] & KindBits) == NotFound && datagram.Length <= 2);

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
