/*
 * Lays items on points that are generated once, and refills when a wait is over. An item on
 * spawnPoints[i] is held in slots[i] and also in the Spawned list of its kind, and SpawnItem and
 * ClearSpawnerData keep the two in step. Enabling the component or reaching nextSpawnTime starts
 * SpawnObjectsInTime; a taken item calls RemoveFromSpawner, which frees its slot and starts the
 * wait. Refilling and removing share one routine, so starting either stops the other.
 */
namespace Verdane.Game.Spawning;

/// <summary>Keeps items lying about on this peer. Some time after one is taken it refills, but never within sight of the player.</summary>
public sealed class RandomCollectibleSpawner : Component
{
    private const float NonKinematicYOffset = 0.5f;
    private const float MinDistanceFromPlayerToSpawn = 10;
    private const float MinDistanceFromPlayerToSpawnSquared = MinDistanceFromPlayerToSpawn * MinDistanceFromPlayerToSpawn;

    internal float radius;
    internal List<ItemSpawnData> itemsToBeSpawned = [];
    internal MinMax<float> respawnIntervalRange;
    internal bool areSpawnedItemsKinematic = true;
    [Wired] internal SpawnPointGenerator spawnPointGenerator;

    /// <summary>Below zero, the radius decides.</summary>
    internal int spawnPointsCount = -1;

    private List<Vector3>? spawnPoints;
    private CollectibleSpawnerCache?[] slots = [];
    private Routine? work;
    private float respawnInterval;
    private float nextSpawnTime;
    /// <summary>
    /// True from the start of a refill until an item is taken. Meanwhile OnFrame ignores the clock.
    /// </summary>
    private bool isSpawningNewItemsFreezed;
    private bool isRemoving;

    public float Radius => radius;

    /// <summary>
    /// The fraction is cut off before one is added, so a radius of 7.5 gives 8 points.
    /// </summary>
    public int SpawnPointsCount => spawnPointsCount < 0 ? (int)radius + 1 : spawnPointsCount;

    public IEnumerable<ItemBehavior> Items => slots.OfType<CollectibleSpawnerCache>().Select(item => item.ItemBehavior);

    /// <summary>Draws the amounts anew and has the next refill start from nothing.</summary>
    public void InitializeSpawnerItems()
    {
        DespawnObjects();
        // The upper bound of a whole-number range is exclusive, hence the added one: a range of 2
        // to 4 is drawn as Range(2, 5).
        foreach (var kind in itemsToBeSpawned)
            kind.AmountToSpawn = Rng.Range(kind.amountToSpawnRange.Min, kind.amountToSpawnRange.Max + 1);

        isSpawningNewItemsFreezed = false;
        nextSpawnTime = 0;
    }

    /// <summary>Puts the items away over a few frames, then goes to sleep.</summary>
    public void DeactivateSpawner()
    {
        if (!Object.IsActiveInHierarchy || isRemoving)
            return;

        // Also keeps OnFrame from starting a refill, which would stop the removal halfway.
        // OnEnable clears it.
        isRemoving = true;
        Begin(Remove());
    }

    public void UnfreezeSpawning()
    {
        // Only the first item taken after a refill starts the wait. With an interval of 60 and
        // items taken at 100 and 130, the refill comes at 160.
        if (isSpawningNewItemsFreezed)
            nextSpawnTime = Time.Now + respawnInterval;

        isSpawningNewItemsFreezed = false;
    }

    protected override void OnCreate()
    {
        respawnInterval = Rng.Range(respawnIntervalRange.Min, respawnIntervalRange.Max);
        // Must come before FillPool, which makes as many items as the amounts drawn here.
        InitializeSpawnerItems();
        itemsToBeSpawned.ForEach(FillPool);
    }

    protected override void OnEnable()
    {
        isRemoving = false;
        // OnDisable has put the items away, so they are laid out again at once. If a wait was
        // still running the flag stays off, and OnFrame refills again when it ends.
        isSpawningNewItemsFreezed = Time.Now >= nextSpawnTime;
        Begin(SpawnObjectsInTime());
    }

    protected override void OnDisable() => DespawnObjects();

    protected override void OnFrame()
    {
        if (isSpawningNewItemsFreezed || isRemoving || Time.Now < nextSpawnTime)
            return;

        // Set before the routine starts, or the next frame would stop it and begin anew.
        isSpawningNewItemsFreezed = true;
        Begin(SpawnObjectsInTime());
    }

