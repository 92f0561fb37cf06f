using System.Diagnostics;

namespace Verdane.Relay.Tests;

/// <summary>The connections of one hostile address.</summary>
internal sealed class HostileHome(RelayServer relay, int seed) : IDisposable
{
    /// <summary>The relay lets an address have a few more, which may still be leaving.</summary>
    public const int MostLines = 60;

    private readonly Random random = new(seed);
    private readonly List<Raider> raiders = [];

    public void Play(Raid raid)
    {
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < raid.Seconds; Thread.Sleep(1))
        {
            if (raiders.Count(raider => raider.Raid == raid) < raid.Lines)
                raiders.Add(new Raider(relay, raid, random));

            raiders.ForEach(static raider => raider.Play());
            foreach (var leaver in raiders.Where(static raider => raider.IsDone).Concat(raiders.SkipLast(MostLines)).ToHashSet())
            {
                leaver.Dispose();
                raiders.Remove(leaver);
            }
        }
    }

    public void Dispose() => raiders.ForEach(static raider => raider.Dispose());
}
