/*
 * Lets the area's usual spawning at a point go ahead only if ShouldBossSpawn agrees, so each
 * attempt has its own draw.
 */
namespace Verdane.Game.Enemies;

/// <summary>An area in which, with luck, a boss rises.</summary>
public sealed class BossRandomSpawnerBasedOnPoints : RandomEnemySpawner, IBossRandomSpawner
{
    public required BossVariant Boss { get; init; }

    public override bool ShouldTakePartInCalculatingLevelsOnMap => false;

    protected override void SpawnZombie(Vector3 spawnPoint, Vector3? enemyBoundCenter = null)
    {
        if (Boss.ShouldBossSpawn())
            base.SpawnZombie(spawnPoint);
    }
}
