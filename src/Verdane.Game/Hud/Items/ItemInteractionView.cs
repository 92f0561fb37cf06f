/*
 * Drives the buttons from the item and save record that SetItem stores. Null hides them; an item
 * goes through SetInteractionButtons, which decides button by button what is shown and works out
 * how many pieces a drop takes. Using, eating, dropping, keeping at hand and dismantling act on
 * the stored selection and do nothing while it is null. Using an item or keeping it at hand runs
 * SetInteractionButtons again, because both can change which buttons may be pressed. The end of a
 * cooldown only runs OfferToConsume.
 */
namespace Verdane.Game.Hud;

/// <summary>The inventory's buttons for the selected item: use, eat, drink, drop, put into a slot and dismantle.</summary>
public sealed class ItemInteractionView : Component, IItemInventoryViewSettable
{
    private const string DropTextKey = "MainMenu_Inventory_ItemInteraction_Drop";
    private const string SetToSlotKey = "Inventory_SetToSlot";
    private const string NotNeededKey = "Inventory_NotNeeded";

    [Wired] internal Button dropButton;
    [Wired] internal Button useButton;
    [Wired] internal Button setToSlotButton;
    [Wired] internal ButtonWithCooldown eatButton;
    [Wired] internal ButtonWithCooldown drinkButton;
    [Wired] internal Label consumeRefusal;
    [Wired] internal Label dropButtonText;
    [Wired] internal Label setToSlotText;

    /// <summary>Has the second use button, or its key, take this item.</summary>
    [Wired] internal Button keepAtHandButton;

    /// <summary>For whoever puts things together with both hands, such as food and a skewer.</summary>
    internal bool keepsOtherHand;

    internal Button? dismantleButton;
    internal Label? dismantleRefusal;
    internal DismantlingController? dismantlingController;

    private Item? currentItemData;
    private ItemSaveData? currentItemSaveData;
    /// <summary>
    /// The number of pieces OnDrop asks for. It is only as fresh as the last SetInteractionButtons,
    /// which keeps it at 1 or more.
    /// </summary>
    private int clampedDropAmount;

    public event Action<bool>? OnEquip;

    public event Action? OnConsumed;

    /// <summary>What the buttons are for.</summary>
    public Item? Item => currentItemData;

    public static string TranslatedDropText => LocalizationController.Text(DropTextKey);

    public void SetItem(Item? item, ItemSaveData? itemSaveData)
    {
        currentItemData = item;
        currentItemSaveData = itemSaveData;
        if (item is null)
            HideButtons();
        else
            SetInteractionButtons(item);
    }

    public void OnUse() => UseInHand(isDominant: true);

