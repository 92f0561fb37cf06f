using System.Net;
using LiteNetLib.Layers;

namespace Verdane.Relay.Tests;

/// <summary>Lets out datagrams that the transport would not make. It has them for messages without a connection, whose mark goes here.</summary>
internal sealed class Smuggler() : PacketLayerBase(0)
{
    private const byte Unconnected = 9;

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length) { }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length)
    {
        if (data[offset] != Unconnected)
            return;

        offset++;
        length--;
    }
}
