namespace Verdane.Game.Enemies;

/// <summary>What areas and quest spawners share: the list of their living enemies, which the authority keeps and every peer sees.</summary>
public abstract partial class EnemyRoster : NetComponent
{
    public const int Slots = 20;

    /// <summary>A listed enemy has come to the end of its route.</summary>
    public event Action<Enemy>? EnemyArrived;

    [Synced(Capacity = Slots)] public partial NetArray<NetObject?> SpawnedZombies { get; }

    [Synced] public partial int SpawnedZombieCount { get; set; }

    public abstract int MaxZombieCount { get; set; }

    /// <summary>The number of slots to ask <see cref="GetSpawnedZombieByIndex"/> about, not of enemies.</summary>
    public int GetSpawnedZombiesCount() => IsSpawned ? Slots : 0;

    public NetObject? GetSpawnedZombieByIndex(int index) => SpawnedZombies[index];

    /// <summary>An enemy for which no slot below the cap is free lives on unlisted.</summary>
    protected bool AddSpawnedEnemyToSpawner(Enemy enemy)
    {
        var slot = SpawnedZombies.IndexOf(null);
        if (slot < 0 || slot >= MaxZombieCount)
            return false;

        SpawnedZombies[slot] = enemy.NetObject;
        Recount();
        WatchArrivals(enemy.NetObject, true);
        return true;
    }

    protected bool Unlist(NetObject enemy)
    {
        var slot = IsSpawned ? SpawnedZombies.IndexOf(enemy) : -1;
        if (slot < 0)
            return false;

        WatchArrivals(enemy, false);
        if (HasAuthority)
        {
            SpawnedZombies[slot] = null;
            Recount();
        }

        return true;
    }

    /// <summary>
    /// Counted afresh, because an enemy may also vanish with the peer that was running it. What is none of this roster's enemies would take
    /// their places for good.
    /// </summary>
    internal void Recount() => SpawnedZombieCount = SpawnedZombies.KeepOnly(
        this, static (roster, listed) => listed.Get<EnemyInstantationData>()?.Spawner == roster);

    protected abstract void RemoveZombieFromSpawnerAfterDeath(ZombieHitInfo death);

    protected override void OnSpawned() => ZombieManager.Instance.zombieDeathWithInfo += RemoveZombieFromSpawnerAfterDeath;

    protected override void OnDespawned() => ZombieManager.Current?.zombieDeathWithInfo -= RemoveZombieFromSpawnerAfterDeath;

    /// <summary>Whoever is in charge also runs the enemies, or could not clear them away.</summary>
    protected override void OnAuthorityChanged()
    {
        if (HasAuthority)
        {
            Recount();
            ListStrays();
        }

        foreach (var enemy in SpawnedZombies)
        {
            if (enemy is null)
                continue;

            WatchArrivals(enemy, HasAuthority);
            if (HasAuthority)
                enemy.RequestAuthority();
        }
    }

    /// <summary>Nobody would clear away the enemies that have been struck off the list, and each time others would take their places.</summary>
    private void ListStrays()
    {
        foreach (var stats in ZombieManager.Instance.Enemies)
        {
            if (stats.IsAlive && stats.Get<Enemy>() is { } enemy && enemy.SpawnerOrigin == this && !SpawnedZombies.Contains(enemy.NetObject))
                AddSpawnedEnemyToSpawner(enemy);
        }
    }

    private void WatchArrivals(NetObject enemy, bool isWatching)
    {
        // A proxy's list may hold what is no enemy.
        if (enemy.Get<AgentController>() is not { } agent)
            return;

        agent.OnDestinationReached -= OnDestinationReached;
        if (isWatching)
            agent.OnDestinationReached += OnDestinationReached;
    }

    private void OnDestinationReached(AgentController agent)
    {
        if (Object.IsActiveInHierarchy)
            StartRoutine(AnnounceArrival(agent.Require<Enemy>()));
    }

    /// <summary>The arrival comes in the middle of the enemy's step, which must end before a listener removes it.</summary>
    private IEnumerator<Wait> AnnounceArrival(Enemy enemy)
    {
        yield return Wait.EndOfFrame;
        if (HasAuthority && enemy.IsSpawned && SpawnedZombies.Contains(enemy.NetObject))
            EnemyArrived?.Invoke(enemy);
    }
}
