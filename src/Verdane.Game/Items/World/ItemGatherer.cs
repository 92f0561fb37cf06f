namespace Verdane.Game.Items;

/// <summary>What collecting an item gives. Whatever the backpack refuses stays in the world for the next try.</summary>
public sealed class ItemGatherer : Component, IItemGathererCallback
{
    [Wired] internal CollectableBehavior behavior;

    /// <summary>What is given instead of the item itself, when set.</summary>
    internal ItemsListComponent? itemsToGather;

    /// <summary>The units in a find that nobody has counted out, such as an enemy's drop of ammunition.</summary>
    internal int unitsPerFind = 1;

    internal bool shouldIncludeGatheringBonus;

    /// <summary>The item counts towards the limit on dropped items.</summary>
    internal bool isLimitedItem = true;

    private List<Item> unCollectedItems = [];

    public event Action<SceneObject>? OnAllItemsGathered;

    public bool IsSpawnedFromSpawner { get; set; }

    /// <summary>How many of each thing it stands for, unless it came out of somebody's backpack.</summary>
    public int Units => itemsToGather is { IsReplaced: true } ? 1 : unitsPerFind;

    /// <summary>True when everything was given.</summary>
    public bool OnItemCollect()
    {
        Get<SideActivitySpotController>()?.SaveCompletedSpot();
        var items = unCollectedItems.Count > 0 ? unCollectedItems : itemsToGather?.Items ?? [behavior.ItemData];
        var modifiers = behavior.FitsFullBackpack ? RewardModifiers.IgnoreLimit : RewardModifiers.None;
        unCollectedItems = items.FindAll(item => !BackpackController.Instance.AddItem(item, GetAmount(), modifiers));
        if (unCollectedItems.Count > 0)
            return false;
        OnAllItemsGathered?.Invoke(Object);
        return true;
    }

    protected override void OnCreate() => behavior.OnCollect = OnItemCollect;

    protected override void OnEnable()
    {
        IsSpawnedFromSpawner = false;
        unCollectedItems.Clear();
    }

    protected override void OnDisable()
    {
        if (isLimitedItem)
            DroppedItemsLimiter.Current?.OnItemGrabbed(behavior);
    }

    private int GetAmount()
    {
        if (IsSpawnedFromSpawner && shouldIncludeGatheringBonus)
            return Rng.Value() < SkillsBonusesController.Instance.GetBonus(BonusType.GatheringChance) ? 2 : 1;
        return GetInParents<NetworkItemController>() is { IsSpawned: true } container
            ? new NetworkItemData(behavior.ItemId, container.ItemAmount, RarityType.Common).MadePlausible(behavior.ItemData).Amount
            : Units;
    }
}
