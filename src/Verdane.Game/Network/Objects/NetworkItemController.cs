namespace Verdane.Game.Network;

/// <summary>
/// An item that lies in the world for everyone. Each peer puts its own instance of the item under this container; whoever grabs it
/// simulates it, and the others follow.
/// </summary>
public sealed partial class NetworkItemController : NetComponent
{
    /// <summary>How many of the things that friends have thrown are simulated here too. A fight needs no more.</summary>
    private const int MostInFlight = 16;

    private static readonly List<NetworkItemController> InFlight = [];

    private ItemPhysicsController? itemPhysics;
    private IItemGrabbableProperties? grabbableProperties;

    /// <summary>The local player has grabbed the item, and authority may still be on its way.</summary>
    private bool isGrabbedAfterStateAuthorityChanged;

    public event Action? ItemSetuped;

    /// <summary>The item has become another, as raw meat does over a fire.</summary>
    public event Action<ItemBehavior>? OnItemIdChange;

    [Synced(OnChange = nameof(OnItemIdChangeNetworked), ProxiesOnly = true)] public partial int ItemId { get; set; }
    [Synced] public partial int ItemAmount { get; set; }
    [Synced(OnChange = nameof(OnIsGrabbedChanged), ProxiesOnly = true)] public partial bool IsGrabbed { get; set; }

    /// <summary>A throwable has left the hand for good: nobody can take it any more, and it goes with whoever threw it.</summary>
    [Synced] public partial bool IsThrown { get; set; }

    [Synced(Accuracy = 0.001f, Smooth = true)] public partial Vector3 TargetPosition { get; set; }
    [Synced(Accuracy = 0.001f, Smooth = true)] public partial Quaternion TargetRotation { get; set; }

    public ItemBehavior? InstantiatedItem { get; private set; }

    private bool UsesLocalPhysics => itemPhysics is { UseLocalPhysics: true };

    public void InitNetworkState(int itemId, int itemAmount) => (ItemId, ItemAmount) = (itemId, itemAmount);

    /// <summary>Adopts an instance, unless there is one already.</summary>
    public void SetupItem(ItemBehavior? item)
    {
        if (item is null)
        {
            Log.Error("null reference to item");
            return;
        }

        if (InstantiatedItem is not null)
            return;

        Wire(item);
        item.Object.SetParent(Object);
        PublishPose();
        ItemSetuped?.Invoke();
    }

    public void SetupItem(int itemId, Vector3 position, Quaternion rotation)
    {
        if (itemId < 0)
        {
            Log.Error("item id is not set");
        }
        else if (ItemPrefabsCollection.Instance.GetItemData(itemId) is not null)
        {
            var item = ItemPrefabsCollection.Instance.GetItemInstance(itemId, Transform);
            Wire(item);
            item.Transform.Pose = new Pose(position, rotation);
        }

        ItemSetuped?.Invoke();
    }

    public void RequestStateAuthority() => NetObject.RequestAuthority();

    public void SetThrowForce(Vector3 velocity, Vector3 angularVelocity)
    {
        itemPhysics?.SetGravity(true);
        itemPhysics?.SetThrowForce(velocity, angularVelocity);
    }

    public void OnItemDrop(int dropAmount)
    {
        if (InstantiatedItem?.Object is { } item)
        {
            var parts = item.GetAll<IDroppableItem>() is { Count: > 0 } own ? own : item.GetAllInChildren<IDroppableItem>();
            parts.ForEach(part => part.OnItemDrop(true, dropAmount));
        }

        TryChangeGrabItem(false);
    }

    public void OnItemReleased()
    {
        if (InstantiatedItem is not { } item)
            return;

        item.Object.GetAll<IDroppableItem>().ForEach(part => part.OnItemRelease());
        if (item is not { AdditionalType: WeaponTypes.Throwable, IsReadyToUse: true } || !HasAuthority)
            return;

        IsThrown = true;
        RPC_AdjustPropertiesAfterThrown();
    }

