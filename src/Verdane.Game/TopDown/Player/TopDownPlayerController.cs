/*
 * Stands between InputController and the parts of the top-down player. SetUpControlls subscribes
 * the Pass methods for the local player only; each filters its input and raises the matching event
 * here, to which movement, sprinting and item use listen. State such as IsAiming is instead worked
 * out on each read. The controller also follows changes of the equipment slots, putting items into
 * the hands or away, and wakes a list of objects once the game is ready.
 */
namespace Verdane.Game.TopDown;

/// <summary>
/// The player seen from above. It passes the input on to its parts, for the local player only and as far as open windows, the chat
/// and the hands allow.
/// </summary>
public sealed partial class TopDownPlayerController : PlayerController, ISafeGuardInteractable
{
    [Wired] internal TopDownShootTargetController shootTargetController;
    [Wired] internal TopDownBakingController bakingController;
    [Wired] internal TopDownFishingController fishingController;
    [Wired] internal TopDownNetworkArrowShooter arrowShooter;
    internal List<SceneObject> objectsToEnableAfterGameReady = [];

    public event Action<Vector2>? onMoveInput;
    public event Action<bool>? onUseInput;
    public event Action? onUseInputStarted;
    public event Action<bool>? onAimInput;
    public event Action? onShootStartedInput;
    public event Action<bool>? onSprintInputChanged;
    public event Action? onReloadInput;
    public event Action<bool>? onInteractInputChanged;

    /// <summary>
    /// Without a HUD there is no window to block anything, so a null HUDManager gives true here,
    /// and false for the chat below.
    /// </summary>
    public static bool IsNotBlockByUI => HUDManager.Current?.IsAnyWindowOpened != true;

    public static bool IsChatFocused => HUDManager.Current?.IsChatFocused == true;

    /// <summary>The body's clips are right-handed, whichever hand its player prefers in a headset.</summary>
    public override HandData DominantHand => ModelData.HandDataRight;

    public override HandData OffHand => ModelData.HandDataLeft;

    public override Vector3? AimPoint => shootTargetController.IsActive ? shootTargetController.ShootPoint : null;

    public TopDownShootTargetController ShootTargetController => shootTargetController;

    public TopDownBakingController BakingController => bakingController;

    public TopDownFishingController FishingController => fishingController;

    public TopDownNetworkArrowShooter ArrowShooter => arrowShooter;

    /// <summary>
    /// Kept up to date by OnHandsUpdated, so reading it costs no component search.
    /// </summary>
    public bool IsHoldingEdible { get; private set; }

    /// <summary>
    /// Polled from the held button, so opening a window ends the use at once, without waiting for a
    /// release.
    /// </summary>
    public bool IsUsing => InputController.Instance.UseInputValue && CanAct && Inventory.IsHoldingAnything;

    /// <summary>
    /// Something that can be dropped can be aimed as well as a weapon, while IsUsingWeapon accepts
    /// weapons only.
    /// </summary>
    public bool IsAiming => InputController.Instance.AimInputValue && CanAct && (Inventory.IsHoldingWeapon || Inventory.IsHoldingDroppable);

    public bool IsUsingWeapon => IsUsing && Inventory.IsHoldingWeapon;

    public bool IsAimimgOrUsing => IsAiming || IsUsing;

    /// <summary>
    /// Windows and chat are left out on purpose of this check: PassMove turns the input to zero for
    /// the chat and the menu, which lets the body slow down by easing, whereas a false here stops
    /// it within the frame.
    /// </summary>
    public bool CanMove =>
        HasAuthority && GameManager.Current is { IsGameReady: true } && PlayerCustomPropertiesController.GetLocalProperties().IsAlive;

    private bool CanAct => IsMine && IsAlive && IsNotBlockByUI;

    public override void Died(DamageInfo damage)
    {
        // The first argument picks the dominant hand, so these two calls empty both hands before
        // the base class handles the death.
        Inventory.UnequipItem(true, false);
        Inventory.UnequipItem(false, false);
        base.Died(damage);
    }

    /// <summary>The capsule stays on, so that the zones the player leaves this way hear of it.</summary>
    public override void MoveToPosition(Vector3 position) => characterController.Transform.Position = position;

    public override void ZoomCamera() => CameraController.Instance.PlayerCameraAnimationController?.ChangeZoomState();

