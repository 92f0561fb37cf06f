using System.Net;
using LiteNetLib;

namespace Verdane.Protocol;

/// <summary>
/// What the relay answers to whoever asks to be let in, and lets in whoever then asks with it. So nobody gets in who can't read what is sent to the
/// address that they name as theirs.
/// </summary>
public static class Countersign
{
    public const int Length = 8;

    /// <summary>Asks the relay once more to be let in, if all that it has missed was the countersign.</summary>
    public static bool TryReturn(LiteNetPeer relay, DisconnectInfo refusal)
    {
        if (refusal is not { Reason: DisconnectReason.ConnectionRejected, AdditionalData: { IsNull: false, AvailableBytes: Length } countersign })
            return false;

        relay.NetManager.Connect(new IPEndPoint(relay.Address, relay.Port), [.. Greeting.Bytes, .. countersign.GetRemainingBytesSpan()]);
        return true;
    }
}
