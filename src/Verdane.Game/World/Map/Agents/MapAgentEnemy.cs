namespace Verdane.Game.World;

/// <summary>Leaves the map the moment its enemy dies, although the body stays a while.</summary>
public sealed class MapAgentEnemy : MapAgent
{
    [Wired] internal EnemyStats enemyStats;

    protected override void OnEnable()
    {
        base.OnEnable();
        enemyStats.OnEnemyDeath += RemoveFromMap;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        enemyStats.OnEnemyDeath -= RemoveFromMap;
    }

    private void RemoveFromMap(ZombieHitInfo killingHit) => RemoveFromMap();
}
