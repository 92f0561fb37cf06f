/*
 * Keeps the ring's buttons in step with the player's items while it is enabled, and turns pointer
 * angles into a choice. OnEnable subscribes to the inputs, the save, the backpack and the local
 * player; item and ammo events lead to CheckWhichCategoriesShouldBeActive, which sets the buttons'
 * states. OnHoverButtons compares angles with the sectors and fills hoveredButtons with those
 * whose state allows it, and OnChoose acts on the first. OnDisable unsubscribes and empties that
 * list, so a choice has to be raised while the ring is still enabled.
 */
namespace Verdane.Game.Hud;

/// <summary>A ring of equipment slots: highlights the sectors that its input points at, and equips the chosen one.</summary>
public sealed class ItemWheelViewController : Component
{
    [Wired] internal ItemsCollection weaponList;
    [Wired] internal ItemWheelInputBase weaponCircleInput;
    [Wired] internal ItemWheelItemName itemDescription;
    internal List<ItemWheelButtonWithAnglesData> itemFieldsProperties = [];
    internal bool equipOutOfAmmoItem = true;
    internal ItemWheelType itemWheelType;

    /// <summary>Points at the sectors, where that is not done by the input that confirms: a mouse beside the keys.</summary>
    internal ItemWheelInputBase? hoverInput;

    internal IHapticSender? hapticSender;
    internal WeaponBarController? weaponBarController;

    /// <summary>In the order in which they were reached; the first is the choice.</summary>
    private readonly List<EquipmentSlotButton> hoveredButtons = [];

    private PlayerController? player;
    private CharacterSubscription? ammoPurchases;

    public ItemWheelType ItemWheelType => itemWheelType;
    public IHapticSender? HapticSender => hapticSender;
    /// <summary>
    /// Keeps the last highlighted button even after the pointer has left it, unlike SelectedButton.
    /// </summary>
    public EquipmentSlotButton? ChosenWeaponButtonForDevTool { get; set; }
    public EquipmentSlotButton? SelectedButton => hoveredButtons.Count > 0 ? hoveredButtons[0] : null;

    protected override void OnCreate() =>
        weaponBarController?.InitializeWeaponBar(itemFieldsProperties.ConvertAll(sector => sector.button));

    protected override void OnEnable()
    {
        // The hoverInput field must not change while the ring is enabled, since OnDisable works
        // out the same source again to unsubscribe.
        weaponCircleInput.OnWeaponButtonUp += OnChoose;
        (hoverInput ?? weaponCircleInput).OnWeaponButtonsHover += OnHoverButtons;
        ammoPurchases = new CharacterSubscription(
            save => save.OnWeaponBuyAmmoEvent += OnAmmoBought,
            save => save.OnWeaponBuyAmmoEvent -= OnAmmoBought);
        PlayerSaveController.ChangedEquipmentSlot += OnSlotChanged;
        AmmoCounter.OnAmmoStateChanged += OnAmmoStateChanged;
        BackpackController.Instance.OnItemAdd += OnItemAdd;
        BackpackController.Instance.OnItemRemove += OnItemRemove;
        PlayerIdentity.OnLocalPlayerInstanceChange += FollowLocalPlayer;
        // The event tells only of later changes, so the present player is fetched here, before
        // MarkHeldItem reads it.
        FollowLocalPlayer();
        MarkHeldItem();
    }

    protected override void OnDisable()
    {
        weaponCircleInput.OnWeaponButtonUp -= OnChoose;
        (hoverInput ?? weaponCircleInput).OnWeaponButtonsHover -= OnHoverButtons;
        ammoPurchases?.Dispose();
        PlayerSaveController.ChangedEquipmentSlot -= OnSlotChanged;
        AmmoCounter.OnAmmoStateChanged -= OnAmmoStateChanged;
        // Tolerates a backpack that no longer exists, where OnEnable needs one.
        BackpackController.Current?.OnItemAdd -= OnItemAdd;
        BackpackController.Current?.OnItemRemove -= OnItemRemove;
        PlayerIdentity.OnLocalPlayerInstanceChange -= FollowLocalPlayer;
        player?.OnLocalPlayerLoaded -= CheckWhichCategoriesShouldBeActive;

        hoveredButtons.ForEach(button => button.UnhighlightButton());
        hoveredButtons.Clear();
        itemDescription.ResetVisibility();
    }

    private static bool IsPointedAt(ItemWheelButtonWithAnglesData sector, List<PointerWithAngle> pointers)
    {
        foreach (var pointer in pointers)
        {
            if (sector.IsInAngle(pointer.Angle))
                return true;
        }

        return false;
    }

    /// <summary>
    /// The order of the tests decides. A weapon slot without an item is inactive before a previous
    /// item is even looked for, another slot may be outofitem, and empty hands count as active
    /// although they may have no pointer.
    /// </summary>
    private static ItemButtonState StateOf(EquipmentSlotButton button, InventoryController inventory)
    {
        var pointer = PlayerSaveController.GetPointerFromEquipmentSlot(button.EquipmentSlotNr);
        if (pointer < 0 && button.IsWeapon())
            return ItemButtonState.inactive;
        if (button.DoesSlotHavePreviousItem())
            return ItemButtonState.outofitem;
        if (button.Category == WeaponTypes.EmptyHands)
            return ItemButtonState.active;
        if (pointer < 0)
            return ItemButtonState.inactive;

        // A gun is dry only when its magazine is empty and IsOutOfAmmo agrees. With one bullet
        // left, or with an item that is no firearm, the slot stays active.
        var isDry = inventory.GetItemByPointer(pointer) is FirearmBehavior { BulletsInMag: < 1 } gun && gun.IsOutOfAmmo();
        return isDry ? ItemButtonState.outofammo : ItemButtonState.active;
    }

