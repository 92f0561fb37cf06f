using System.Globalization;
using LiteNetLib;

namespace Verdane.Relay;

/// <summary>Passes on the first line of each error of the transport, which would otherwise print whole stack traces.</summary>
internal sealed class TransportLog(Action<string> log) : INetLogger
{
    public void WriteNet(NetLogLevel level, string format, params object[] arguments)
    {
        if (level != NetLogLevel.Error)
            return;

        var text = arguments.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, arguments);
        log(text.Split('\n')[0].TrimEnd());
    }
}
