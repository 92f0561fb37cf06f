/*
 * Remembers the enemies that the area's OnSpawn reports, and refuses a point less than
 * OccupiedRadius from one that is still live.
 */
namespace Verdane.Game.Enemies;

/// <summary>Refuses a point on which one of the area's enemies is standing.</summary>
public sealed class AlreadySpawnedOnPointCondition : AdditionalSpawnCondition
{
    private const float OccupiedRadius = 1;

    [Wired] internal RandomEnemySpawner randomEnemySpawner;

    private readonly List<SpawnElement> spawnedElements = [];

    public override bool CanSpawnOnPoint(Vector3 point)
    {
        // Nothing else takes elements off the list, so those no longer live must go before the
        // distances are checked.
        spawnedElements.RemoveAll(element => !element.IsLive);
        return !spawnedElements.Exists(element => Vector3.Distance(element.Transform.Position, point) < OccupiedRadius);
    }

    protected override void OnCreate() => randomEnemySpawner.OnSpawn += Remember;

    private void Remember(SpawnElement element)
    {
        // An element reported again before it was pruned is not listed twice.
        if (!spawnedElements.Contains(element))
            spawnedElements.Add(element);
    }
}
