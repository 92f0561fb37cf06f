/*
 * Enables the enemy's capsule exactly while its stats say it is alive. This is checked again when
 * instantiation data arrives, which gives a living enemy its capsule back, and on death.
 */
namespace Verdane.Game.TopDown;

/// <summary>Lets shots pass through a dead enemy.</summary>
public sealed class TopDownShootTargetEnemy : TopDownShootTarget
{
    [Wired] internal Enemy enemy;

    protected override void OnEnable()
    {
        enemy.OnInstantiateDataReceived += SetShootTargetActive;
        enemy.enemyStats.OnDeathEvent.Add(SetShootTargetActive);
    }

    protected override void OnDisable()
    {
        enemy.OnInstantiateDataReceived -= SetShootTargetActive;
        enemy.enemyStats.OnDeathEvent.Remove(SetShootTargetActive);
    }

    private void SetShootTargetActive() => Collider?.Enabled = enemy.enemyStats.IsAlive;
}
