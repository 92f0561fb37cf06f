using Verdane.Game.Pellam;
using Verdane.Game.VrWeapons;

namespace Verdane.Game.VrPlayer;

/// <summary>
/// Tells the other peers what one hand holds, how far its trigger is pulled and whether a lighter burns in it. Their copies of the hand
/// do the same.
/// </summary>
public sealed partial class HandSynchronizer : NetComponent
{
    private const int Nothing = -1;

    [Wired] internal PLMHandGrabber handGrabber;
    [Wired] internal PlayerController player;
    [Wired] internal InventoryController inventoryController;
    [Wired] internal HandsController handsController;
    [Wired] internal PLMItemToHandsSetter itemToHandsSetter;

    private float furthestPull;
    private bool isPullTold;

    /// <summary>A dropped item now lies in the world for everybody, in the container that is passed along.</summary>
    public event Action<PLMHandGrabber, NetworkItemController, PLMGrabbable>? OnNetworkItemRealese;

    /// <summary>A friend's hand has moved on to something made of this.</summary>
    public event Action<SurfaceType>? OnGrabbedSurfaceChanged;

    [Synced(Accuracy = 0.01f)]
    public partial float Trigger { get; set; }

    [Synced(OnChange = nameof(OnGrabbableChanged), ProxiesOnly = true)]
    public partial int ItemIdInHand { get; set; } = Nothing;

    [Synced(OnChange = nameof(OnGrabbableChanged), ProxiesOnly = true)]
    public partial WeaponPart GrabbedWeaponPart { get; set; } = WeaponPart.NotWeapon;

    [Synced(OnChange = nameof(OnGrabbableChanged), ProxiesOnly = true)]
    public partial NetworkItemController? ItemInHand { get; set; }

    /// <summary>What is no item: a rung, a door, a cart.</summary>
    [Synced(OnChange = nameof(OnGrabbableChanged), ProxiesOnly = true)]
    public partial NetObject? GrabbedObject { get; set; }

    [Synced(OnChange = nameof(OnGrabbableChanged), ProxiesOnly = true)]
    public partial SurfaceType GrabbedSurfaceType { get; set; }

    /// <summary>Those in the magazine with which the hand loads a gun.</summary>
    [Synced]
    public partial int RoundsInHand { get; set; }

    [Synced]
    public partial bool HasFlame { get; set; }

    internal bool IsDominant => IsRight == player.IsRightHandDominant;

    /// <summary>Whether this hand steadies, works or loads what the other one holds.</summary>
    internal bool HelpsOtherHand => GrabbedWeaponPart is not (WeaponPart.NotWeapon or WeaponPart.Firearm);

    private HandImitation Imitation => field ??= new HandImitation(this);

    private bool IsRight => handGrabber.HandSide == PLMHandSide.Right;

    private Lighter? Lighter => handGrabber.GrabbedTarget.OrNull()?.Get<Lighter>();

    /// <summary>A bow that is nobody's own is drawn by this.</summary>
    internal static PLMGrabbable? StringOf(NetObject? bow) => bow?.Get<PLMBowBase>()?.NockGrabbable;

    protected override void OnSpawned()
    {
        Unhook();
        if (!HasAuthority)
            return;

        handsController.OnItemDropped += OnDroppedItem;
        handsController.OnItemReleased += OnReleasedItem;
        handsController.OnSwapBetweenHands += CheckIfItemInHand;
        handGrabber.Grabbed.Add(GrabItem);
        handGrabber.Released.Add(ClearGrabbedObject);
    }

    protected override void OnFrame()
    {
        // Only here, since a long frame begins with several ticks.
        if (isPullTold)
            (furthestPull, isPullTold) = (0, false);
        furthestPull = MathF.Max(furthestPull, handGrabber.Controller.Trigger);

        // In every frame, as the lighter may come into the hand only after the news that it burns.
        if (IsProxy && Lighter is { } lighter && lighter.IsLighted != HasFlame)
            lighter.ChangeLightState(HasFlame);
    }

    /// <summary>A quick pull may be over between two ticks, and friends must see the shot all the same.</summary>
    protected override void OnTick()
    {
        if (HasAuthority)
            (Trigger, isPullTold, HasFlame) = (furthestPull, true, Lighter is { IsLighted: true });
    }

    /// <summary>The figure of a friend who leaves waits for the next one, and its hands must not hold on to the world meanwhile.</summary>
    protected override void OnDespawned()
    {
        if (IsProxy)
            Imitation.LetGo();
    }

    protected override void OnDisable() => Unhook();

    /// <summary>A hand that joins another on the same grip steadies the weapon, whether or not it has a part made for that.</summary>
    private static WeaponPart PartHeldBy(ItemBehavior item, PLMGrabbable grabbable)
    {
        if (grabbable.HandGrabbers.Count > 1)
            return WeaponPart.Stabilizer;

        foreach (var part in item.Get<WeaponPartsToGrab>()?.WeaponPartDataList ?? [])
        {
            if (part.Grabbable == grabbable)
                return part.WeaponPart;
        }

        return WeaponPart.NotWeapon;
    }

