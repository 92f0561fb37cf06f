using LiteNetLib;

namespace Verdane.Protocol;

/// <summary>
/// Cuts what a game says into packets that the transport has no need to cut. It would keep its own pieces for as long as one of them is missing,
/// which costs the relay a hundred times what it costs the sender.
/// </summary>
public static class Pieces
{
    /// <summary>What the first byte of a packet says.</summary>
    public const byte GoesOn = 1;

    /// <param name="relay">Whom to send it to.</param>
    /// <param name="bytes">Whole messages.</param>
    /// <param name="parcel">What the transport names each time that a packet has arrived.</param>
    /// <returns>How many packets it takes. They can arrive in any order.</returns>
    public static int SendInPieces(this LiteNetPeer relay, ReadOnlySpan<byte> bytes, object? parcel = null)
    {
        var room = relay.GetMaxSinglePacketSize(DeliveryMethod.ReliableOrdered) - 1;
        Span<byte> packet = stackalloc byte[1 + room];
        packet[0] = GoesOn;
        var count = 1;
        for (; bytes.Length > room; bytes = bytes[room..], count++)
        {
            bytes[..room].CopyTo(packet[1..]);
            relay.SendWithDeliveryEvent(packet, DeliveryMethod.ReliableOrdered, parcel);
        }

        packet[0] = 0;
        bytes.CopyTo(packet[1..]);
        relay.SendWithDeliveryEvent(packet[..(1 + bytes.Length)], DeliveryMethod.ReliableOrdered, parcel);
        return count;
    }
}
