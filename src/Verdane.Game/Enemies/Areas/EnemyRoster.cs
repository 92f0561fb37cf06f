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

    /// <summary>Counted afresh, because an enemy may also vanish with the peer that was running it.</summary>
    internal void Recount()
    {
        var count = 0;
        foreach (var enemy in SpawnedZombies)
            count += enemy is null ? 0 : 1;

        SpawnedZombieCount = count;
    }

    protected abstract void RemoveZombieFromSpawnerAfterDeath(ZombieHitInfo death);

    protected override void OnSpawned() => ZombieManager.Instance.zombieDeathWithInfo += RemoveZombieFromSpawnerAfterDeath;

    protected override void OnDespawned() => ZombieManager.Current?.zombieDeathWithInfo -= RemoveZombieFromSpawnerAfterDeath;

    /// <summary>Whoever is in charge also runs the enemies, or could not clear them away.</summary>
    protected override void OnAuthorityChanged()
    {
        foreach (var enemy in SpawnedZombies)
        {
            if (enemy is null)
                continue;

            WatchArrivals(enemy, HasAuthority);
            if (HasAuthority)
                enemy.RequestAuthority();
        }

        if (HasAuthority)
            Recount();
    }

    private void WatchArrivals(NetObject enemy, bool isWatching)
    {
        var agent = enemy.Require<AgentController>();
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
