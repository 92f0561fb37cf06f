/*
 * Remembers each grown item as a record of what it is, where it lies and how it is turned, and has
 * real objects for the records only during a visit. Entering the trigger lays the remembered items
 * out and may start a routine that adds more; leaving puts the objects away and keeps the records.
 * A point leaves freeSpawnPoints when a record takes it and returns when the item is picked up.
 * The player may enter before Initialize is done, so the visit begins from whichever of the two
 * comes last.
 */
namespace Verdane.Game.Spawning;

/// <summary>
/// Grows items at fixed points, on this peer. They exist only while the local player is near, and are remembered in between.
/// </summary>
public class GatherableItemsSpawner : Component
{
    private const float DelayBetweenNextCheck = 1;

    /// <summary>
    /// Rolled once for the start items and again at each visit.
    /// </summary>
    internal float SpawnChance = 1;
    internal bool isSpawnedObjectKinematic;
    internal List<SpawnPointData> spawnPoints = [];
    internal float baseTimeToRespawn = 320;
    internal float respawnRandomRange = 80;
    internal int amountOfItemsOnStart = 2;

    /// <summary>Below zero, only the points limit it.</summary>
    internal int maxItemsToSpawn = -1;
    [Wired] internal LocalPlayerTriggerEvents playerEnterTriggerEvent;
    [Wired] internal LocalPlayerTriggerEvents playerExitTriggerEvent;

    private readonly List<SpawnedItemInfo> spawnedItemsInfo = [];
    private List<SpawnPointData> freeSpawnPoints = [];
    private Routine? checking;
    /// <summary>
    /// This and timeToNextSpawn start at zero, so a spawn is already due on the first visit.
    /// </summary>
    private float lastItemSpawnedTime;
    private float timeToNextSpawn;
    private bool isInSpawnArea;
    private bool areStartItemsGenerated;
    private bool wasInitialized;

    /// <summary>The items that lie in the world just now.</summary>
    public IEnumerable<ItemBehavior> Items => spawnedItemsInfo.Select(info => info.SpawnedItem?.ItemBehavior).OfType<ItemBehavior>();

    private bool IsSpawnDue => Time.Now > lastItemSpawnedTime + timeToNextSpawn;

    public bool IsSpawnerFull() => freeSpawnPoints.Count == 0 || (maxItemsToSpawn >= 0 && spawnedItemsInfo.Count >= maxItemsToSpawn);

    /// <summary>For spawners that find their points in the scene.</summary>
    protected virtual void SetSpawnPoints() { }

    protected override void OnCreate()
    {
        playerEnterTriggerEvent.onTriggerEnter += PlayerEnterTrigger;
        playerExitTriggerEvent.onTriggerExit += PlayerExitTrigger;
        StartRoutine(Initialize());
    }

    private IEnumerator<Wait> Initialize()
    {
        while (GameManager.Current is not { IsGameReady: true })
            yield return Wait.Frame;

        SetSpawnPoints();
        // A copy, because points are taken out of this list while spawnPoints stays whole.
        freeSpawnPoints = [.. spawnPoints];
        // If this roll fails, areStartItemsGenerated stays false and CheckForNewItems ends at once
        // on every visit, so the spawner stays empty.
        if (Rng.Value() <= SpawnChance)
            SpawnItemsOnStart();

        wasInitialized = true;
        PlayerSpawnInTrigger();
    }

    private void SpawnItemsOnStart()
    {
        areStartItemsGenerated = true;
        GenerateSpawnedItemsInfo(amountOfItemsOnStart);
    }

    /// <summary>For a player who was inside before the game was ready.</summary>
    private void PlayerSpawnInTrigger()
    {
        if (isInSpawnArea)
            BeginVisit();
    }

    private void PlayerEnterTrigger(Collider player)
    {
        if (isInSpawnArea)
            return;

        isInSpawnArea = true;
        if (wasInitialized)
            BeginVisit();
    }

