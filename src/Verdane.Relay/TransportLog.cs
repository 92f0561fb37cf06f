using System.Globalization;
using LiteNetLib;

namespace Verdane.Relay;

/// <summary>
/// Passes on the first line of each error of the transport, which would otherwise print whole stack traces. Anybody can cause them by
/// sending damaged packets, so it leaves out what is too many for a minute.
/// </summary>
internal sealed class TransportLog(Action<string> log) : INetLogger
{
    private const int LinesAMinute = 20;

    private long minute;
    private int lines;

    public void WriteNet(NetLogLevel level, string format, params object[] arguments)
    {
        if (level != NetLogLevel.Error)
            return;

        var now = Environment.TickCount64 / 60_000;
        (minute, lines) = (now, now == minute ? lines + 1 : 1);
        if (lines > LinesAMinute)
            return;

        var text = arguments.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, arguments);
        log(text.Split('\n')[0].TrimEnd());
    }
}
