namespace Verdane.Game.VrPlayer;

/// <summary>Keeps the player's equipment slots stocked: a meal or a potion that runs out makes room for the next best of its kind.</summary>
public sealed class SlotsAutoEquipController : Component
{
    [Wired] internal ItemsCollection itemsCollection;
    internal List<ItemType> checkedItemTypes = [ItemType.Food, ItemType.Potion];

    private ItemSaveData? lastEquipedItemDominandHand;

    /// <summary>What the hand held before that, and the frame in which it changed.</summary>
    private (ItemSaveData? Item, int Frame) laidAside;

    protected override void OnStart()
    {
        BackpackController.Instance.OnItemAdd += OnItemAdd;
        BackpackController.Instance.OnItemRemove += OnItemRemove;
        PlayerIdentity.OnLocalPlayerInstanceChange += FollowHands;
        FollowHands();
    }

    protected override void OnDestroy()
    {
        BackpackController.Current?.OnItemAdd -= OnItemAdd;
        BackpackController.Current?.OnItemRemove -= OnItemRemove;
        PlayerIdentity.OnLocalPlayerInstanceChange -= FollowHands;
    }

    /// <summary>Not kept, as the player goes with the map.</summary>
    private static PlayerController? Player => PlayerIdentity.LocalPlayerInstance;

    private static ItemEffectsData? DominantEffect(Item item) => item.ItemEffects.MaxBy(static effect => MathF.Abs(effect.AffectValue));

    private void FollowHands()
    {
        (lastEquipedItemDominandHand, laidAside) = (Player?.Inventory.DominantHandItem?.ItemSaveData, default);

        // One who comes back from the pool is followed already.
        Player?.Inventory.OnHandsUpdated -= OnHandsUpdated;
        Player?.Inventory.OnHandsUpdated += OnHandsUpdated;
    }

    private bool IsHandled(Item item) => checkedItemTypes.Contains(item.Type);

    private void OnHandsUpdated(ItemBehavior item)
    {
        laidAside = (lastEquipedItemDominandHand, Time.Frame);
        lastEquipedItemDominandHand = Player?.Inventory.DominantHandItem?.ItemSaveData;
    }

    /// <summary>By the time that the backpack tells of it, the hand may have gone back to its weapon.</summary>
    private bool WasInHand(Item item) =>
        lastEquipedItemDominandHand?.Id == item.Id || (laidAside.Frame == Time.Frame && laidAside.Item?.Id == item.Id);

    private void OnItemAdd(Item item, int amount, RarityType rarity, RewardModifiers modifiers)
    {
        var pointer = PlayerSaveController.GetItemPointer(item.Id, item.Rarity);
        if (!IsHandled(item) || pointer < 0 || PlayerSaveController.IsItemInEquipmentSlot(pointer) || DominantEffect(item) is not { } effect)
            return;

        foreach (var slot in PlayerSaveController.GetEquipmentSlotsNumbers())
        {
            if (PlayerSaveController.GetItemFromEquipmentSlot(slot) is not null
                || itemsCollection.GetItem(PlayerSaveController.GetIdFromPreviousItemInSlot(slot)) is not { } previous
                || !IsHandled(previous) || DominantEffect(previous)?.Type != effect.Type)
            {
                continue;
            }

            PlayerSaveController.SetItemToEquipmentSlot(slot, pointer);
            return;
        }
    }

    private void OnItemRemove((ItemSaveData itemSave, Item itemData) removed, int amount)
    {
        var (record, item) = removed;
        if (record.Amount > 0 || !IsHandled(item))
            return;

        var slot = PlayerSaveController.GetPreviousEquipmentSlotNrOfItem(item.Id);
        if (slot < 0 || DominantEffect(item) is not { } effect || FindSimilar(effect.Type) is not { } replacement)
            return;

        var wasInHand = WasInHand(item);
        PlayerSaveController.SetItemToEquipmentSlot(slot, replacement.Pointer);
        if (!wasInHand)
            return;
        Player?.EquipItem(replacement, true);
        ButtonSoundController.Current?.PlayEquipSound(item.Type);
    }

    /// <summary>The weakest of those that do the same.</summary>
    private ItemSaveData? FindSimilar(BuffType type) => BackpackController.Instance.GetOwnedItems(IsHandled)
        .Where(owned => !PlayerSaveController.IsItemInEquipmentSlot(owned.itemSave.Pointer) && DominantEffect(owned.itemData)?.Type == type)
        .OrderBy(static owned => MathF.Abs(DominantEffect(owned.itemData)!.AffectValue)).FirstOrDefault().itemSave;
}
