namespace Verdane.Game.Enemies;

/// <summary>Knows the map's areas, and finds those that suit a place, a level, a kind of enemy or a quest.</summary>
public sealed class EnemySpawnersController : SceneSingleton<EnemySpawnersController>
{
    internal List<RandomEnemySpawner> randomEnemySpawners = [];

    private List<RandomEnemySpawner>? spawnersToOccupateByDailyQuests;
    private bool isSorted;

    public List<RandomEnemySpawner> GetSpawnersInArea(Bounds bounds) =>
        randomEnemySpawners.FindAll(area => bounds.Contains(area.Transform.Position));

    public List<RandomEnemySpawner> GetSpawnersForQuest(StoryQuestStep step) =>
        randomEnemySpawners.FindAll(area => area.availableInQuestSteps.Contains(step));

    /// <summary>Areas of rising level, from the first that is not beneath the given one. The window slides back at the top end.</summary>
    public List<RandomEnemySpawner> GetSpawnersInOptimalLevelRange(int max, int expectedSpawnersAmount)
    {
        SortSpawners();
        return WindowOf(randomEnemySpawners, max, expectedSpawnersAmount);
    }

    public RandomEnemySpawner? GetSpawnerInLevelRange(int maxLevel) => GetSpawnersInOptimalLevelRange(maxLevel, 1).FirstOrDefault();

    /// <summary>
    /// Only the first call chooses. These areas have to send hordes, and a herd of deer would run away. Nor may a friend's target stand there.
    /// </summary>
    public List<RandomEnemySpawner> SetSpawnersToOccupateByDailyQuests(int maxLevel, int numberOfSpawners)
    {
        if (spawnersToOccupateByDailyQuests is { } reserved)
            return reserved;

        SortSpawners();
        var targets = Stage.FindAll<MapEventWithEnemySpawner>();
        var free = randomEnemySpawners.FindAll(area => area.unitTypes.Contains(UnitType.BasicEnemy)
            && !targets.Exists(target => Vector3.Distance(target.Transform.Position, area.centerSpawnPoint) < area.radius));
        return spawnersToOccupateByDailyQuests = WindowOf(free, maxLevel, numberOfSpawners);
    }

    public RandomEnemySpawner? GetSpawnerToOccupateByDailyQuest()
    {
        if (spawnersToOccupateByDailyQuests is not { Count: > 0 } reserved)
            return null;

        var area = Rng.Pick(reserved);
        reserved.Remove(area);
        return area;
    }

    /// <summary>The areas with that kind of enemy whose lowest level is nearest to the given one.</summary>
    public List<RandomEnemySpawner> GetAllOptimalSpawners(UnitType unitType, int maxLevel)
    {
        var byDifference = randomEnemySpawners.Where(area => area.unitTypes.Contains(unitType))
            .GroupBy(area => Math.Abs(area.MinLevel - maxLevel));
        return byDifference.MinBy(group => group.Key)?.ToList() ?? [];
    }

    public RandomEnemySpawner? GetOptimalSpawner(UnitType unitType, int maxLevel) =>
        GetAllOptimalSpawners(unitType, maxLevel) is { Count: > 0 } areas ? Rng.Pick(areas) : null;

    /// <summary>The optimal areas that lie closest together. Null when no area has that kind of enemy.</summary>
    public List<RandomEnemySpawner>? GetOptimalSpawners(UnitType unitType, int maxLevel, int maxSpawnersCount)
    {
        var candidates = GetAllOptimalSpawners(unitType, maxLevel);
        if (candidates.Count == 0)
            return null;

        if (maxSpawnersCount >= candidates.Count)
            return candidates;

        return candidates
            .Select(centre => candidates.OrderBy(area => Distance(centre, area)).Take(maxSpawnersCount).ToList())
            .MinBy(group => group.Sum(area => Distance(group[0], area)));
    }

    /// <summary>A point in an area that is not above the level, or in the first area if all are.</summary>
    public Vector3 GetRandomSpawnPoints(int maxLevel)
    {
        var suitable = randomEnemySpawners.FindAll(area => area.MinLevel <= maxLevel);
        var chosen = suitable.Count > 0 ? Rng.Pick(suitable) : randomEnemySpawners.FirstOrDefault();
        return chosen?.GetRandomSpawnPoint() ?? Transform.Position;
    }

    public void DisableAllSpawners()
    {
        foreach (var area in randomEnemySpawners)
        {
            area.DespawnZombies();
            area.Object.SetActive(false);
        }
    }

    public void EnableAllSpawners() => randomEnemySpawners.ForEach(area => area.Object.SetActive(true));

    private static List<RandomEnemySpawner> WindowOf(List<RandomEnemySpawner> sorted, int max, int expectedSpawnersAmount)
    {
        var count = Math.Min(expectedSpawnersAmount, sorted.Count);
        if (count <= 0)
            return [];

        var level = Scalar.Clamp(max, sorted[0].MaxLevel - 1, sorted[^1].MaxLevel - 1);
        var start = sorted.FindIndex(area => area.MaxLevel > level);
        return sorted.GetRange(Math.Min(start, sorted.Count - count), count);
    }

    private static float Distance(RandomEnemySpawner a, RandomEnemySpawner b) =>
        Vector3.Distance(a.Transform.Position, b.Transform.Position);

    private void SortSpawners()
    {
        if (!isSorted)
            randomEnemySpawners = [.. randomEnemySpawners.OrderBy(area => area.MinLevel).ThenBy(area => area.MaxLevel)];

        isSorted = true;
    }
}
