/*
 * Turns damage to a target into enemy waves, and completes the daily quest when the target dies.
 * AssignEnemySpawner sizes the health for the local player's level; after that CallWaves compares
 * the health with previousHealth at each report of damage. Spawning and completing are left to the
 * peer with authority.
 */
namespace Verdane.Game.World;

/// <summary>A target to destroy, which calls a wave for every share of its health that it loses.</summary>
public sealed class DestroyTargetWithHordeController : MapEventWithEnemySpawner
{
    [Wired] internal ScalableZombieStats scalableZombieStats;
    internal float healthPercToRegenPerSecond;
    internal int numbOfEnemisInWave = 3;
    internal float healthPercentageIntervalToSpawn = 0.3f;

    private int previousHealth;

    public static int WavesFor(int healthBefore, int healthAfter, float interval) =>
        (int)((healthBefore % interval + healthBefore - healthAfter) / interval);

    public override void AssignEnemySpawner(RandomEnemySpawner area)
    {
        // MaxHp is set first because the regeneration is a share of it, and both are set before
        // the base class resets the health.
        health.MaxHp = scalableZombieStats.GetHealth(LocalLevel);
        health.RegenPerSecond = healthPercToRegenPerSecond * health.MaxHp;
        // Starting from zero, a report that finds health left counts as no loss and just records
        // it.
        previousHealth = 0;
        base.AssignEnemySpawner(area);
    }

    protected override void OnCreate()
    {
        health.OnReceiveDamage += CallWaves;
        health.OnDeath += OnTargetDestroyed;
    }

    private void CallWaves(DamageInfo hit)
    {
        if (health.Hp < previousHealth && HasAuthority && hit.from is { } attacker)
        {
            var waves = WavesFor(previousHealth, health.Hp, healthPercentageIntervalToSpawn * health.MaxHp);
            // The waves of one hit come together: two waves of three are a single call for six
            // enemies.
            RandomEnemySpawner?.SpawnEnemiesAtRingWithEnrage(waves * numbOfEnemisInWave, attacker, null, LocalLevel);
        }

        previousHealth = health.Hp;
    }

    private void OnTargetDestroyed(DamageInfo hit)
    {
        if (HasAuthority)
            Complete(DailyQuestType.KillTargetWithHordeSpawn);
    }
}