    private void Unhook()
    {
        handsController.OnItemDropped -= OnDroppedItem;
        handsController.OnItemReleased -= OnReleasedItem;
        handsController.OnSwapBetweenHands -= CheckIfItemInHand;
        handGrabber.Grabbed.Remove(GrabItem);
        handGrabber.Released.Remove(ClearGrabbedObject);
        Imitation.StopWaiting();
    }

    private void GrabItem(PLMGrabberBase grabber, PLMGrabbable grabbable)
    {
        if (!IsSpawned)
            return;

        if (grabbable.Get<PLMMagazineController>() is { } ammo)
            TellOfAmmo(ammo);
        else if (grabbable.GetInParents<ItemBehavior>() is { } item)
            TellOfItem(item, grabbable);
        else
            TellOfObject(grabbable);
    }

    /// <summary>Friends have no copies of what goes through a player's hands into a gun, but they know what that would be.</summary>
    private void TellOfAmmo(PLMMagazineController ammo)
    {
        if (inventoryController.ItemIn(!IsDominant) is not { } gun)
            return;
        (ItemIdInHand, RoundsInHand) = (gun.ItemId, ammo.Magazine.CurrentCount);
        GrabbedWeaponPart = ammo.IsSingleRound ? WeaponPart.Round : WeaponPart.Magazine;
    }

    private void TellOfObject(PLMGrabbable grabbable)
    {
        if (grabbable.Get<ObjectSurface>() is { } surface)
            GrabbedSurfaceType = surface.SurfaceType;

        // What hangs on the player's own body is nothing that others have.
        GrabbedObject = grabbable.GetInParents<NetObject>() is { } held && held != NetObject ? held : null;
        GrabbedWeaponPart = StringOf(GrabbedObject) == grabbable ? WeaponPart.Gate : WeaponPart.NotWeapon;
    }

    private void TellOfItem(ItemBehavior item, PLMGrabbable grabbable)
    {
        item.OwnersPlayerController = player;
        ItemIdInHand = item.ItemId;
        GrabbedWeaponPart = PartHeldBy(item, grabbable);

        // The lid of a tin is not the tin.
        if (item.ItemData.Has(ItemAttribute.NetworkedAfterDrop) && !HelpsOtherHand)
            ItemInHand = item.GetInParents<NetworkItemController>();
    }

    private void ClearGrabbedObject(PLMGrabberBase grabber, PLMGrabbable grabbable) => RemoveItemFromHand();

    private void RemoveItemFromHand()
    {
        if (!IsSpawned)
            return;

        ItemInHand = null;
        ItemIdInHand = Nothing;
        GrabbedObject = null;
        GrabbedWeaponPart = WeaponPart.NotWeapon;
        GrabbedSurfaceType = SurfaceType.None;
    }

    private void OnDroppedItem(ItemBehavior item, PLMGrabbable grabbable, bool isRightHand, int droppedAmount)
    {
        if (isRightHand != IsRight)
            return;

        if (item.ItemData.Has(ItemAttribute.NetworkedAfterDrop)
            && item.Get<PLMItemGrabbableProperties>() is { IsHeldByGrip: true }
            && item.GetInParents<NetworkItemController>() is null)
        {
            var container = ItemPrefabsCollection.Instance.InstantiateContainerForObject(item, droppedAmount);
            OnNetworkItemRealese?.Invoke(handGrabber, container, grabbable);
        }

        if (item.ItemId == ItemIdInHand)
            RemoveItemFromHand();
    }

    private void OnReleasedItem(ItemBehavior item, bool isRightHand)
    {
        if (isRightHand != IsRight)
            return;

        item.GetInParents<NetworkItemController>()?.OnItemReleased();
        if (item.ItemId == ItemIdInHand)
            RemoveItemFromHand();
    }

    /// <summary>Tells the room if the hand is empty now, since the other one may have taken over what it held.</summary>
    private void CheckIfItemInHand()
    {
        if (handGrabber.GrabbedTarget.OrNull()?.Get<ItemBehavior>() is null)
            RemoveItemFromHand();
    }

    /// <summary>
    /// A friend can let go of one thing and take the next within a single message, so what the hand held before says nothing.
    /// </summary>
    private void OnGrabbableChanged()
    {
        Imitation.Begin();
        if (ItemInHand is { } item)
            Imitation.ItemInHandChanged(item);
        else if (ItemIdInHand >= 0)
            Imitation.ItemIdInHandChanged(ItemIdInHand);
        else if (GrabbedObject is { } held)
            Imitation.GrabbedObjectChanged(held);
        else
            OnGrabbedSurfaceChanged?.Invoke(GrabbedSurfaceType);
    }
}
