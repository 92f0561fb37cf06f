namespace Verdane.Scenarios;

public class DifficultyScenarios
{
    [Fact]
    public Task ANewSurvivorWinsTheFirstFights() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        await game.PlaySolo();
        foreach (var bout in Bout.All[..2])
            Assert.True((await bout.Play(game)).IsWon, bout.Name);

        await StandAmongBears(game);
    });

    /// <summary>However many strike, there is time to get away.</summary>
    private static async Task StandAmongBears(PlayedGame game)
    {
        var health = game.Player.Health;
        await game.TeleportToOpenGround();
        await game.Until(() => !health.IsImmortal, timeout: 60);
        game.RaiseLevelTo(10);
        health.Heal();
        foreach (var side in new[] { 0, 120, 240 })
            EnemySteps.Summon(EnemyTemplates.Bear, game.Position + Quaternion.FromYaw(side) * Vector3.Forward * 4, level: 10);

        var firstBlow = 0f;
        health.OnReceiveDamage += _ => firstBlow = firstBlow == 0 ? Time.Now : firstBlow;
        await game.Until(() => !health.IsAlive, timeout: 60);
        Assert.True(Time.Now - firstBlow > 4, $"Three bears took {Time.Now - firstBlow} s.");
    }
}
