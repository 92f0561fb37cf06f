namespace Verdane.Game.Hud;

/// <summary>Keeps a hunt's marker on the nearest of its areas that the player has not yet cleared, and there on the nearest enemy.</summary>
public sealed class DynamicQuestMarker : Component
{
    /// <summary>How far outside an area the player sees who is in it.</summary>
    private const float Sight = 10;

    [Wired] internal QuestMarkerSetter markerSetter;
    internal int markCheckFrequency = 10;

    private readonly List<RandomEnemySpawner> availableSpawners = [];
    private int frameToUpdateMarker;
    private RandomEnemySpawner? currentMarkedSpawner;
    private StoryQuestStep? currentQuestStep;

    public void Setup(List<RandomEnemySpawner> spawners, StoryQuestStep questStep)
    {
        currentQuestStep = questStep;
        availableSpawners.Clear();
        availableSpawners.AddRange(spawners);
        UpdateMarker();
    }

    public void Hide()
    {
        availableSpawners.Clear();
        Object.SetActive(false);
        currentMarkedSpawner = null;
    }

    protected override void OnCreate() => frameToUpdateMarker = Rng.Range(0, markCheckFrequency);

    protected override void OnFrame()
    {
        if (Time.Frame % markCheckFrequency == frameToUpdateMarker)
            UpdateMarker();
    }

    private static bool HasPlayerKilledAllZombies(RandomEnemySpawner spawner, PlayerController player) =>
        spawner.SpawnedZombieCount < 1 && spawner.PlayersInside.Contains(player);

    private void UpdateMarker()
    {
        if (currentQuestStep is null || PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        if (FindTheClosestSpawnerWithZombie(player) is { } closest && closest != currentMarkedSpawner)
        {
            currentMarkedSpawner = closest;
            markerSetter.Setup(closest.centerSpawnPoint, closest.radius, currentQuestStep);
        }

        if (currentMarkedSpawner is { } area)
            markerSetter.Transform.Position = FindNearestEnemy(area, player.MovementTransformRoot.Position) ?? area.centerSpawnPoint;
    }

    /// <summary>Whoever has arrived would otherwise be led away from the enemies before them, to the empty middle of the area.</summary>
    private static Vector3? FindNearestEnemy(RandomEnemySpawner area, Vector3 player)
    {
        if (Vector3.Distance(player, area.centerSpawnPoint) > area.radius + Sight)
            return null;

        Vector3? nearest = null;
        for (var index = 0; index < area.GetSpawnedZombiesCount(); index++)
        {
            if (area.GetSpawnedZombieByIndex(index) is { IsSpawned: true } enemy && enemy.Get<EnemyStats>() is { IsAlive: true }
                && (nearest is not { } best || Vector3.DistanceSquared(player, enemy.Transform.Position) < Vector3.DistanceSquared(player, best)))
            {
                nearest = enemy.Transform.Position;
            }
        }

        return nearest;
    }

    private RandomEnemySpawner? FindTheClosestSpawnerWithZombie(PlayerController player)
    {
        RandomEnemySpawner? closest = null;
        var closestDistance = float.MaxValue;
        foreach (var spawner in availableSpawners)
        {
            var distance = Vector3.DistanceSquared(player.MovementTransformRoot.Position, spawner.Transform.Position);

            // Whoever comes back in the middle of the hunt is there before its enemies.
            if (distance < closestDistance && (currentMarkedSpawner is null || !HasPlayerKilledAllZombies(spawner, player)))
                (closest, closestDistance) = (spawner, distance);
        }

        return closest;
    }
}
