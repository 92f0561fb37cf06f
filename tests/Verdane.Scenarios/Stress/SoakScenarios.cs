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
        await scenario.Play(Soak.Alone);
        Assert.Null(scenario.Note(Soak.FaultsTopic(0)));
        await scenario.Play(game => game.ReachMenu());
    }
}
