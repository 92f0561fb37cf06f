/*
 * Joins the HUD's displays to the local player's inventory and forwards requests to the on-screen
 * controls. SetToPlayer stores the inventory and FollowHands subscribes to it, after which each
 * item change runs through SetWeaponToGUI to the buttons, the ammo counter and the item panel.
 * Watch additionally ties the counter to the one item shown. Disabling the HUD drops these
 * subscriptions and enabling it restores them from PlayersInventory, which is kept meanwhile.
 */
namespace Verdane.Game.TopDown;

/// <summary>The top-down HUD: binds its displays to the local player and passes the game's requests on to the on-screen controls.</summary>
public sealed class MobileGUIManager : SceneSingleton<MobileGUIManager>, IHudControls
{
    public readonly WiredEvent OnShowMainMenuInGame = new();
    public readonly WiredEvent OnShowShopPanel = new();

    [Wired] internal UiGroup GameHudCanvas;
    [Wired] internal ItemInfoUI itemInfo;
    [Wired] internal SceneObject minimap;
    [Wired] internal PlayerStatusUI statsDisplay;
    [Wired] internal CrosshairController crosshair;
    [Wired] internal MobileControlsController mobileControlsController;
    [Wired] internal Label lootDescription;
    internal LoadingScreenController? loadingScreenController;

    /// <summary>
    /// The item whose events are subscribed to at present. Only Watch may change it, or the old
    /// item could no longer be detached.
    /// </summary>
    private ItemBehavior? shownItem;

    public event Action<bool>? OnSetHudActive;

    public InventoryController? PlayersInventory { get; set; }
    public Vector2 MoveInput => mobileControlsController.MoveInput;
    public Vector2 AimInput => mobileControlsController.AimInput;
    public LoadingScreenController? LoadingScreenController => loadingScreenController;

    public void SetHUDActive(bool enable)
    {
        // Only the group's look and input change. Its object stays active, so hiding the HUD this
        // way does not run OnDisable, and the hands are still followed.
        GameHudCanvas.Alpha = enable ? 1 : 0;
        GameHudCanvas.Interactable = enable;
        GameHudCanvas.BlocksPointer = enable;
        // Hiding the HUD marks the local player as being in a menu, and showing it takes the mark
        // off.
        PlayerCustomPropertiesController.GetLocalProperties().IsInMenu = !enable;
        OnSetHudActive?.Invoke(enable);
    }

    public void SetToPlayer(PlayerController player)
    {
        // Has to come before the inventory is replaced, since it detaches through
        // PlayersInventory. Afterwards the former inventory would be out of reach and still call
        // this HUD.
        StopFollowingHands();
        PlayersInventory = player.Inventory;
        FollowHands();
        statsDisplay.Setup(player);
        crosshair.SetToPlayer(player);
    }

    public void SetWeaponToGUI(ItemBehavior? weapon)
    {
        // An emptied hand changes nothing here, as ShowEmptyHands deals with that once both hands
        // are empty.
        if (weapon is null)
            return;

        Watch(weapon);
        if (mobileControlsController.IsVehicleInput)
            mobileControlsController.ShowZoomShootReloadButtons(false);
        else
            mobileControlsController.ChangeButtonIcon(isMelee: weapon is not FirearmBehavior);
        itemInfo.Ammo.AmmoChange(weapon);
        itemInfo.SetItem(weapon);
    }

    /// <summary>
    /// The dominant hand goes first, and the other counts only when that one is empty. With nothing
    /// in either, the display stays as it was.
    /// </summary>
    public void SetControlsToWeaponType() => SetWeaponToGUI(PlayersInventory?.DominantHandItem ?? PlayersInventory?.OffHandItem);

    public void SetActionButtonsState(bool enable)
    {
        mobileControlsController.EnableZoomAndShoot(enable);
        mobileControlsController.EnableWeaponSwitch(enable);
        // Reloading needs a firearm in the dominant hand, even when the other buttons are enabled.
        mobileControlsController.EnableReload(enable && PlayersInventory?.DominantHandItem is FirearmBehavior);

        // Whoever rested with a drink in hand can neither aim nor reload afterwards.
        if (enable)
            SetControlsToWeaponType();
    }

    public void EnableAttackButtons(bool toEnable) => mobileControlsController.ShowAttackButtons(toEnable);

    public void ShowDebuffEffect() => statsDisplay.ShowDebuffEffect();

    public void HideDebuffEffect() => statsDisplay.ResetHpBarColor();

    public void RefreshLootPreviewText(string previewText) => lootDescription.Text = previewText;

