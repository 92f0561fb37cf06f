using System.Diagnostics;
using System.Globalization;
using LiteNetLib;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>
/// Writes the relay's lines. Anybody can cause them, by being turned away or by sending damaged packets, so what is far too many for the
/// games that a relay serves is counted instead.
/// </summary>
internal sealed class RelayLog(Action<string> write) : INetLogger
{
    private readonly Lock gate = new();
    private readonly Allowance lines = new(perSecond: 2, burst: 1000);
    private long lastLine = Stopwatch.GetTimestamp();
    private int leftOut;

    public void Write(string line)
    {
        lock (gate)
        {
            lines.Refill(Stopwatch.GetElapsedTime(lastLine));
            lastLine = Stopwatch.GetTimestamp();
            if (!lines.TrySpend(1))
            {
                leftOut++;
                return;
            }

            write(leftOut == 0 ? line : $"{line} ({leftOut} lines before this one were left out)");
            leftOut = 0;
        }
    }

    /// <summary>Of the transport's errors the first line is enough. It would print whole stack traces.</summary>
    void INetLogger.WriteNet(NetLogLevel level, string format, params object[] arguments)
    {
        if (level != NetLogLevel.Error)
            return;

        var text = arguments.Length == 0 ? format : string.Format(CultureInfo.InvariantCulture, format, arguments);
        Write(text.Split('\n')[0].TrimEnd());
    }
}
