namespace Verdane.Scenarios.Player;

public class DifficultyScenarios
{
    [Fact]
    public Task ANewSurvivorWinsTheFirstFights() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        await game.PlaySolo();
        foreach (var bout in Bout.All[..2])
            Assert.True((await bout.Play(game)).IsWon, bout.Name);
    });
}
