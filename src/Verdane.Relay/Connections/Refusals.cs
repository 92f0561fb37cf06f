using System.Diagnostics;
using System.Net;
using Verdane.Protocol;

namespace Verdane.Relay;

/// <summary>Logs whom the relay turns away, and why. A game that is refused asks again every few seconds, so each is named once an hour.</summary>
internal sealed class Refusals(Action<string> log)
{
    private const int MostRemembered = 1000;

    private static readonly TimeSpan Interval = TimeSpan.FromHours(1);

    private readonly HashSet<(IPAddress, string)> named = [];
    private long rememberedSince = Stopwatch.GetTimestamp();

    /// <summary>Says what is wrong with a greeting that is not this relay's own.</summary>
    public static string Misfit(ReadOnlySpan<byte> greeting)
    {
        if (!Greeting.IsFromGame(greeting))
            return "it is no game";

        return greeting[^1] < Limits.Version ? "its game is older than this relay" : "its game is newer than this relay";
    }

    public void Report(IPAddress address, string reason)
    {
        if (named.Count == MostRemembered || Stopwatch.GetElapsedTime(rememberedSince) > Interval)
        {
            named.Clear();
            rememberedSince = Stopwatch.GetTimestamp();
        }

        if (named.Add((address, reason)))
            log($"{address} was turned away: {reason}");
    }
}
