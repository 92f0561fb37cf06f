namespace Verdane.Game.Enemies;

/// <summary>Points of interest at which, with luck, a boss sits.</summary>
public sealed partial class BossRandomSpawner : RandomEnemySpawnerWithPOI, IBossRandomSpawner
{
    public required BossVariant Boss { get; init; }

    public override bool ShouldTakePartInCalculatingLevelsOnMap => false;

    /// <summary>For whoever joins after a boss was killed.</summary>
    [Synced] private partial NetTimer Absence { get; set; }

    protected override void SpawnEnemy(PointOfInterestController poi, EnemyPoiGroup enemyPOI)
    {
        if (Boss.ShouldBossSpawn())
            base.SpawnEnemy(poi, enemyPOI);
    }

    protected override void RemoveZombieFromSpawnerAfterDeath(ZombieHitInfo death)
    {
        base.RemoveZombieFromSpawnerAfterDeath(death);
        if (Boss.NoteDeath(death, this) && HasAuthority)
            Absence = NetTimer.After(Runner, Boss.absence);
    }

    protected override void OnSpawned()
    {
        base.OnSpawned();
        Boss.StayAway(Absence.SecondsLeft(Runner));
    }
}
