namespace Verdane.Game.Spawning;

/// <summary>Puts out a few shared objects when the first player comes, and takes them back when the last has gone.</summary>
public sealed partial class NetworkObjectsSpawner : NetComponent
{
    [Wired] internal Template objectPrefab;
    [Wired] internal ISpawnPointsProvider spawnPointsProvider;
    [Wired] internal PlayersDetector playersDetector;
    internal MinMax<int> spawnsCountRange;
    internal bool shouldRandomizeYRotation;

    /// <summary>Nothing is put out at these.</summary>
    internal LootedSpots? lootedSpots;

    /// <summary>What this game has put out, until it takes that back.</summary>
    private List<NetId> stock = [];

    [Synced(Capacity = 30)] public partial NetArray<NetObject?> SpawnedObjects { get; }

    /// <summary>Whether the place has had its share, of which nothing may be left.</summary>
    [Synced] private partial bool IsStocked { get; set; }

    public void Spawn()
    {
        // A modified game may have struck it off the list, and would have the place filled again and again.
        TakeBack(stock);
        IsStocked = true;
        List<NetId> share = stock = [];
        foreach (var (_, position, facing) in spawnPointsProvider.SetupSpawnPositions(spawnsCountRange))
        {
            if (lootedSpots?.Contains(position) == true)
                continue;

            var rotation = shouldRandomizeYRotation ? Quaternion.FromYaw(Rng.Range(0, 360f)) * facing : facing;
            var spawned = Runner.Spawn(
                objectPrefab, position, rotation, copy => copy.Require<SpawnTransformSync>().InitNetworkState(position, rotation));
            share.Add(spawned.Id);
            if (SpawnedObjects.IndexOf(null) is >= 0 and var slot)
                SpawnedObjects[slot] = spawned;
        }

        // Whoever took the place over during a long frame of this game has put out a share too, and only theirs is on the list.
        Runner.Confirm(NetObject.Id, isInRoom =>
        {
            if (!isInRoom)
                TakeBack(share);
        });
    }

    public void Despawn()
    {
        StrikeOutOthers();
        foreach (var spawned in SpawnedObjects)
        {
            if (spawned is { HasAuthority: true })
                spawned.Despawn();
        }

        SpawnedObjects.Clear();
        stock = [];
        IsStocked = false;
    }

    protected override void OnSpawned()
    {
        playersDetector.PlayerEntered += OnPlayerEntered;
        playersDetector.PlayerExited += OnPlayerExited;
    }

    protected override void OnDespawned()
    {
        playersDetector.PlayerEntered -= OnPlayerEntered;
        playersDetector.PlayerExited -= OnPlayerExited;
    }

    /// <summary>Somebody may have come while the last master's game no longer answered.</summary>
    protected override void OnAuthorityChanged()
    {
        if (!HasAuthority)
            return;

        StrikeOutOthers();
        if (!IsStocked && playersDetector.PlayersInside.Count > 0)
            Spawn();
    }

    private void TakeBack(List<NetId> things) => things.ForEach(thing => Runner.Find(thing)?.Despawn());

    /// <summary>Or the place would take back what it has never put out, such as a player.</summary>
    private void StrikeOutOthers() =>
        SpawnedObjects.KeepOnly(this, static (place, listed) => listed.Object.Template == place.objectPrefab);

    /// <summary>What was put out for a master who has left the room may still be there.</summary>
    private void OnPlayerEntered(PlayerController player, int playersCount)
    {
        if (playersCount == 1 && HasAuthority && SpawnedObjects.All(static left => left is null))
            Spawn();
    }

    private void OnPlayerExited(PlayerController player, int playersCount)
    {
        if (playersCount == 0 && HasAuthority)
            Despawn();
    }
}
