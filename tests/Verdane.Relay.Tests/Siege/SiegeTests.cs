/*
 * Plays one raid of every kind, then the junk, spread over three homes numbered 1 to 3, and
 * expects no faults.
 */
namespace Verdane.Relay.Tests;

public sealed class SiegeTests
{
    [Fact]
    public void NothingThatAGameCanSayHarmsOthers()
    {
        const int Homes = 3;
        var raids = Raid.OfEachKind(lines: 1, seconds: 0, Pace.Calm).Concat(Raid.OfJunk(seconds: 0))
            .Select(static (raid, index) => raid with { Home = 1 + index % Homes });

        Assert.Empty(Siege.Play(raids, seed: 1, secondsAfterwards: 0).Faults);
    }
}
