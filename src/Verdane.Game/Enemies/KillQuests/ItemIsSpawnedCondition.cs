/*
 * Hears of each new enemy through ZombieManager, hooks the loot droppers of those from its own
 * spawner and remembers the latest drop with the wanted item id. Waves are held back only while
 * that object exists and is active, so they resume once it is destroyed or hidden.
 */
namespace Verdane.Game.Enemies;

/// <summary>Holds the waves back while the item that the quest is after lies where an enemy dropped it for the local player.</summary>
public sealed class ItemIsSpawnedCondition : SpawnCondition
{
    [Wired] internal EnemySpawner enemySpawner;
    [Wired] internal Item itemToCheck;

    private readonly HashSet<LootDropper> lootDroppersWithRegisteredEvent = [];
    private SceneObject? registeredDropObject;

    public override bool CanSpawn() => registeredDropObject.OrNull() is not { IsActiveInHierarchy: true };

    protected override void OnEnable() => ZombieManager.Instance.onZombieSpawn += WatchLoot;

    protected override void OnDisable()
    {
        ZombieManager.Current?.onZombieSpawn -= WatchLoot;
        foreach (var dropper in lootDroppersWithRegisteredEvent)
            dropper.OnDrop -= Register;

        lootDroppersWithRegisteredEvent.Clear();
    }

    private void WatchLoot(Enemy enemy)
    {
        if (enemy.SpawnerOrigin != enemySpawner)
            return;

        // Add returns false for a known dropper, so one that is met again is not subscribed twice.
        foreach (var dropper in enemy.Object.GetAll<LootDropper>().Where(lootDroppersWithRegisteredEvent.Add))
            dropper.OnDrop += Register;
    }

    private void Register(SceneObject drop)
    {
        if (drop.Get<ItemBehavior>()?.ItemId == itemToCheck.Id)
            registeredDropObject = drop;
    }
}
