using Verdane.Content.Builds;

namespace Verdane.Scenarios.Stress;

public class SoakScenarios
{
    [Theory]
    [InlineData(BuildKind.Pc)]
    [InlineData(BuildKind.Phone)]
    public async Task RandomPlayBreaksNothingAndLeavesASaveThatLoads(BuildKind build)
    {
        using var scenario = new Scenario(new GameSetup { Build = build, PlaySeconds = 90, HasRelay = false });
        await scenario.Play(SoloSoak.Play);
        AssertNoFaults(scenario, peer: 0);
        await scenario.Play(game => game.ReachMenu());
    }

    [Fact]
    public async Task PlayersOnBadLinesStillAgreeAfterTheMasterIsKilledAndComesBack()
    {
        using var scenario = new Scenario(new GameSetup { PlaySeconds = 16, HasBadLine = true });
        await scenario.Play(RoomSoak.Play, RoomSoak.Play, RoomSoak.Play);
        for (var peer = 0; peer < 3; peer++)
            AssertNoFaults(scenario, peer);
    }

    private static void AssertNoFaults(Scenario scenario, int peer)
    {
        var faults = SoakNotes.Parse(scenario.Note(SoakNotes.Topic(peer))).Faults.Select(fault => fault.Text).ToList();
        Assert.True(faults.Count == 0, string.Join("\n\n", faults));
    }
}
