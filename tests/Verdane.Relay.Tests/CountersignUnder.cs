/*
 * Stacks an optional packet layer on the countersign. Outbound data passes the other layer first
 * and the countersign last; inbound data goes the opposite way, so each step undoes its
 * counterpart. With a null layer only the countersign acts.
 */
using System.Net;
using LiteNetLib.Layers;
using Verdane.Protocol;

namespace Verdane.Relay.Tests;

/// <summary>Ends with the countersign whatever another layer makes of a datagram.</summary>
internal sealed class CountersignUnder(PacketLayerBase? layer) : Countersign
{
    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
    {
        base.ProcessInboundPacket(ref endPoint, ref data, ref length);
        layer?.ProcessInboundPacket(ref endPoint, ref data, ref length);
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length)
    {
        layer?.ProcessOutBoundPacket(ref endPoint, ref data, ref offset, ref length);
        base.ProcessOutBoundPacket(ref endPoint, ref data, ref offset, ref length);
    }
}