    private void FollowLocalPlayer()
    {
        // Taking the handler off first leaves just one on the player, even when the same player is
        // followed twice.
        player?.OnLocalPlayerLoaded -= CheckWhichCategoriesShouldBeActive;
        player = PlayerIdentity.LocalPlayerInstance;
        player?.OnLocalPlayerLoaded += CheckWhichCategoriesShouldBeActive;
        CheckWhichCategoriesShouldBeActive();
    }

    private void CheckWhichCategoriesShouldBeActive()
    {
        if (player is null)
            return;
        foreach (var sector in itemFieldsProperties)
        {
            sector.button.SetItemIcon();
            sector.button.MarkCategoryActive(StateOf(sector.button, player.Inventory));
        }
    }

    /// <summary>Hands also change in other ways than by the wheel.</summary>
    private void MarkHeldItem()
    {
        if (player?.Inventory is not { } inventory || weaponBarController is null)
            return;
        // When no sector holds an equipped item, the empty hands are marked; a ring without such a
        // button passes null on.
        var held = itemFieldsProperties.Find(sector => inventory.IsItemEquipped(sector.button.GetPointers().CurrentItemPointer))
            ?? itemFieldsProperties.Find(static sector => sector.button.Category == WeaponTypes.EmptyHands);
        weaponBarController.SetBarsColors(held?.button);
    }

    private void OnHoverButtons(List<PointerWithAngle> pointers)
    {
        // On a move to the next sector both buttons may be listed for a moment, but the old one is
        // removed within the same pass. With two pointers, the sector reached first stays the
        // choice until it is left. An empty list clears them all.
        foreach (var sector in itemFieldsProperties)
        {
            var button = sector.button;
            var isHovered = CanBeChosen(button) && IsPointedAt(sector, pointers);
            if (isHovered && !hoveredButtons.Contains(button))
                Highlight(button);
            else if (!isHovered && hoveredButtons.Remove(button))
                button.UnhighlightButton();
        }
    }

    /// <summary>
    /// A button that is inactive or outofitem is not highlighted and so cannot be chosen. One that
    /// falls into such a state while highlighted is dropped at the next hover report.
    /// </summary>
    private bool CanBeChosen(EquipmentSlotButton button) =>
        button.CurrentButtonState == ItemButtonState.active
            || (equipOutOfAmmoItem && button.CurrentButtonState == ItemButtonState.outofammo);

    private void Highlight(EquipmentSlotButton button)
    {
        // A button with no saved item clears the text, which would otherwise still name the one
        // before.
        if (PlayerSaveController.GetItemByPointer(button.GetPointers().CurrentItemPointer) is { } saved)
            itemDescription.SetItemFromEquipmentSlot(saved.Pointer, weaponList.GetItem(saved.Id), saved.Rarity);
        else
            itemDescription.ResetVisibility();

        hoveredButtons.Add(button);
        button.HighlightButton();
        ChosenWeaponButtonForDevTool = button;
        ButtonSoundController.Current?.PlayClickSound(ButtonSoundController.ButtonType.Hover);
        hapticSender?.SendHapticByHandType(isDominantHand: true);
    }

    private void OnChoose()
    {
        if (player is null)
            return;
        var chosen = SelectedButton;
        // With nothing pointed at, the hands keep what they held. The selector hid those items
        // when it opened the wheel, so they are shown again.
        if (chosen is null)
            ShowHeldItems(player);
        else if (chosen.Category == WeaponTypes.EmptyHands)
            EmptyHands(player.Inventory);
        else
            chosen.ChooseWeapon();
        weaponBarController?.SetBarsColors(chosen);
    }

    private static void ShowHeldItems(PlayerController holder)
    {
        // The items of a dead player are not brought back.
        if (holder.IsAlive)
            ItemSelectorViewController.HideHeldItems(holder.Inventory, hide: false);
    }

    private static void EmptyHands(InventoryController inventory)
    {
        inventory.UnequipItem(inDominantHand: true, shouldBeVisable: false);
        inventory.UnequipItem(inDominantHand: false, shouldBeVisable: false);
        HUDManager.Instance.RaiseWheelEmptyHandsSelected();
    }

    private void OnAmmoBought(int itemId) => CheckWhichCategoriesShouldBeActive();

    private void OnSlotChanged(int slot, int pointer, int previousPointer) => CheckWhichCategoriesShouldBeActive();

    private void OnItemAdd(Item item, int amount, RarityType rarity, RewardModifiers modifiers) => RefreshIf(item.Type == ItemType.Ammo);

    private void OnItemRemove((ItemSaveData Save, Item Data) item, int amount) => RefreshIf(item.Data.Type == ItemType.Ammo);

    /// <summary>
    /// Only running dry matters here; ammo that is bought or picked up comes in through
    /// OnAmmoBought and OnItemAdd.
    /// </summary>
    private void OnAmmoStateChanged(bool hasAmmo) => RefreshIf(!hasAmmo);

    private void RefreshIf(bool isAffected)
    {
        if (isAffected)
            CheckWhichCategoriesShouldBeActive();
    }
}
