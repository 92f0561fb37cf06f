using Verdane.Protocol;

namespace Verdane.Relay.Tests;

/// <summary>Makes datagrams for one connection that the transport itself would never send.</summary>
internal sealed class JunkDatagrams
{
    private const byte Merged = 13;
    private const int LastSequence = 0x7fff;

    /// <summary>
    /// The transport keeps a buffer for each packet that it does not expect. Once it has none left, it looks for the second byte of a number behind
    /// the end of the last one, and stops reading.
    /// </summary>
    private static readonly byte[] CutParcel =
        [Merged, .. Enumerable.Repeat<byte[]>([1, 0, 18], 400).SelectMany(static packet => packet), 2, 0, Merged, 1];

    private int pings;
    private int pieces;

    public byte[] Next(Junk junk) => junk switch
    {
        Junk.Pings => NextPings(),
        Junk.Parcels => CutParcel,
        Junk.Pieces => NextPiece(),
        _ => throw new NotSupportedException($"{junk} are no datagrams of a connection."),
    };

    private byte[] NextPings()
    {
        const int Most = 279;
        var datagram = new WireWriter().Byte(Merged);
        for (var count = 0; count < Most; count++)
            datagram.Raw([3, 0, 4, .. Number(pings++ & LastSequence)]);

        return datagram.Written.ToArray();
    }

    /// <summary>One byte of a message, the last piece of which never comes.</summary>
    private byte[] NextPiece()
    {
        const int Most = 63;
        var (message, piece) = Math.DivRem(pieces, Most);
        return [0x81, .. Number(pieces++ & LastSequence), 0, .. Number(message), .. Number(piece), .. Number(Most + 1), 0];
    }

    private static byte[] Number(int number) => [(byte)number, (byte)(number >> 8)];
}
