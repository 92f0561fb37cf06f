/*
 * Each spawn builds a record, creates the enemy, colours its marker and tries to list it in the
 * roster. Deaths and deliberate removals both go through RemoveDeadEnemyFromSpawner, so the
 * removal event follows only a successful unlisting. The colour last given to SetZombiesColor is
 * remembered and passed on to enemies that spawn later.
 */
namespace Verdane.Game.Enemies;

/// <summary>Spawns and lists the enemies of a quest at fixed points.</summary>
public sealed class EnemySpawner : EnemyRoster
{
    private const float SampleDistance = 30;

    /// <summary>Whoever rose right before a player's feet would have the first blow.</summary>
    private const float FairDistance = 5;
    private const int Tries = 8;

    internal float radius;
    internal List<Vector3> spawnPoints = [];

    private readonly Route route = new();
    private UnitPurposeType unitPurpose;

    public event Action<SpawnElement>? OnEnemySpawned;

    public event Action<NetObject>? OnSpawnedZombieAdded;

    public event Action<NetObject>? OnSpawnedZombieRemoved;

    public event Action<DamageInfo>? OnSpawnedEnemyDeath;

    public float Radius => radius;

    public override int MaxZombieCount { get; set; } = Slots;

    public Vector3 GetRandomSpawnPoint() => Rng.Pick(spawnPoints);

    public void SpawnZombieAtRandomPointInVicinity(Enemy enemy, int zombieLevel, int questStepId, bool aggroOnSight) =>
        SpawnZombie(FairSpawnPoint(), enemy, zombieLevel, questStepId, aggroOnSight);

    public void SpawnZombie(Vector3 spawnPoint, Enemy template, int zombieLevel, int questStepId, bool aggroOnSight)
    {
        var record = new EnemySpawnRecord(zombieLevel, Transform.Position, spawnPoint, radius);
        var enemy = (record with { QuestId = questStepId, AggroOnSight = aggroOnSight, Spawner = this }).Spawn(Runner, template);
        var element = enemy.Require<SpawnElement>();
        element.UpdateMarker(unitPurpose);
        // The added event depends on the roster accepting the enemy, while OnEnemySpawned below is
        // raised either way. KillQuestSpawner relies on the latter to hand the quest step to new
        // enemies.
        if (AddSpawnedEnemyToSpawner(enemy))
            OnSpawnedZombieAdded?.Invoke(enemy.NetObject);

        OnEnemySpawned?.Invoke(element);
    }

    public void SetZombiesColor(UnitPurposeType purpose)
    {
        unitPurpose = purpose;
        for (var slot = 0; slot < GetSpawnedZombiesCount(); slot++)
        {
            // Slots can be empty, so an index does not always lead to an enemy.
            if (SpawnedZombies[slot] is not { } enemy)
                continue;

            if (enemy.Get<SpawnElement>() is { } element)
            {
                element.UpdateMarker(purpose);
            }
            else
            {
                Log.Error("Couldn't get network view", this);
                // This only takes the enemy off the list; the call does not itself despawn it.
                RemoveDeadEnemyFromSpawner(enemy);
            }
        }
    }

    public bool RemoveDeadEnemyFromSpawner(NetObject enemy)
    {
        if (!Unlist(enemy))
            return false;

        OnSpawnedZombieRemoved?.Invoke(enemy);
        return true;
    }

    /// <summary>Finds a point within the radius from which the spawner can be reached on foot.</summary>
    public bool TryGenerateSpawnPoint(int tries, float searchRadius, out Vector3 spawnPoint)
    {
        // An attempt succeeds only if walkable ground is found near the random point and a
        // complete route leads from there to the spawner. With zero tries the loop is skipped and
        // the method fails at once.
        for (var attempt = 0; attempt < tries; attempt++)
        {
            if (RandomPointInArea(out spawnPoint, searchRadius) && CheckIfPointIsValidSpawn(spawnPoint))
                return true;
        }

        // Overwrites the last rejected candidate, so a failed search hands out no unreachable
        // point.
        spawnPoint = Vector3.Zero;
        return false;
    }

    protected override void RemoveZombieFromSpawnerAfterDeath(ZombieHitInfo death)
    {
        // A death whose enemy could not be unlisted raises neither event.
        if (RemoveDeadEnemyFromSpawner(death.NetworkObject))
            OnSpawnedEnemyDeath?.Invoke(death.DamageInfo);
    }

    private Vector3 FairSpawnPoint()
    {
        var point = GetRandomSpawnPoint();
        // After the first pick come at most 8 more. The ninth point is returned without a check,
        // so players standing near all the points can delay the choice but not prevent a spawn.
        for (var attempt = 0; attempt < Tries && NetworkPool.Instance.PlayerControllers.AnyWithin(FairDistance, point); attempt++)
            point = GetRandomSpawnPoint();
        return point;
    }

    private bool RandomPointInArea(out Vector3 point, float searchRadius) =>
        WalkWorld.TryNearest(Transform.Position + Rng.InCircle().OnGround() * searchRadius, SampleDistance, out point);

    private bool CheckIfPointIsValidSpawn(Vector3 point) => WalkWorld.FindRoute(point, Transform.Position, route) == RouteStatus.Complete;
}