    public void TryChangeGrabItem(bool shouldBeGrabbed)
    {
        if (!IsSpawned)
        {
            Log.Error($"TryChangeGrabItem Object is null: {Object.Name}");
            return;
        }

        // What has been asked for already is on its way here, whoever else has closed a hand on it meanwhile.
        isGrabbedAfterStateAuthorityChanged =
            shouldBeGrabbed && (!IsGrabbed || Authority.IsNone || NetObject.IsRequestingAuthority);
        if (isGrabbedAfterStateAuthorityChanged || Authority.IsNone)
            RequestStateAuthority();
        if (!HasAuthority)
            return;

        IsGrabbed = isGrabbedAfterStateAuthorityChanged;
        if (!IsGrabbed)
            grabbableProperties?.SetCanBeGrabbed(true);
    }

    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_DestroyItem() => NetObject.Despawn();

    /// <summary>A friend has shot a mine. Only the game of whoever laid it can set it off.</summary>
    [RemoteCall(CallFrom.Anyone, CallTo.Authority)]
    public void RPC_HitItem() => InstantiatedItem?.Get<DamageableItem>()?.OnDamageRecieved.Raise();

    [RemoteCall(CallFrom.Authority, CallTo.Others)]
    public void RPC_AdjustPropertiesAfterThrown() => ShowAsThrown();

    protected override void OnSpawned()
    {
        if (HasAuthority)
            return;

        SetupItem(ItemId, TargetPosition, TargetRotation);
        ChangeIsGrabbed(IsGrabbed);
        if (IsThrown)
            ShowAsThrown();
    }

    protected override void OnDespawned() => ReturnItem();

    protected override void OnDisable() => isGrabbedAfterStateAuthorityChanged = false;

    protected override void OnTick() => PublishPose();

    protected override void OnFrame()
    {
        if (!IsProxy || Authority.IsNone || InstantiatedItem?.Transform is not { } item || (!IsGrabbed && UsesLocalPhysics))
            return;

        // It would be torn out of the hand that has just closed on it.
        if (isGrabbedAfterStateAuthorityChanged)
            return;

        var glides = Vector3.DistanceSquared(item.Position, SmoothTargetPosition) < Vector3.DistanceSquared(item.Position, TargetPosition);
        item.Pose = glides ? new Pose(SmoothTargetPosition, SmoothTargetRotation) : new Pose(TargetPosition, TargetRotation);
    }

    protected override void OnAuthorityChanged()
    {
        if (!HasAuthority)
        {
            // Whoever has it now may only have inherited it, and who is to get it is still to be heard.
            if (!NetObject.IsRequestingAuthority)
                LeaveToOthers();
            return;
        }

        if (IsThrown)
        {
            NetObject.Despawn();
            return;
        }

        // The countdown ran on the peer that dropped the item.
        InstantiatedItem?.Get<ItemAfterTimeDisappearer>()?.CanBeDespawned = !isGrabbedAfterStateAuthorityChanged;

        var wasGrabbed = IsGrabbed;
        itemPhysics?.LockPhysicsFromNetwork(false);
        IsGrabbed = isGrabbedAfterStateAuthorityChanged;
        if (IsGrabbed)
        {
            itemPhysics?.EnablePhysicsReactions(true);
        }
        else if (wasGrabbed || !UsesLocalPhysics)
        {
            // Whoever held it or dropped it has left the room, perhaps while it was still falling.
            itemPhysics?.SetPhysicsAsGrabbed(false);
            grabbableProperties?.SetCanBeGrabbed(true);
        }
    }

    protected override void OnPlayerLeft(PlayerId player)
    {
        if ((Authority.IsNone || Authority == player) && GameManager.Current?.MasterTimeoutController is { HasAuthority: true })
            RequestStateAuthority();
    }

    /// <summary>Of two who reach for an item at once, the one who gets the authority keeps it in the hand, and the other lets go.</summary>
    private void LeaveToOthers()
    {
        isGrabbedAfterStateAuthorityChanged = false;
        grabbableProperties?.LetGo();
        if (!UsesLocalPhysics)
            itemPhysics?.SetPhysicsAsGrabbed(true);
        if (IsGrabbed)
            ChangeIsGrabbed(true);
    }

