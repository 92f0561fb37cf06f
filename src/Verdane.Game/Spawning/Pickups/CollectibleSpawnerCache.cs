namespace Verdane.Game.Spawning;

/// <summary>Gives a spawner the parts of an item it lays out, and tells it when the item has been taken or broken.</summary>
public sealed class CollectibleSpawnerCache : Component
{
    private Action<CollectibleSpawnerCache>? taken;

    public ItemBehavior ItemBehavior { get; private set; } = null!;

    private IItemGrabbableProperties? ItemGrabbableProperties => Get<IItemGrabbableProperties>();

    private IDestroyableObject? SpawnedItemDestroyer => Get<IDestroyableObject>();

    /// <summary>Takes an item from its pool and lays it in the world.</summary>
    public static CollectibleSpawnerCache LayOut(Template item, Pose pose, bool isKinematic, Action<CollectibleSpawnerCache> onTaken)
    {
        var instance = ItemPrefabsCollection.Instance.GetItemInstance(item.Get<ItemBehavior>().ItemId);
        var cache = instance.Object.GetOrAdd<CollectibleSpawnerCache>();
        cache.taken = onTaken;
        instance.Get<ItemGatherer>()?.IsSpawnedFromSpawner = true;
        instance.Transform.Pose = pose;
        instance.ItemPhysics.SetGravity(!isKinematic);
        instance.Get<ItemDecoration>()?.SpawnAllDecorations();
        return cache;
    }

    /// <summary>Returns the item to its pool without its counting as taken.</summary>
    public void PutAway()
    {
        taken = null;
        if (ItemBehavior.Exists())
            ItemPrefabsCollection.Current?.ReturnItemInstance(ItemBehavior);
    }

    protected override void OnCreate()
    {
        ItemBehavior = Require<ItemBehavior>();
        ItemGrabbableProperties?.OnHandGrabbed += _ => AnnounceTaken();
        SpawnedItemDestroyer?.OnItemDestroyEvent += _ => AnnounceTaken();
    }

    /// <summary>An item that goes straight into the backpack is never held: it just returns to its pool.</summary>
    protected override void OnDisable() => AnnounceTaken();

    private void AnnounceTaken()
    {
        var listener = taken;
        taken = null;
        listener?.Invoke(this);
    }
}
