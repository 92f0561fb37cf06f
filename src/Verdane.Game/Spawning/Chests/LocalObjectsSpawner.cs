/*
 * Puts objects at the spawn points when a player under this peer's authority enters the detector,
 * and takes them back when the component is disabled. An object that is out is in spawnedObjects
 * and an idle one is in pool; Spawn moves it one way and Return the other. Return is reached from
 * Despawn and from the object's own disable event.
 */
namespace Verdane.Game.Spawning;

/// <summary>
/// Puts out a few objects, on this peer only, when the local player comes by. Each returns to the pool when it is disabled.
/// </summary>
public sealed class LocalObjectsSpawner : Component
{
    [Wired] internal Template prefab;
    [Wired] internal ISpawnPointsProvider spawnPointsProvider;
    [Wired] internal PlayersDetector playersDetector;
    internal MinMax<int> spawnsCountRange;

    private readonly Stack<SceneObject> pool = [];
    private readonly List<SceneObject> spawnedObjects = [];

    public void Spawn()
    {
        foreach (var point in spawnPointsProvider.SetupSpawnPositions(spawnsCountRange))
        {
            // With two idle objects and three points, two are reused and one is created.
            var spawned = pool.TryPop(out var idle) ? idle : Create();
            spawnedObjects.Add(spawned);
            // The object is moved while still inactive, so whatever runs on enabling finds it in
            // its new place.
            spawned.Transform.Position = point.Point;
            spawned.SetActive(true);
        }
    }

    public void Despawn()
    {
        while (spawnedObjects.Count > 0)
            Return(spawnedObjects[^1]);
    }

    protected override void OnEnable() => playersDetector.PlayerEntered += OnPlayerEntered;

    protected override void OnDisable()
    {
        playersDetector.PlayerEntered -= OnPlayerEntered;
        Despawn();
    }

    private void OnPlayerEntered(PlayerController player, int playersCount)
    {
        // While even one object is still out, another entry adds nothing.
        if (player.HasAuthority && spawnedObjects.Count == 0)
            Spawn();
    }

    private SceneObject Create()
    {
        var created = prefab.Instantiate(Object, copy => copy.SetActive(false));
        // Subscribing here, once per object, keeps reuse from stacking up handlers.
        created.Require<ComponentLifecycleEvents>().OnDisableEvent += relay => Return(relay.Object);
        return created;
    }

    private void Return(SceneObject spawned)
    {
        // Switching the object off below raises its disable event, which calls Return again. By
        // then it is off the list, so the second call ends here and the object is not pushed
        // twice.
        if (!spawnedObjects.Remove(spawned))
            return;

        spawned.SetActive(false);
        pool.Push(spawned);
    }
}
