using System.Buffers.Binary;
using System.Net;
using LiteNetLib;
using LiteNetLib.Layers;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Drops what others send in the name of a game that is here, and what no game sends and would cost the relay far more than it costs its sender. The
/// transport puts small packets of its own into one datagram. It answers each ping among them with a datagram, and stops reading for a round where it
/// finds a second such parcel inside. What games have cut into pieces, it would keep until the last one comes.
/// </summary>
/// <param name="connected">The games that have been let in, by where they are.</param>
internal sealed class Gate(IReadOnlyDictionary<IPEndPoint, Client> connected) : PacketLayerBase(Countersign.Length)
{
    private const byte Ping = 4;
    private const byte Pong = 5;
    private const byte Merged = 13;
    private const byte Unknown = 15;
    private const byte KindBits = 0x1f;
    private const byte IsPiece = 0x80;

    /// <summary>The same games, by the keys of their countersigns.</summary>
    public Dictionary<ulong, Client> Signers { get; } = [];

    public static ulong KeyOf(ReadOnlySpan<byte> countersign) => BinaryPrimitives.ReadUInt64LittleEndian(countersign);

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
    {
        var datagram = data.AsSpan(0, length);
        if (connected.TryGetValue(endPoint, out var client))
            datagram = datagram.EndsWith(client.Countersign) ? datagram[..^Countersign.Length] : default;
        else if (length > Countersign.Length && Signers.TryGetValue(KeyOf(datagram[^Countersign.Length..]), out client))
            client.NoteDetour();

        length = IsInOrder(datagram) ? datagram.Length : 0;
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length)
    {
        if (endPoint is not LiteNetPeer { Tag: Client client })
            return;

        var repeats = client.Repeats;
        if (!repeats.CanPay)
        {
            // A layer can't hold a datagram back, but an empty one costs little.
            length = 0;
            return;
        }

        client.Countersign.CopyTo(data, offset + length);
        length += Countersign.Length;
        repeats.Charge(length);
    }

    private static bool IsInOrder(ReadOnlySpan<byte> datagram)
    {
        // The transport says in two bytes that it knows no such connection, and answers the same. No game says that, and two relays would never end.
        if (datagram is [] or [>= IsPiece, ..] || ((datagram[0] & KindBits) == Unknown && datagram.Length <= 2))
            return false;

        if ((datagram[0] & KindBits) != Merged)
            return true;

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
