namespace Verdane.Game.Enemies;

/// <summary>An area in which, with luck, a boss rises.</summary>
public sealed partial class BossRandomSpawnerBasedOnPoints : RandomEnemySpawner, IBossRandomSpawner
{
    public required BossVariant Boss { get; init; }

    public override bool ShouldTakePartInCalculatingLevelsOnMap => false;

    /// <summary>For whoever joins after a boss was killed.</summary>
    [Synced] private partial NetTimer Absence { get; set; }

    protected override void SpawnZombie(Vector3 spawnPoint, Vector3? enemyBoundCenter = null)
    {
        if (Boss.ShouldBossSpawn())
            base.SpawnZombie(spawnPoint);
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
