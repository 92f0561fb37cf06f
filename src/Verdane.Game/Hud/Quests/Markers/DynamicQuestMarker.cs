namespace Verdane.Game.Hud;

/// <summary>Keeps an errand's marker on the nearest of its areas that the player has not yet cleared.</summary>
public sealed class DynamicQuestMarker : Component
{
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
        if (FindTheClosestSpawnerWithZombie(player) is not { } closest || closest == currentMarkedSpawner)
            return;
        currentMarkedSpawner = closest;
        markerSetter.Setup(closest.centerSpawnPoint, closest.radius, currentQuestStep);
    }

    private RandomEnemySpawner? FindTheClosestSpawnerWithZombie(PlayerController player)
    {
        RandomEnemySpawner? closest = null;
        var closestDistance = float.MaxValue;
        foreach (var spawner in availableSpawners)
        {
            var distance = Vector3.DistanceSquared(player.MovementTransformRoot.Position, spawner.Transform.Position);
            if (distance < closestDistance && !HasPlayerKilledAllZombies(spawner, player))
                (closest, closestDistance) = (spawner, distance);
        }

        return closest;
    }
}