    /// <summary>It has to meet things here as well, to be heard bouncing and seen breaking.</summary>
    private void ShowAsThrown()
    {
        InstantiatedItem?.Get<IThrowableItem>()?.SetupThrowValues();
        if (InFlight.Contains(this))
            return;

        InFlight.Add(this);
        itemPhysics?.SetPhysicsAsGrabbed(false);
        if (InFlight.Count <= MostInFlight)
            return;

        InFlight[0].itemPhysics?.SetPhysicsAsGrabbed(true);
        InFlight.RemoveAt(0);
    }

    private void PublishPose()
    {
        if (HasAuthority && InstantiatedItem?.Transform is { } item)
            (TargetPosition, TargetRotation) = (item.Position, item.Rotation);
    }

    private void OnIsGrabbedChanged()
    {
        if (!isGrabbedAfterStateAuthorityChanged)
            ChangeIsGrabbed(IsGrabbed);
    }

    private void ChangeIsGrabbed(bool isGrabbed)
    {
        if (itemPhysics is null)
            Log.Error("### ChangeIsGrabbed itemPhysics == null!", this);
        if (grabbableProperties is null)
            Log.Error("### ChangeIsGrabbed grabbableProperties == null!", this);

        grabbableProperties?.SetCanBeGrabbed(!isGrabbed);

        // Two games that simulate it would disagree. Things that another holds in one place could never part here, and that takes long.
        itemPhysics?.SetPhysicsAsGrabbed(isGrabbed || !(UsesLocalPhysics || InFlight.Contains(this)));
        itemPhysics?.LockPhysicsFromNetwork(isGrabbed);
    }

    private void OnItemIdChangeNetworked(int previousId)
    {
        // The first id is set up by the spawn.
        if (previousId == 0)
            return;

        var canBeGrabbed = grabbableProperties?.CanBeGrabbed() ?? !IsGrabbed;
        var usedLocalPhysics = UsesLocalPhysics;
        ReturnItem();
        SetupItem(ItemId, TargetPosition, TargetRotation);
        grabbableProperties?.SetCanBeGrabbed(canBeGrabbed);
        itemPhysics?.UseLocalPhysics = usedLocalPhysics;
        if (!UsesLocalPhysics)
            itemPhysics?.SetPhysicsAsGrabbed(true);
        if (InstantiatedItem is { } item)
            OnItemIdChange?.Invoke(item);
    }

    private void OnItemInitialised()
    {
        if (HasAuthority)
            ItemId = InstantiatedItem!.ItemId;
    }

    private void OnHandReleased() => TryChangeGrabItem(false);

    private void Wire(ItemBehavior item)
    {
        Unwire();
        InstantiatedItem = item;
        itemPhysics = item.Get<ItemPhysicsController>();
        item.IsManagedByContainer = true;
        item.OnInit += OnItemInitialised;
        item.OwnersPlayerController = NetworkPool.Instance.GetPlayer(Authority);

        grabbableProperties = item.Get<IItemGrabbableProperties>();
        if (grabbableProperties is null)
            return;

        grabbableProperties.OnGrabbedChange += TryChangeGrabItem;
        grabbableProperties.OnHandReleased += OnHandReleased;
        grabbableProperties.SubscribeToEvent();
    }

    private void Unwire()
    {
        InFlight.Remove(this);
        InstantiatedItem?.OnInit -= OnItemInitialised;
        InstantiatedItem?.IsManagedByContainer = false;
        grabbableProperties?.OnGrabbedChange -= TryChangeGrabItem;
        grabbableProperties?.OnHandReleased -= OnHandReleased;
        grabbableProperties?.UnsubscribeFromEvent();
        (InstantiatedItem, itemPhysics, grabbableProperties) = (null, null, null);
    }

    private void ReturnItem()
    {
        var item = InstantiatedItem;
        itemPhysics?.LockPhysicsFromNetwork(false);
        Unwire();
        if (item.Exists())
            ItemPrefabsCollection.Current?.ReturnItemInstance(item);
    }
}