    public void HandleSafeGuardCollision(Collider collider)
    {
        // Only a solid collider that belongs to no item brings the player back; triggers and
        // items, held or lying about, are ignored.
        if (collider.GetInParents<ItemBehavior>() is null && !collider.IsTrigger)
            GameManager.Instance.LocalPlayerRespawn(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Inventory.OnHandsUpdated += SetIsHoldingEdible;
    }

    /// <summary>
    /// Runs for remote players too, as it does not ask whose player this is.
    /// </summary>
    protected override void OnStart() => StartRoutine(EnableObjectsWhenReady());

    protected override void SetUpControlls(bool isMine)
    {
        base.SetUpControlls(isMine);
        // Players of others must not subscribe, or they would act on this machine's input.
        if (isMine)
            SubEvents();
    }

    protected override void SubEvents()
    {
        base.SubEvents();
        var input = InputController.Instance;
        input.onMoveInput += PassMove;
        input.onUseInput += PassUse;
        input.onUseInputStarted += PassUseStarted;
        input.onAimInput += PassAim;
        input.onShootStartedInput += PassShootStarted;
        input.onSprintInputChanged += PassSprint;
        input.onReloadInput += PassReload;
        input.onSecondaryUseInput += PassSecondaryUse;
        input.onInteractInputChanged += PassInteract;
        PlayerSaveController.ChangedEquipmentSlot += OnEquipmentSlotChanged;
    }

    protected override void UnSubEvents()
    {
        base.UnSubEvents();
        // Stands before the early return, as it does not need the InputController. Below it, a
        // missing controller would leave this object subscribed to the save controller.
        PlayerSaveController.ChangedEquipmentSlot -= OnEquipmentSlotChanged;
        // Current may be null during teardown, and then there is nothing left to unsubscribe from.
        if (InputController.Current is not { } input)
            return;
        input.onMoveInput -= PassMove;
        input.onUseInput -= PassUse;
        input.onUseInputStarted -= PassUseStarted;
        input.onAimInput -= PassAim;
        input.onShootStartedInput -= PassShootStarted;
        input.onSprintInputChanged -= PassSprint;
        input.onReloadInput -= PassReload;
        input.onSecondaryUseInput -= PassSecondaryUse;
        input.onInteractInputChanged -= PassInteract;
    }

    /// <summary>
    /// Uses the hand synchronizer's own rule, so that both agree on the hand for an item.
    /// </summary>
    private static bool GoesInDominantHand(ItemSaveData record) =>
        TopDownHandSynchronizer.GoesInDominantHand(ItemPrefabsCollection.Instance.GetItemData(record.Id));

    // Silence would leave the last direction standing, and the character walking on while its player types, or sees only the menu.
    private void PassMove(Vector2 direction) =>
        onMoveInput?.Invoke(IsChatFocused || MainMenuManager.Current is { IsMenuShown: true } ? Vector2.Zero : direction);

    /// <summary>
    /// A blocked press is passed on as false instead of being dropped, so listeners see a release
    /// and end what they were doing.
    /// </summary>
    private void PassUse(bool isHeld) => onUseInput?.Invoke(isHeld && IsNotBlockByUI && Inventory.IsHoldingAnything);

    /// <summary>
    /// The button alone is not enough: with a window open or nothing to aim in hand, listeners get
    /// false.
    /// </summary>
    private void PassAim(bool isHeld) => onAimInput?.Invoke(isHeld && IsAiming);

    private void PassUseStarted()
    {
        if (!IsNotBlockByUI)
            return;
        // Listeners hear of the press before either item starts its use.
        onUseInputStarted?.Invoke();
        StartItemUse(Inventory.DominantHandItem);
        StartItemUse(Inventory.OffHandItem);
    }

    private void PassShootStarted()
    {
        if (IsNotBlockByUI)
            onShootStartedInput?.Invoke();
    }

    private void PassSprint(bool isHeld)
    {
        // Only the press is held back by the chat. If the player presses, opens the chat and then
        // lets go, the release must still get through, or the sprint flag would stay set.
        if (!isHeld || !IsChatFocused)
            onSprintInputChanged?.Invoke(isHeld);
    }

    private void PassReload()
    {
        if (IsNotBlockByUI && !IsChatFocused)
            onReloadInput?.Invoke();
    }

    private void PassSecondaryUse()
    {
        if (IsAlive && IsNotBlockByUI && !IsChatFocused)
            UseSecondaryInteractButtonForConsumableItem();
    }

    private void PassInteract(bool isHeld)
    {
        if (IsNotBlockByUI && !IsChatFocused)
            onInteractInputChanged?.Invoke(isHeld);
    }

    /// <summary>
    /// A null item, or one without an EdibleItem, gives false.
    /// </summary>
    private void SetIsHoldingEdible(ItemBehavior? item) => IsHoldingEdible = item?.Get<EdibleItem>() is not null;

    /// <summary>
    /// A negative itemPointer means that the slot was emptied. Otherwise the new item goes into the
    /// hand only if the one it replaces was equipped; a change to a slot not in use leaves the
    /// hands alone.
    /// </summary>
    private void OnEquipmentSlotChanged(int slotNumber, int itemPointer, int previousPointer)
    {
        if (itemPointer < 0)
        {
            PutAway(previousPointer);
        }
        else if (Inventory.IsItemEquipped(previousPointer) && PlayerSaveController.GetItemByPointer(itemPointer) is { } record)
        {
            /// <summary>
            /// The old item's own hand is emptied, because the new one may belong in the other.
            /// Replacing a dominant-hand item with an off-hand one would otherwise leave both held.
            /// Without a saved record the hand can't be looked up, and this step is skipped.
            /// </summary>
            if (PlayerSaveController.GetItemByPointer(previousPointer) is { } previous)
                Inventory.UnequipItem(GoesInDominantHand(previous), false);
            EquipItem(record, GoesInDominantHand(record));
        }

        // Closing the last window shows the weapons again; with none open, nothing would.
        if (!UiWindow.IsUIClosed())
            Inventory.HideWeapons(true);
    }

    private void PutAway(int pointer)
    {
        // An item that is in neither hand needs no putting away.
        if (Inventory.GetItemByPointer(pointer) is not { } item)
            return;

        // The last bandage makes way for the weapon. What is still owned leaves the hand empty, as the player wanted.
        var isUsedUp = item == Inventory.DominantHandItem && PlayerSaveController.GetItemByPointer(pointer) is null;
        // Comes after the test above, which compares the item with what the dominant hand still
        // holds.
        Inventory.RemoveItem(item);
        if (!isUsedUp)
            return;
        Inventory.SwapItemToDefaultType();

        // The press that used it up doesn't go on with the weapon.
        InputController.Instance.UseInputValue = false;
    }

    private IEnumerator<Wait> EnableObjectsWhenReady()
    {
        // Waits on Current and not on Instance, since the manager may not exist yet when the
        // player starts.
        yield return Wait.Until(() => GameManager.Current is { IsGameReady: true });
        foreach (var waiting in objectsToEnableAfterGameReady)
            waiting.SetActive(true);
    }
}
