using System.Net;
using LiteNetLib.Layers;

namespace Verdane.Relay.Tests;

/// <summary>
/// Lets out datagrams that the transport would not make. It has them for messages without a connection, whose mark goes here. And it can keep from
/// the transport what that would acknowledge.
/// </summary>
internal sealed class Smuggler() : PacketLayerBase(0)
{
    private const byte Message = 1;
    private const byte Messages = 2;
    private const byte Unconnected = 9;
    private const byte Merged = 13;
    private const byte KindBits = 0x1f;

    public bool IsDeaf { get; set; }

    /// <summary>All that the relay has sent, with what it has repeated.</summary>
    public long BytesReceived { get; private set; }

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
    {
        BytesReceived += length;
        if (IsDeaf && (data[0] & KindBits) is Message or Messages or Merged)
            length = 0;
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length)
    {
        if (data[offset] != Unconnected)
            return;

        offset++;
        length--;
    }
}
