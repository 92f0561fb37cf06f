namespace Verdane.Game.Items;

/// <summary>Turns item ids into pooled objects, and takes the objects back.</summary>
public sealed class ItemPrefabsCollection : SceneSingleton<ItemPrefabsCollection>
{
    [Wired] internal ItemsCollection listOfItems;

    /// <summary>The networked object that carries a dropped item.</summary>
    [Wired] internal Template containerOfItemToDrop;

    private readonly Dictionary<Template, Pooler> poolers = [];
    private bool isInitialized;

    public ItemsCollection ItemList => listOfItems;

    public int BaseWeaponId => listOfItems.defaultItem.itemId;

    protected override bool DontDestroySingletonOnLoad => true;

    public Item? GetItemData(int id) => listOfItems.GetItem(id);

    public List<Item> GetItems(Predicate<Item> match) => listOfItems.items.FindAll(match);

    public ItemBehavior GetItemInstance(int id, Transform? parent = null)
    {
        var item = GetItemData(id) ?? throw new ArgumentException($"The catalogue has no item {id}.", nameof(id));
        return GetItemInstance(item.itemPrefab, item, parent);
    }

    public ItemBehavior GetItemInstance(Template template, Transform? parent = null) =>
        GetItemInstance(template, template.Get<ItemBehavior>().ItemData, parent);

    public ItemBehavior GetItemInstance(Template template, Item itemData, Transform? parent = null)
    {
        Initialize();
        var instance = poolers[template].GetFromPool();
        instance.Transform.Pose = parent?.Pose ?? new Pose(instance.Transform.Position, Quaternion.Identity);
        instance.SetParent(parent?.Object);

        // The pools outlive scenes, but what is left lying about must go with its map.
        if (parent is null)
            instance.MoveTo(Stage.ActiveScene);

        var behavior = instance.Require<ItemBehavior>();
        behavior.Init(itemData);
        behavior.Prefab = template;

        // Nobody may take what a friend holds, or what is out of sight, and it may have come back like that.
        behavior.Get<IItemGrabbableProperties>()?.SetCanBeGrabbed(true);
        return behavior;
    }

    public void ReturnItemInstance(ItemBehavior item)
    {
        if (!item.Exists())
            return;
        if (item.Prefab is { } template && poolers.TryGetValue(template, out var pool))
            pool.ReturnToPool(item.Object);
        else
            item.Object.Destroy();
        item.OwnersPlayerController = null;
    }

    /// <summary>The item is placed before its container spawns, or the other players would see it fly there.</summary>
    public NetworkItemController InstantiateContainerForObject(int itemId, int amountToDrop, Pose pose)
    {
        var item = GetItemInstance(itemId);
        item.Transform.Pose = pose;
        return InstantiateContainerForObject(item, amountToDrop);
    }

    public NetworkItemController InstantiateContainerForObject(ItemBehavior item, int amountToDrop) =>
        RelayNetworkConnection.Runner!.Spawn(containerOfItemToDrop.Get<NetworkItemController>(), beforeSpawn: container =>
        {
            container.InitNetworkState(item.ItemId, amountToDrop);
            container.SetupItem(item);
        });

    protected override void OnCreate()
    {
        base.OnCreate();
        if (!IsDuplicate)
            Initialize();
    }

    private void Initialize()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        foreach (var item in listOfItems.items)
        {
            InitializePool(item.itemPrefab, item.poolMaxCount, item.poolInitialCount);
            foreach (var extra in item.additionalPrefabsPoolData)
                InitializePool(extra.Prefab, extra.MaxCount, extra.InitialCount);
        }
    }

    /// <summary>A template that several definitions share gets the sum of their counts.</summary>
    private void InitializePool(Template template, int maxCount, int initialCount)
    {
        if (poolers.TryGetValue(template, out var pool))
            pool.IncreasePool(initialCount, maxCount);
        else
            poolers[template] = new Pooler(template, maxCount, Object, startAmount: initialCount);
    }
}
