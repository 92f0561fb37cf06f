namespace Verdane.Game.Enemies;

/// <summary>Points of interest at which, with luck, a boss sits.</summary>
public sealed class BossRandomSpawner : RandomEnemySpawnerWithPOI, IBossRandomSpawner
{
    public required BossVariant Boss { get; init; }

    public override bool ShouldTakePartInCalculatingLevelsOnMap => false;

    protected override void SpawnEnemy(PointOfInterestController poi, EnemyPoiGroup enemyPOI)
    {
        if (Boss.ShouldBossSpawn())
            base.SpawnEnemy(poi, enemyPOI);
    }
}
