namespace Verdane.Game.Items;

/// <summary>A picture of where a treasure lies. Its copy in the world vanishes for a player who has it.</summary>
public abstract class TreasureHintItem : Component
{
    [Wired] internal ItemBehavior itemBehaviour;

    /// <summary>Whether the player had it already when this copy came into the world.</summary>
    protected bool IsOwned { get; private set; }

    public void AddHintToSave()
    {
        if (PlayerIdentity.LocalPlayerInstance is { HasAuthority: true })
            PlayerSaveController.CurrentPlayerSave.AddTreasureHuntHint(itemBehaviour.ItemId);
    }

    /// <summary>The hint has entered the backpack for the first time.</summary>
    protected abstract void OnCollected();

    protected override void OnEnable()
    {
        IsOwned = BackpackController.Instance.HasItem(itemBehaviour.ItemId);
        if (!IsOwned)
            BackpackController.Instance.OnItemAdd += OnItemAdded;
    }

    protected override void OnStart()
    {
        if (IsOwned && PlayerIdentity.LocalPlayerInstance?.Inventory.DominantHandItem?.ItemId != itemBehaviour.ItemId)
            Object.SetActive(false);
    }

    protected override void OnDisable() => BackpackController.Current?.OnItemAdd -= OnItemAdded;

    private void OnItemAdded(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        if (item.Id != itemBehaviour.ItemId)
            return;
        OnCollected();
        if (Object.IsActiveInHierarchy)
            StartRoutine(DisableItem());
    }

    private IEnumerator<Wait> DisableItem()
    {
        yield return Wait.Frame;
        Object.SetActive(false);
    }
}
