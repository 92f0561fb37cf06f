/*
 * While this peer has authority, it listens to the backpack and to the hands. When an item runs
 * out, OnItemRemove finds the slot that last held it and puts in the weakest owned item with the
 * same dominant effect. If there is none, the slot is left alone, and a later OnItemAdd can fill
 * it once it is empty. Both paths depend on the previous item that PutIntoSlot records for each
 * slot.
 */
namespace Verdane.Game.VrPlayer;

/// <summary>Keeps the player's equipment slots stocked: a meal or a potion that runs out makes room for the next best of its kind.</summary>
public sealed class SlotsAutoEquipController : Component, IPlayerComponentSetupable
{
    [Wired] internal PlayerController playerController;
    [Wired] internal InventoryController inventoryController;
    [Wired] internal ItemsCollection itemsCollection;
    internal List<ItemType> checkedItemTypes = [ItemType.Food, ItemType.Potion];

    private ItemSaveData? lastEquipedItemDominandHand;

    public void AutorityChange(bool hasAutority)
    {
        // Unsubscribing first keeps a repeated grant of authority from adding the handlers twice.
        Unsubscribe();
        if (!hasAutority)
            return;

        BackpackController.Instance.OnItemAdd += OnItemAdd;
        BackpackController.Instance.OnItemRemove += OnItemRemove;
        inventoryController.OnHandsUpdated += OnHandsUpdated;
    }

    protected override void OnDisable() => Unsubscribe();

    /// <summary>
    /// Strength is judged without the sign: of -30 and 20, -30 wins. An item without effects gives
    /// null, and the callers then skip it.
    /// </summary>
    private static ItemEffectsData? DominantEffect(Item item) => item.ItemEffects.MaxBy(static effect => MathF.Abs(effect.AffectValue));

    private static void PutIntoSlot(int slotNr, int itemPointer, int itemId)
    {
        PlayerSaveController.SetItemToEquipmentSlot(slotNr, itemPointer);
        // The id outlasts the item itself, so an emptied slot still tells which kind belongs in
        // it.
        PlayerSaveController.SetPreviousItemToSlot(slotNr, itemId);
    }

    private void Unsubscribe()
    {
        // Current may be null here, in which case there is nothing left to unsubscribe from.
        BackpackController.Current?.OnItemAdd -= OnItemAdd;
        BackpackController.Current?.OnItemRemove -= OnItemRemove;
        inventoryController.OnHandsUpdated -= OnHandsUpdated;
    }

    private bool IsHandled(Item item) => checkedItemTypes.Contains(item.Type);

    private void OnHandsUpdated(ItemBehavior item) => lastEquipedItemDominandHand = inventoryController.DominantHandItem?.ItemSaveData;

    private void OnItemAdd(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        var pointer = PlayerSaveController.GetItemPointer(item.Id, item.Rarity);
        if (!IsHandled(item) || pointer < 0 || PlayerSaveController.IsItemInEquipmentSlot(pointer) || DominantEffect(item) is not { } effect)
            return;

        foreach (var slot in PlayerSaveController.GetEquipmentSlotsNumbers())
        {
            // A slot qualifies when it is empty, its previous item is still known and of a handled
            // type, and the dominant effects of both match. The first such slot takes the item, so
            // one pickup never fills two.
            if (PlayerSaveController.GetItemFromEquipmentSlot(slot) is not null
                || itemsCollection.GetItem(PlayerSaveController.GetIdFromPreviousItemInSlot(slot)) is not { } previous
                || !IsHandled(previous) || DominantEffect(previous)?.Type != effect.Type)
                continue;
            PutIntoSlot(slot, pointer, item.Id);
            return;
        }
    }

    private void OnItemRemove((ItemSaveData itemSave, Item itemData) removed, int amount)
    {
        var (record, item) = removed;
        // With an amount above zero, part of the stack is left and the slot needs no replacement.
        if (record.Amount > 0 || !IsHandled(item))
            return;

        var slot = PlayerSaveController.GetPreviousEquipmentSlotNrOfItem(item.Id);
        // FindSimilar gives null when no item outside the slots shares the effect, since
        // FirstOrDefault then returns a tuple with a null record.
        if (slot < 0 || DominantEffect(item) is not { } effect || FindSimilar(effect.Type) is not { } replacement)
            return;

        // Only an item last seen in the dominant hand is also replaced there; otherwise just the
        // slot is restocked.
        var wasInHand = lastEquipedItemDominandHand?.Id == item.Id;
        PutIntoSlot(slot, replacement.Pointer, replacement.Id);
        if (!wasInHand)
            return;
        playerController.EquipItem(replacement, true);
        ButtonSoundController.Current?.PlayEquipSound(item.Type);
    }

    /// <summary>The weakest of those that do the same.</summary>
    private ItemSaveData? FindSimilar(BuffType type) => BackpackController.Instance.GetOwnedItems(IsHandled)
        .Where(owned => !PlayerSaveController.IsItemInEquipmentSlot(owned.itemSave.Pointer) && DominantEffect(owned.itemData)?.Type == type)
        .OrderBy(static owned => MathF.Abs(DominantEffect(owned.itemData)!.AffectValue)).FirstOrDefault().itemSave;
}
