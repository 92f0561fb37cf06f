using System.Diagnostics;
using System.Net;
using LiteNetLib;
using LiteNetLib.Layers;

namespace Verdane.Protocol;

/// <summary>
/// What the relay answers to whoever asks to be let in. From then on all that the two send each other ends with it, and the rest is dropped: anybody
/// can name another's address as their own, but only who reads what is sent there knows it.
/// </summary>
public class Countersign() : PacketLayerBase(Length)
{
    public const int Length = 8;

    private const byte Accepted = 7;
    private const byte Goodbye = 8;
    private const byte Unknown = 15;
    private const byte KindBits = 0x1f;

    private volatile byte[] countersign = [];
    private long heardAt;

    /// <summary>Asks the relay once more to be let in, if all that was missing is what it has answered.</summary>
    public bool TryReturn(LiteNetPeer relay, DisconnectInfo refusal)
    {
        if (refusal is not { Reason: DisconnectReason.ConnectionRejected, AdditionalData: { IsNull: false, AvailableBytes: Length } answer })
            return false;

        countersign = answer.GetRemainingBytes();
        return relay.NetManager.Connect(new IPEndPoint(relay.Address, relay.Port), Greeting.Bytes) is not null;
    }

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
    {
        var end = countersign;
        var datagram = data.AsSpan(0, length);
        if (datagram.EndsWith(end))
        {
            length -= end.Length;
            heardAt = Stopwatch.GetTimestamp();
        }
        else if (!CanLackIt(datagram))
        {
            length = 0;
        }
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length)
    {
        var end = countersign;
        end.CopyTo(data, offset + length);
        length += end.Length;
    }

    /// <summary>
    /// An answer to a request names the moment of that. And a relay that no longer knows this game can't know its countersign, but says nothing else
    /// either.
    /// </summary>
    private bool CanLackIt(ReadOnlySpan<byte> datagram) =>
        datagram is [var first, ..] && (first & KindBits) switch
        {
            Accepted or Goodbye => true,
            Unknown => Stopwatch.GetElapsedTime(heardAt) > RelayLink.LongestPause,
            _ => false,
        };
}
