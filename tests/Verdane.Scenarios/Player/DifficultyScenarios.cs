/*
 * Plays the first two story fights and then lets packs of enemies strike a player who does not
 * fight back, to check that a new survivor can win and that half a life lasts a minimum time.
 */
namespace Verdane.Scenarios;

public class DifficultyScenarios
{
    [Fact]
    public Task ANewSurvivorWinsTheFirstFights() => Scenario.Run(new GameSetup { HasRelay = false }, async game =>
    {
        await game.PlaySolo();
        foreach (var bout in Bout.All[..2])
            Assert.True((await bout.Play(game)).IsWon, bout.Name);

        await game.TeleportToOpenGround();
        await game.Until(() => !game.Player.Health.IsImmortal, timeout: 60);
        await StandAmong(game, level: 6, atLeast: 3.5f, EnemyTemplates.Basic, EnemyTemplates.Sprinter, EnemyTemplates.Crawler);
        await StandAmong(game, level: 10, atLeast: 2, EnemyTemplates.Bear);
    });

    /// <summary>However many strike, there is time to get away.</summary>
    private static async Task StandAmong(PlayedGame game, int level, float atLeast, params Template[] kinds)
    {
        var health = game.Player.Health;
        game.RaiseLevelTo(level);
        health.Heal();
        // Three of each kind stand in a ring of radius 4: nine at 40 degree steps for three kinds,
        // three at 120 for one. ToList summons them now; a lazy query would bring none before the
        // wait.
        var pack = Enumerable.Range(0, 3 * kinds.Length).Select(place => EnemySteps.Summon(
            kinds[place % kinds.Length],
            game.Position + Quaternion.FromYaw(place * 120f / kinds.Length) * Vector3.Forward * 4,
            level: level)).ToList();
        await game.Until(() => health.HpRatio < 1, timeout: 30);
        var firstBlow = Time.Now;
        await game.Until(() => health.HpRatio < 0.5f, timeout: 60);
        Assert.True(Time.Now - firstBlow > atLeast, $"{kinds[0].Name} and others took half a life in {Time.Now - firstBlow} s.");
        pack.ForEach(enemy => enemy.DestroyYourself());
    }
}
