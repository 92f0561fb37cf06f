/*
 * Splits the main thread's running costs between the workers that FrameWatch reports. Note charges
 * whatever was spent since the previous notice to the worker just named, so it relies on being
 * told after the work, on the same thread. EndFrame measures the frame as a whole, keeps its text
 * if it ranks among the longest, and starts both measurements afresh. Dispose stops listening and
 * sends the report through the game.
 */
using System.Runtime;
using System.Text;

namespace Verdane.Scenarios;

/// <summary>Notes who took the main thread's time and memory, and hands on what explains the longest frames.</summary>
public sealed class FrameDiary : IDisposable
{
    public const string Topic = "long frames";

    private const int FramesKept = 12;
    private const int WorkersNamed = 20;
    private const double NotableMilliseconds = 0.3;
    private const long NotableBytes = 4096;

    private readonly PlayedGame game;
    private readonly float begun = Time.UnscaledNow;
    private readonly Dictionary<(Type Worker, string Work), Cost> totals = [];
    private readonly List<(Type Worker, string Work, Cost Cost)> notable = [];
    /// <summary>
    /// The least priority comes out first, so the shortest of the kept frames is the one at hand to
    /// compare with or to drop.
    /// </summary>
    private readonly PriorityQueue<string, double> longest = new();
    private Cost last = Cost.Now;
    private Cost frameStart = Cost.Now;
    private int frames;

    public FrameDiary(PlayedGame game)
    {
        this.game = game;
        FrameWatch.Done += Note;
        game.FrameEnded += EndFrame;
    }

    public void Dispose()
    {
        FrameWatch.Done -= Note;
        game.FrameEnded -= EndFrame;
        game.Tell(Topic, ToString());
    }

    public override string ToString()
    {
        var text = new StringBuilder();
        // The queue's items come in heap order, hence the sorting.
        foreach (var (frame, _) in longest.UnorderedItems.OrderByDescending(static frame => frame.Priority))
            text.AppendLine(frame);
        text.AppendLine("A frame's share of what allocates most:");
        foreach (var (key, cost) in totals.OrderByDescending(static total => total.Value.Bytes).Take(WorkersNamed))
            text.AppendLine(Describe(key.Worker, key.Work, cost / frames));
        text.AppendLine("A frame's share of what takes longest:");
        foreach (var (key, cost) in totals.OrderByDescending(static total => total.Value.Milliseconds).Take(WorkersNamed))
            text.AppendLine(Describe(key.Worker, key.Work, cost / frames));
        return text.ToString();
    }

    private static string Describe(Type worker, string work, Cost cost) => $"  {cost}  {worker}, {work}";

    private void Note(object worker, string work)
    {
        // The clock is read before any bookkeeping, so what this method itself spends falls to
        // whoever is noted next.
        var now = Cost.Now;
        var cost = now - last;
        last = now;

        // An awaiting method goes on in a delegate that the runtime made.
        var key = ((worker as Delegate)?.Target ?? worker).GetType();
        // The first notice of a key adds to a default Cost, which is all zeros. A delegate without
        // a target is counted under its own type.
        totals[(key, work)] = totals.GetValueOrDefault((key, work)) + cost;
        // Either limit is enough: 0.1 ms with 5000 bytes is noted. Smaller pieces still count in
        // the totals.
        if (cost.Milliseconds > NotableMilliseconds || cost.Bytes > NotableBytes)
            notable.Add((key, work, cost));
    }

    private void EndFrame(FrameCost measured)
    {
        frames++;
        // This also covers what ran after the last notice, so the pieces may add up to less than
        // the frame.
        var cost = Cost.Now - frameStart;
        if (longest.Count < FramesKept || (longest.TryPeek(out _, out var shortest) && cost.Milliseconds > shortest))
        {
            var pieces = notable.OrderByDescending(static piece => piece.Cost.Milliseconds)
                .Select(static piece => Describe(piece.Worker, piece.Work, piece.Cost));
            longest.Enqueue(
                FormattableString.Invariant($"{cost} at {Time.UnscaledNow - begun:0.0} s\n{string.Join('\n', pieces)}"),
                cost.Milliseconds);
            // With twelve frames kept and the shortest at 8 ms, one of 9 ms makes thirteen, and
            // the 8 ms one goes.
            if (longest.Count > FramesKept)
                longest.Dequeue();
        }

        // The query over these pieces is lazy, but Join has read it by now. Clearing any earlier
        // would empty the frame's text.
        notable.Clear();
        // Read anew, so that writing the text above is not charged to the next frame.
        last = frameStart = Cost.Now;
    }

    /// <param name="Milliseconds">Of a core.</param>
    /// <param name="Bytes">Allocated.</param>
    /// <param name="Paused">The milliseconds that collections held the game, by the wall clock.</param>
    /// <param name="Compiling">The milliseconds that it waited for the compiler.</param>
    private readonly record struct Cost(double Milliseconds, double Bytes, double Paused, double Compiling)
    {
        /// <summary>
        /// Running totals that mean something only as differences. The bytes and the compiling
        /// belong to the calling thread, while the pauses are those of the whole process.
        /// </summary>
        public static Cost Now => new(
            ThreadClock.Milliseconds,
            GC.GetAllocatedBytesForCurrentThread(),
            GC.GetTotalPauseDuration().TotalMilliseconds,
            JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds);

        public static Cost operator +(Cost a, Cost b) =>
            new(a.Milliseconds + b.Milliseconds, a.Bytes + b.Bytes, a.Paused + b.Paused, a.Compiling + b.Compiling);

        public static Cost operator -(Cost a, Cost b) =>
            new(a.Milliseconds - b.Milliseconds, a.Bytes - b.Bytes, a.Paused - b.Paused, a.Compiling - b.Compiling);

        public static Cost operator /(Cost cost, int count) =>
            new(cost.Milliseconds / count, cost.Bytes / count, cost.Paused / count, cost.Compiling / count);

        public override string ToString()
        {
            var collecting = Paused > 0.001 ? FormattableString.Invariant($", {Paused:0.00} ms collecting") : "";
            var compiling = Compiling > 0.001 ? FormattableString.Invariant($", {Compiling:0.00} ms compiling") : "";
            return FormattableString.Invariant($"{Milliseconds:0.000} ms, {Bytes:0} bytes{collecting}{compiling}");
        }
    }
}
