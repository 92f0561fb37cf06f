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
        var before = SpawnedZombieCount;
        base.RemoveZombieFromSpawnerAfterDeath(death);
        if (SpawnedZombieCount < before)
            absenceEnd = Time.Now + Absence;
    }
}