    private void PlayerExitTrigger(Collider player)
    {
        isInSpawnArea = false;
        checking?.Stop();
        DespawnCachedItems();
    }

    private void DespawnCachedItems()
    {
        foreach (var info in spawnedItemsInfo)
        {
            // PutAway drops the callback first. Otherwise OnPickUpItem would remove the record
            // from the list while this loop walks it.
            info.SpawnedItem?.PutAway();
            info.SpawnedItem = null;
        }
    }

    private void BeginVisit()
    {
        SpawnCachedItems();
        // The checks run only in a visit that wins the roll with a spawn already due. Any other
        // visit shows the remembered items and starts a new wait.
        if (Rng.Value() <= SpawnChance && IsSpawnDue)
            checking = StartRoutine(CheckForNewItems());
        else
            RestartClock();
    }

    private IEnumerator<Wait> CheckForNewItems()
    {
        while (areStartItemsGenerated)
        {
            // Makes up for time away: 960 seconds at a base of 320 gives 3 items. The wait can be
            // shorter than the base, so the floor of 1 still grows an item after, say, 290
            // seconds.
            if (IsSpawnDue && !IsSpawnerFull())
                SpawnItems(Scalar.Round(MathF.Max((Time.Now - lastItemSpawnedTime) / baseTimeToRespawn, 1)));

            yield return Wait.Seconds(DelayBetweenNextCheck);
        }
    }

    private void SpawnItems(int count)
    {
        GenerateSpawnedItemsInfo(count);
        SpawnCachedItems();
        RestartClock();
    }

    private void RestartClock()
    {
        lastItemSpawnedTime = Time.Now;
        timeToNextSpawn = GenerateTimeToNextSpawn();
    }

    /// <summary>
    /// With the defaults, 320 plus or minus 40, so between 280 and 360 seconds.
    /// </summary>
    private float GenerateTimeToNextSpawn() => baseTimeToRespawn + Rng.Range(-respawnRandomRange / 2, respawnRandomRange / 2);

    private void GenerateSpawnedItemsInfo(int count)
    {
        // Testing for a full spawner before each draw also keeps Rng.Pick from getting an empty
        // list, and ends the loop early when count exceeds the room left.
        for (; count > 0 && !IsSpawnerFull(); count--)
        {
            var point = Rng.Pick(freeSpawnPoints);
            var item = point.Pool.GetItem();
            freeSpawnPoints.Remove(point);
            // The rotation is drawn once and kept, so the item lies the same way on each visit.
            spawnedItemsInfo.Add(new SpawnedItemInfo(item, point, item.GetRotation()));
        }
    }

    private void SpawnCachedItems()
    {
        foreach (var info in spawnedItemsInfo)
        {
            var pose = new Pose(info.SpawnPoint.PointToSpawn.Position, info.Rotation);
            // Only records without an object get one, so this can run again while other items are
            // already out.
            info.SpawnedItem ??= CollectibleSpawnerCache.LayOut(info.ItemToSpawn.Item, pose, isSpawnedObjectKinematic, OnPickUpItem);
        }
    }

    private void OnPickUpItem(CollectibleSpawnerCache item) => FreeItemSlot(spawnedItemsInfo.First(info => info.SpawnedItem == item));

    private void FreeItemSlot(SpawnedItemInfo info)
    {
        spawnedItemsInfo.Remove(info);
        freeSpawnPoints.Add(info.SpawnPoint);
    }

    /// <summary>
    /// Records compare by value, SpawnedItem included, and FreeItemSlot relies on that comparison
    /// to remove the right entry. SpawnedItem is null while the player is away.
    /// </summary>
    private sealed record SpawnedItemInfo(ItemToSpawn ItemToSpawn, SpawnPointData SpawnPoint, Quaternion Rotation)
    {
        public CollectibleSpawnerCache? SpawnedItem { get; set; }
    }
}