    /// <summary>
    /// Without a local player no point counts as near.
    /// </summary>
    private static bool IsNearPlayer(Vector3 point) =>
        PlayerIdentity.LocalPlayerInstance is { } player
        && Vector3.DistanceSquared(player.MovementTransformRoot.Position, point) <= MinDistanceFromPlayerToSpawnSquared;

    /// <summary>Has the items made while the map loads, and not when the player comes by.</summary>
    private static void FillPool(ItemSpawnData kind)
    {
        var pools = ItemPrefabsCollection.Instance;
        // The array holds all the items before the first goes back. Returning each one straight
        // away could hand out the same item every time.
        ItemBehavior[] items = [.. Enumerable.Range(0, kind.AmountToSpawn).Select(_ => pools.GetItemInstance(kind.itemToSpawn))];
        Array.ForEach(items, pools.ReturnItemInstance);
    }

    /// <summary>Takes the drawn slot out of the list.</summary>
    private static int GetRandomSpawnPointIndex(List<int> free)
    {
        var slot = Rng.Pick(free);
        free.Remove(slot);
        return slot;
    }

    private void Begin(IEnumerator<Wait> steps)
    {
        work?.Stop();
        work = StartRoutine(steps);
    }

    private IEnumerator<Wait> SpawnObjectsInTime()
    {
        // The walk mesh and the item pools come with the map.
        while (GameManager.Current is not { IsGameReady: true })
            yield return Wait.Frame;

        // Done on the first run only; later runs reuse the points, and slots must keep the same
        // length as the list.
        if (spawnPoints is null)
        {
            spawnPoints = spawnPointGenerator.GenerateSpawnPoints(this);
            slots = new CollectibleSpawnerCache?[spawnPoints.Count];
        }

        foreach (var kind in itemsToBeSpawned)
        {
            // The free slots are worked out anew for each kind, so a kind sees what the ones
            // before it took.
            SpawnItem(kind, spawnPoints);
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> Remove()
    {
        foreach (var kind in itemsToBeSpawned)
        {
            DespawnItem(kind);
            yield return Wait.Frame;
        }

        // Comes last, since it triggers OnDisable, by which time the items have been put away
        // frame by frame.
        Object.SetActive(false);
    }

    private void SpawnItem(ItemSpawnData kind, List<Vector3> points)
    {
        var free = GetFreeSpawnPositions(points);
        // A kind stays below its amount when too few points are empty and far enough from the
        // player.
        while (kind.Spawned.Count < kind.AmountToSpawn && free.Count > 0)
        {
            var slot = GetRandomSpawnPointIndex(free);
            var item = SpawnSingleObject(kind.itemToSpawn, points[slot]);
            slots[slot] = item;
            kind.Spawned.Add(item);
        }
    }

    private List<int> GetFreeSpawnPositions(List<Vector3> points) =>
        [.. Enumerable.Range(0, points.Count).Where(slot => slots[slot] is null && !IsNearPlayer(points[slot]))];

    private CollectibleSpawnerCache SpawnSingleObject(Template item, Vector3 point)
    {
        // Items with gravity start half a unit up and drop into place.
        var pose = new Pose(point + Vector3.Up * (areSpawnedItemsKinematic ? 0 : NonKinematicYOffset), Rng.Range(0, 360f));
        return CollectibleSpawnerCache.LayOut(item, pose, areSpawnedItemsKinematic, RemoveFromSpawner);
    }

    private void RemoveFromSpawner(CollectibleSpawnerCache item)
    {
        UnfreezeSpawning();
        ClearSpawnerData(item);
    }

    private void ClearSpawnerData(CollectibleSpawnerCache item)
    {
        // The item must still be in a slot: IndexOf would give -1 for a stranger, and the write
        // would throw.
        slots[Array.IndexOf(slots, item)] = null;
        itemsToBeSpawned.ForEach(kind => kind.Spawned.Remove(item));
    }

    private void DespawnObjects() => itemsToBeSpawned.ForEach(DespawnItem);

    private void DespawnItem(ItemSpawnData kind)
    {
        // ClearSpawnerData takes the item out of this list, which is what ends the loop. PutAway
        // then returns it without calling RemoveFromSpawner, so no wait begins.
        while (kind.Spawned is [.., var item])
        {
            ClearSpawnerData(item);
            item.PutAway();
        }
    }
}
