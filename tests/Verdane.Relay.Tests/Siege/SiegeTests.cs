using Verdane.Protocol;

namespace Verdane.Relay.Tests;

public sealed class SiegeTests
{
    private const int Homes = 3;

    /// <summary>Each kind, small and large, from inside the friends' room and from outside of rooms.</summary>
    [Fact]
    public void NothingThatAGameCanSayHarmsOthers()
    {
        var deeds =
            from kind in Enum.GetValues<ToRelay>()
            from isLarge in new[] { false, true }
            from room in new[] { Siege.Room, "" }
            select (room, deed: new Deed(kind, isLarge, IsOwn: !isLarge));
        Deed[] arrival = [new Deed(ToRelay.Spawn, IsLarge: true, IsOwn: true)];
        var raids = deeds.Select((one, index) =>
            new Raid(1 + index % Homes, Seconds: 0.15, Lines: 2, one.room, Pace.Greedy, one.room == Siege.Room ? arrival : [], [one.deed]));

        Assert.Empty(Siege.Play(raids, seed: 1, secondsAfterwards: 1).Faults);
    }
}
