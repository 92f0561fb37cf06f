using System.Diagnostics;

namespace Verdane.Relay.Tests;

/// <summary>The connections of one hostile address.</summary>
internal sealed class HostileHome(RelayServer relay, int seed)
{
    /// <summary>The relay lets an address have a few more, which may still be leaving.</summary>
    public const int MostLines = 60;

    /// <summary>How much longer a raid lasts if nobody has got in and said all they had to say.</summary>
    private const double Patience = 1;

    private readonly Random random = new(seed);

    public void Play(Raid raid)
    {
        var raiders = new List<Raider>();
        var isTried = false;
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < raid.Seconds + (isTried ? 0 : Patience); Thread.Sleep(1))
        {
            if (raiders.Count < raid.Lines)
                raiders.Add(new Raider(relay, raid, random));

            raiders.ForEach(static raider => raider.Play());
            isTried |= raiders.Exists(static raider => raider.HasSaidAll);
            raiders.RemoveAll(static raider =>
            {
                if (raider.IsDone)
                    raider.Dispose();
                return raider.IsDone;
            });
        }

        raiders.ForEach(static raider => raider.Dispose());
    }
}
