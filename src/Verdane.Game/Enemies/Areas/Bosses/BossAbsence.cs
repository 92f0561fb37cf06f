namespace Verdane.Game.Enemies;

/// <summary>Keeps a boss that was killed away from its area for a while.</summary>
public sealed partial class BossAbsence : NetComponent
{
    [Wired] internal RandomEnemySpawner area;
    [Wired] internal BossVariant boss;

    /// <summary>For whoever joins after a boss was killed.</summary>
    [Synced] private partial NetTimer Absence { get; set; }

    protected override void OnSpawned()
    {
        ZombieManager.Instance.zombieDeathWithInfo += NoteDeath;
        boss.StayAway(Absence.AtMost(Runner, boss.absence).SecondsLeft(Runner));
    }

    protected override void OnDespawned() => ZombieManager.Current?.zombieDeathWithInfo -= NoteDeath;

    protected override void OnAuthorityChanged()
    {
        if (HasAuthority)
            Absence = Absence.AtMost(Runner, boss.absence);
    }

    /// <summary>Every peer notes it, since any may be in charge of the area by the time the boss would be back.</summary>
    private void NoteDeath(ZombieHitInfo death)
    {
        if (death.NetworkObject.Get<Enemy>()?.Spawner != area)
            return;

        boss.StayAway(boss.absence);
        if (HasAuthority)
            Absence = NetTimer.After(Runner, boss.absence);
    }
}
