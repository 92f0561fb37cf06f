using System.Diagnostics;
using Verdane.Protocol;

namespace Verdane.Engine.Net;

/// <summary>The changes of which the relay has yet to say that it has dealt with them, the oldest first.</summary>
internal sealed class Receipts(ActiveRoom room)
{
    /// <summary>A line that is alive has brought the answer by then.</summary>
    private static readonly TimeSpan LongestRoundTrip = TimeSpan.FromSeconds(1);

    private readonly List<Pending> pending = [];

    public void Ask(NetId changed, Action<bool> answer)
    {
        // Nothing may come between the change and the question, or an answer could be about what came later.
        room.Objects.SendChanges();
        room.Link!.Begin(ToRelay.AskReceipt);
        var replica = room.Objects.Find(changed.Value);
        pending.Add(new Pending(replica, replica?.TimesTaken ?? 0, room.Link.AwaitDeparture(), room.Link.RoundTrip / 2, answer));
    }

    public void TakeNext()
    {
        if (pending.Count == 0)
            throw new WireException("a receipt came for nothing");

        var oldest = pending[0];
        pending.RemoveAt(0);
        Callbacks.Run(oldest.Answer, oldest.Replica?.TimesTaken == oldest.TimesTaken, room.Runner);
    }

    /// <summary>
    /// Whoever leaves has just sent the latest changes, and they arrive unless the line has been silent for a while. Where the line is lost,
    /// what had the time to get there while the relay could still be heard has arrived, and only the answer is missing.
    /// </summary>
    public void GiveUp(bool isLineLost)
    {
        for (; pending.Count > 0; pending.RemoveAt(pending.Count - 1))
        {
            var latest = pending[^1];
            var time = latest.Departure.At is { } left
                ? Stopwatch.GetElapsedTime(left) - (isLineLost ? room.Link!.Silence + latest.WayThere : TimeSpan.Zero)
                : -LongestRoundTrip;
            Callbacks.Run(latest.Answer, time >= TimeSpan.Zero && time < LongestRoundTrip, room.Runner);
        }
    }

    private readonly record struct Pending(Replica? Replica, int TimesTaken, Departure Departure, TimeSpan WayThere, Action<bool> Answer);
}
