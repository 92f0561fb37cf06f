using Verdane.Game.Tests.Saves;

namespace Verdane.Game.Tests.Enemies;

public sealed class KillRewardTests : SaveTest
{
    [Theory]
    [InlineData(1, 1, 100)]
    [InlineData(5, 1, 100)]
    [InlineData(6, 1, 40)]
    [InlineData(1, 1.5f, 150)]
    public void AKillPaysByTheHourAndLessIfTheLevelsAreFarApart(int level, float byTheHour, int experience)
    {
        new SceneObject("Room").Add(new RoomSettingsController());
        new SceneObject("World").Add(new RuntimeValuesGetter())
            .AddUnitTypeMultiplier(WorldCycleMultiplierType.EnemiesReward, UnitType.BasicEnemy, byTheHour - 1);
        var balance = new ScalableZombieStats
        {
            maxHp = 10, killRewards = new() { expCurve = Curve.Constant(100) }, rewardsPenaltyCurve = Curve.Constant(0.4f),
        };
        var template = new Template("Zombie", root =>
        {
            root.Add(new NetObject());
            var stats = root.Add(new EnemyStats { enemyType = UnitType.BasicEnemy, scalableEnemyStats = balance });
            root.Add(new KillRewardsGiver { enemyStats = stats, areRewardsShared = false });
        });
        NetSettings.Templates = new NetTemplates([template]);
        var runner = new SceneObject("Runner").Add(new NetRunner());
        runner.JoinRoom(new RoomRequest { Name = "Solo", IsSolo = true });
        var zombie = runner.Spawn(template.Get<EnemyStats>());
        zombie.DifficultyLevel = level;
        Step();

        zombie.GiveDamage(new DamageInfo { damage = 100_000, damageType = DamageType.Bullet, weakSpotMultiplier = 1 });

        Assert.Equal(experience, PlayerSaveController.ExperienceLastGainValue);
    }
}
