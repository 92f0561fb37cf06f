namespace Verdane.Game.Items;

/// <summary>An item of which only one may lie in the world: putting down another removes the first.</summary>
public sealed class SingleInstanceItemDropper : Component, IDroppableItem
{
    [Wired] internal ItemBehavior behavior;
    [Wired] internal ItemDestroyer destroyer;

    private static SingleInstanceItemDropper? currentInstance;

    public void OnItemDrop(bool fromInventory, int droppedAmount)
    {
        // A collectable item takes itself out of the backpack.
        if (fromInventory && behavior is not CollectableBehavior)
            BackpackController.Instance.RemoveItem(behavior.ItemId, 1);
        if (currentInstance != this)
            currentInstance?.destroyer.DestroyItem();
        currentInstance = this;
    }

    protected override void OnEnable() => LobbyManager.Current?.OnLeaveSession += OnLeaveSession;

    protected override void OnDisable()
    {
        LobbyManager.Current?.OnLeaveSession -= OnLeaveSession;
        if (currentInstance == this)
            currentInstance = null;
    }

    private void OnLeaveSession()
    {
        if (GetInParents<NetworkItemController>() is { HasAuthority: true })
            currentInstance?.destroyer.DestroyItem();
    }
}
