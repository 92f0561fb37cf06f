namespace Verdane.Game.Items;

/// <summary>The one way by which an item leaves the world: through its networked container, or back to its pool.</summary>
public sealed class ItemDestroyer : Component, IDestroyableObject
{
    [Wired] internal ItemBehavior behavior;

    public event Action? OnItemDestroy;

    public event Action<IDestroyableObject>? OnItemDestroyEvent;

    public void DestroyItem()
    {
        // An item that is switched off is in its pool already, or put away by its holder.
        if (behavior.IsCarried || !Object.IsActive)
            return;
        OnItemDestroy?.Invoke();
        OnItemDestroyEvent?.Invoke(this);

        if (behavior.IsManagedByContainer && GetInParents<NetworkItemController>() is { IsSpawned: true } container)
            container.RPC_DestroyItem();
        else
            ItemPrefabsCollection.Instance.ReturnItemInstance(behavior);
    }
}
