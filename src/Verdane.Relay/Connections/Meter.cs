using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>Counts what is sent, so that whoever has caused it can pay.</summary>
internal sealed class Meter
{
    public long Bytes { get; private set; }

    public void Count(WireWriter message) => Bytes += message.Length;
}
