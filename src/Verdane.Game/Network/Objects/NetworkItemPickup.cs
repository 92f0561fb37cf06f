namespace Verdane.Game.Network;

/// <summary>Lets exactly one player collect a container's item, however many reach for it at once.</summary>
public sealed class NetworkItemPickup : NetComponent
{
    [Wired] internal NetworkItemController container;
    [Wired] internal NetworkClaim claim;

    public void Request() => claim.Request();

    protected override void OnCreate() => claim.Granted += Collect;

    /// <summary>A request to remove the item is lost if the authority leaves before it arrives.</summary>
    protected override void OnAuthorityChanged()
    {
        if (container.InstantiatedItem is CollectableBehavior { WasCollected: true })
            container.RPC_DestroyItem();
    }

    private void Collect()
    {
        var isCollected = false;
        RoomExchange.Make(() =>
        {
            var id = NetObject.Id;
            isCollected = container.InstantiatedItem is CollectableBehavior item && item.TryCollect();
            return id;
        });
        if (!isCollected)
            claim.Release();
    }
}
