namespace Verdane.Game.Enemies;

/// <summary>An area in which, with luck, a boss rises.</summary>
public sealed class BossRandomSpawnerBasedOnPoints : RandomEnemySpawner, IBossRandomSpawner
{
    private float absenceEnd;

    public required BossVariant Boss { get; init; }

    /// <summary>Seconds for which a boss that was killed stays away, even when whoever lured it out of its area comes back.</summary>
    public float Absence { get; init; }

    public override bool ShouldTakePartInCalculatingLevelsOnMap => false;

    protected override void SpawnZombie(Vector3 spawnPoint, Vector3? enemyBoundCenter = null)
    {
        if (Time.Now >= absenceEnd && Boss.ShouldBossSpawn())
            base.SpawnZombie(spawnPoint);
    }

    protected override void RemoveZombieFromSpawnerAfterDeath(ZombieHitInfo death)
    {
        base.RemoveZombieFromSpawnerAfterDeath(death);

        // Every peer notes it, since any may be in charge of the area by the time the boss would be back.
        if (death.NetworkObject.Get<Enemy>()?.Spawner == this)
            absenceEnd = Time.Now + Absence;
    }
}
