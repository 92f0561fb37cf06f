/*
 * Spawns enemies for an event and sets them on a target at once. SpawnEnemiesAtRingWithEnrage
 * picks a ring point for each and leaves the rest to SpawnEnragedZombieNonMaster, which draws a
 * template, spawns it, attaches the caller's death handler and starts the aggro.
 */
namespace Verdane.Game.Enemies;

/// <summary>Enemies that an area lends to an event. They are not on its list, and belong to the peer that calls them.</summary>
public static class AreaHordes
{
    private const float EndlessPatience = 99999;

    /// <summary>Sets a horde on a target from the rim of the area.</summary>
    public static void SpawnEnemiesAtRingWithEnrage(
        this RandomEnemySpawner area,
        int zombieCount,
        Transform enemyTarget,
        Action<ZombieHitInfo>? actionOnEnemyDeath,
        int customEnemyLevel,
        UnitPurposeType? purpose = null)
    {
        for (var count = 0; count < zombieCount; count++)
        {
            var point = Rng.Pick(area.spawnPointsOnRing);
            var enemy = area.SpawnEnragedZombieNonMaster(point, enemyTarget, actionOnEnemyDeath, customEnemyLevel);
            // A draw without a template gives no enemy and is not repeated, so the horde can be
            // smaller than zombieCount.
            if (purpose is not null)
                enemy?.Require<SpawnElement>().UpdateMarker(purpose.Value);
        }
    }

    public static Enemy? SpawnEnragedZombieNonMaster(
        this RandomEnemySpawner area,
        Vector3 spawnPoint,
        Transform targetTransform,
        Action<ZombieHitInfo>? actionOnEnemyDeath,
        int customEnemyLevel)
    {
        if (area.GetRandomZombieSpawn()?.zombieToSpawn is not { } template)
            return null;

        // The custom level can lie below the area's highest but not above it: 30 in an area that
        // ends at 20 gives 20.
        var record = area.RecordFor(Math.Min(area.MaxLevel, customEnemyLevel), area.Transform.Position, spawnPoint);
        // With no Spawner the enemy is not tied to the area, so BossAbsence, for one, does not
        // count its death there.
        var enemy = (record with { EnrageAggroCall = true, Spawner = null }).Spawn(area.Runner, template);
        enemy.aggroController.additionalTimeWithoutInteraction = EndlessPatience;
        enemy.EnemyStats.OnEnemyDeath += actionOnEnemyDeath;
        enemy.OnDisableEvent += StopListening;
        enemy.aggroController.AggroWithEvents(targetTransform);
        return enemy;

        void StopListening(Enemy gone)
        {
            // Unhooks the event's handler once this life is over, or a reused enemy would report
            // its next death to it as well.
            gone.EnemyStats.OnEnemyDeath -= actionOnEnemyDeath;
            gone.OnDisableEvent -= StopListening;
        }
    }
}