    public void EnableSecondaryUseButton(bool enable) => mobileControlsController.CanSecondaryUseInteract(enable);

    public void SetSecondaryInteractionCooldown(float cooldownTime, bool state) =>
        mobileControlsController.SetSecondaryInteractionCooldown(cooldownTime, state);

    public void ChangeSecondUseButtonIcon(Sprite? icon, int ammount) => mobileControlsController.SetSecondUseIcon(icon, ammount);

    public void SetVehicleSpawnButton(bool state) => mobileControlsController.SetVehicleSpawnButtonVisibility(state);

    public void ShowInputType(InputType type) => mobileControlsController.SetInputType(type);

    /// <summary>
    /// An active HUD makes the change one frame later, so a caller must not expect to see it on
    /// return. An inactive one makes it at once, without a routine.
    /// </summary>
    public void SetInteractionType(bool enable, InteractionType interactionType)
    {
        if (Object.IsActiveInHierarchy)
            StartRoutine(ShowInteractionNextFrame(enable, interactionType));
        else
            mobileControlsController.CanInteract(enable, interactionType);
    }

    public void ShowMainMenuInGame()
    {
        OnShowMainMenuInGame.Raise();
        // MoveInput and AimInput read from these controls, so a stick that was held as the menu
        // opened could otherwise keep its last value.
        mobileControlsController.ResetInputValues();
    }

    public void ShowShopPanel()
    {
        OnShowShopPanel.Raise();
        mobileControlsController.ResetInputValues();
    }

    public void ShowPlayerListWindow() => PopupWindowsManager.Instance.ShowPopup(new PopupWindowData(PopupType.PlayerList), null);

    public void ShowMap()
    {
        GUIPanelsController.Instance.ShowMap();
        SetMiniMapShown(false);
    }

    public void ShowMiniMap() => SetMiniMapShown(true);

    protected override void OnStart()
    {
        // ShowMap hides the minimap, and closing the large map brings it back through this
        // handler.
        GUIPanelsController.Instance.onMapClose += ShowMiniMap;

        // What was chosen in an earlier session is shown once the whole HUD has woken.
        ConsumableItemController.Current?.ShowButton();
    }

    protected override void OnEnable()
    {
        // The whole HUD is switched off during a film, and must pick up the hands again afterwards.
        FollowHands();
        ConsumableItemController.Current?.ShowButton(0);
    }

    protected override void OnDisable() => StopFollowingHands();

    private void FollowHands()
    {
        // Detaching first lets this run any number of times, as when OnEnable is followed by
        // SetToPlayer, without a handler being called twice for one change.
        StopFollowingHands();
        PlayersInventory?.OnItemChange += SetWeaponToGUI;
        PlayersInventory?.OnUnequip += ShowEmptyHands;
        SetControlsToWeaponType();
    }

    private void StopFollowingHands()
    {
        PlayersInventory?.OnItemChange -= SetWeaponToGUI;
        PlayersInventory?.OnUnequip -= ShowEmptyHands;
        Watch(null);
    }

    private void ShowEmptyHands()
    {
        // With a gun in one hand and the other just emptied, the gun's display has to stay.
        if (PlayersInventory is not { DominantHandItem: null, OffHandItem: null })
            return;

        Watch(null);
        itemInfo.SetEmptyHands();
    }

    /// <summary>Has the counter follow the item in hand alone, since items are pooled and shared with other players.</summary>
    private void Watch(ItemBehavior? item)
    {
        // The old item is released before the new one is taken, so passing the same item again
        // still leaves one subscription. The cast gives null for anything but a firearm, which
        // skips the reload event.
        shownItem?.OnUseEvent -= RefreshAmmo;
        (shownItem as FirearmBehavior)?.onRelaodFinishEvent -= RefreshAmmo;
        shownItem = item;
        shownItem?.OnUseEvent += RefreshAmmo;
        (shownItem as FirearmBehavior)?.onRelaodFinishEvent += RefreshAmmo;
    }

    private void RefreshAmmo(ItemBehavior item) => itemInfo.Ammo.AmmoChange(item);

    private void SetMiniMapShown(bool isShown)
    {
        minimap.SetActive(isShown);
        // The destination indicator is hidden and shown together with the minimap.
        DestinationIndicatorController.Current?.HideIndicatorButOnlyVisually(!isShown, this);
    }

    private IEnumerator<Wait> ShowInteractionNextFrame(bool enable, InteractionType interactionType)
    {
        yield return Wait.Frame;
        mobileControlsController.CanInteract(enable, interactionType);
    }
}