    public void UseInHand(bool isDominant)
    {
        if (currentItemData is not { } item || !CanBeUsed(item) || PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        if (player.Inventory.IsItemEquipped(isDominant, item.Id))
            return;

        // CanBeUsed lets an item without Grabbable through only when its type is Usable. It cannot
        // be held, so using it means dropping clampedDropAmount of it.
        if (!item.Has(ItemAttribute.Grabbable))
        {
            OnDrop();
            return;
        }

        TakeInHand(player, item, isDominant);
        // Runs even when TakeInHand gave up. Once the item is in the dominant hand, this turns the
        // use button off.
        SetInteractionButtons(item);
    }

    public void OnEat()
    {
        if (currentItemData is null || PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        // The effect of eating sits on the item's object, so an instance is borrowed for this call
        // and returned below. An item without EdibleItem still reaches OnConsumed.
        var instance = ItemPrefabsCollection.Instance.GetItemInstance(currentItemData.Id);
        if (instance.Get<EdibleItem>() is { } edible)
        {
            if (!edible.IsEmpty)
                ButtonSoundController.Current?.Play(edible.Sound);
            // Set only for the length of Consume, so that the instance does not go back to the
            // collection still pointing at the player.
            edible.Consumer = player.Object;
            edible.Consume();
            edible.Consumer = null;
        }

        ItemPrefabsCollection.Instance.ReturnItemInstance(instance);
        OnConsumed?.Invoke();
    }

    public void OnDrop()
    {
        if (currentItemData is not null)
            PlayerIdentity.LocalPlayerInstance?.Inventory.DropItem(currentItemData, clampedDropAmount, isInView: true);
    }

    public void KeepAtHand()
    {
        if (currentItemData is null)
            return;
        ConsumableItemController.Instance.SetNewConsumableItem(currentItemData.Id);
        // Turns the keep-at-hand button off if the controller now holds this item's id.
        SetInteractionButtons(currentItemData);
    }

    public void OnSetToSlotButton() => OnEquip?.Invoke(true);

    public void HandleDismantleButtonClick()
    {
        if (currentItemSaveData is not null && currentItemData is not null)
            dismantlingController?.Dismantle(currentItemSaveData, currentItemData);
    }

    protected override void OnCreate()
    {
        eatButton.onCooldownFinished.Wire(OfferToConsume);
        drinkButton.onCooldownFinished.Wire(OfferToConsume);
    }

    /// <summary>
    /// The arms are tried from the top, so the first alone decides for an item without Grabbable.
    /// Among grabbable items, a weapon must be throwable and a quest item droppable, while other
    /// types pass.
    /// </summary>
    private static bool CanBeUsed(Item item) => item.Type switch
    {
        _ when !item.Has(ItemAttribute.Grabbable) => item.Type == ItemType.Usable,
        ItemType.Weapon => item.AdditionalType == WeaponTypes.Throwable,
        ItemType.Quest => item.Has(ItemAttribute.Droppable),
        _ => true,
    };

    private void TakeInHand(PlayerController player, Item item, bool isDominant)
    {
        var inventory = player.Inventory;
        var owned = BackpackController.Instance.GetAmountOfItem(item.Id);
        if (owned < 1 || currentItemSaveData is not { } record)
            return;
        // A single piece already in the other hand cannot be equipped twice, so it changes hands.
        // With two or more owned, the code goes on and equips another.
        if (owned == 1 && inventory.IsItemEquipped(!isDominant, item.Id))
        {
            inventory.SwapItemBetweenHands(isDominant);
            return;
        }

        // The hand to be filled is emptied first, and the other one too unless keepsOtherHand is
        // set. For example, filling the offhand with keepsOtherHand set skips this line and
        // empties only the offhand below.
        if (inventory.IsHoldingAnything && (isDominant || !keepsOtherHand))
            inventory.UnequipItem(inDominantHand: true, shouldBeVisable: false);
        if (inventory.IsHoldingAnythingInOffhand && (!isDominant || !keepsOtherHand))
            inventory.UnequipItem(inDominantHand: false, shouldBeVisable: false);
        player.EquipItem(record, isDominant);
        ButtonSoundController.Current?.PlayEquipSound(item.Type);
    }

    /// <summary>The cooldown of the buttons ends by letting them be pressed again.</summary>
    private void OfferToConsume()
    {
        if (currentItemData is not { } item || PlayerIdentity.LocalPlayerInstance is not { } player)
            return;
        // A null refusal means that the item may be consumed. An item without ConsumableData gets
        // the refusal as well, since null is not true.
        var refusal = item.ConsumableData?.IsOfUse(player.Object) == true ? null : NotNeededKey;
        foreach (var button in (ButtonWithCooldown[])[eatButton, drinkButton])
        {
            // An inactive button is passed over, so the buttons must be switched on or off before
            // this method is called.
            if (button.Object.IsActive)
                button.Offer(consumeRefusal, refusal);
        }
    }

    private void HideButtons()
    {
        consumeRefusal.Object.SetActive(false);
        dismantleRefusal?.Object.SetActive(false);
        foreach (var button in (Button?[])[useButton, dropButton, eatButton, drinkButton, keepAtHandButton, setToSlotButton, dismantleButton])
            button?.Object.SetActive(false);
    }

    private void SetInteractionButtons(Item item)
    {
        eatButton.StopFilling();
        drinkButton.StopFilling();
        var canConsume = PlayerSaveController.IsTutorialCompleted && item.ConsumableData is not null && !item.Has(ItemAttribute.IsRaw);
        var canEat = canConsume && item.Type == ItemType.Food;
        // Whatever is consumable but not Food counts as a drink, so the two buttons never show
        // together.
        var canDrink = canConsume && !canEat;
        eatButton.Object.SetActive(canEat);
        drinkButton.Object.SetActive(canDrink);
        consumeRefusal.Object.SetActive(false);
        // Has to follow the SetActive calls above: it offers only active buttons, and hiding
        // consumeRefusal afterwards could wipe out a refusal just given.
        OfferToConsume();
        keepAtHandButton.Object.SetActive(canConsume && !item.HasUseQuantity && HUDManager.Controls is not null);
        keepAtHandButton.Interactable = ConsumableItemController.Current?.CurrentConsumableItemId != item.Id;
        // A consumable item loses the use button even when CanBeUsed would allow it.
        useButton.Object.SetActive(!canConsume && CanBeUsed(item));
        // Without a local player the comparison is null != true, which leaves the button
        // pressable; UseInHand then returns early.
        useButton.Interactable = PlayerIdentity.LocalPlayerInstance?.Inventory.IsItemEquipped(isDominantHand: true, item.Id) != true;
        dropButton.Object.SetActive(item.Has(ItemAttribute.Droppable));
        setToSlotButton.Object.SetActive(item.Has(ItemAttribute.SettableToSlot));
        if (currentItemSaveData is not null)
            setToSlotText.ShowSlotOf(currentItemSaveData, SetToSlotKey);

        // With MaxAmountToDrop 5 and 3 owned this gives 3; with none owned it still gives 1. The
        // label below names the number only above 1.
        clampedDropAmount = Math.Max(1, Math.Min(item.MaxAmountToDrop, BackpackController.Instance.GetAmountOfItem(item.Id)));
        dropButtonText.Text = clampedDropAmount > 1 ? $"{TranslatedDropText} {clampedDropAmount}" : TranslatedDropText;

        // The dismantling parts are optional and work only together, so this block must stay last
        // or the steps after it would be skipped without them.
        if (dismantleButton is null || dismantleRefusal is null || dismantlingController is null)
            return;
        var isDismantable = dismantlingController.GetIsDismantable(item);
        dismantleButton.Object.SetActive(isDismantable);
        // The reason for a refusal is looked up only for an item that can be dismantled at all.
        dismantleButton.Offer(dismantleRefusal, isDismantable ? dismantlingController.FindRefusal(item) : null);
    }
}
