using Verdane.Game.VrPlayer;

namespace Verdane.Headset;

/// <summary>The places on the player's body that a hand can go to.</summary>
internal static class BodyPlaces
{
    public const int Holsters = 8;

    private const int OverShoulder = 3;

    public static Transform? Backpack => PlaySpace.Player?.Object.GetInChildren<BackpackStash>()?.Transform;

    /// <summary>Nothing while the player does not wear it.</summary>
    public static PlayerItemHolder? Find(int number) =>
        PlaySpace.Player?.Object.GetAllInChildren<PlayerItemHolder>().Find(holster => holster.HolderNr == number);

    /// <summary>The key that takes something for wounds from the belt.</summary>
    public static int? FindNumberOfRemedy()
    {
        for (var slot = 0; slot < Holsters; slot++)
        {
            if (PlayerSaveController.GetItemFromEquipmentSlot(slot) is { Amount: > 0, Id: var id }
                && ItemPrefabsCollection.Instance.GetItemData(id) is { } item && Heals(item))
            {
                return slot + 1;
            }
        }

        return null;
    }

    /// <summary>The keys that take something from the body, each as the bit of its number.</summary>
    public static int FindFilled(PLMGrabbable? inOtherHand)
    {
        var filled = FindSling(null) is not null ? 1 << OverShoulder : 0;
        for (var slot = 0; slot < Holsters; slot++)
        {
            if (PlayerSaveController.GetItemFromEquipmentSlot(slot) is { Amount: > 0 })
                filled |= 1 << (slot + 1);
        }

        return FindNumberOf(inOtherHand) is { } taken ? filled & ~(1 << taken) : filled;
    }

    /// <summary>The holster of the slot that a thing belongs to.</summary>
    public static PlayerItemHolder? FindHomeOf(PLMGrabbable thing) => thing.Get<ItemBehavior>() is { } item
        ? PlaySpace.Player?.Object.GetAllInChildren<PlayerItemHolder>().Find(holster => holster.HeldItem == item) : null;

    /// <summary>The strap behind the neck that would take a thing, or for an empty hand, one that has something.</summary>
    public static PLMSocket? FindSling(PLMGrabbable? held)
    {
        if (PlaySpace.Player?.GetInParents<PlayerPLMComponentsInitializer>() is not { Sockets: var slings })
            return null;
        for (var index = 0; index < slings.Count; index++)
        {
            if (slings[index].IsGrabbing == held is null && (held is null || slings[index].IsValid(held)))
                return slings[index];
        }

        return null;
    }

    /// <summary>The key that puts a thing away where it hangs, or null if that is nowhere.</summary>
    public static int? FindNumberOf(PLMGrabbable? thing) =>
        thing?.Get<ItemBehavior>() is { } item && FindSlotOf(item) is { } slot
            ? slot + 1 : thing is not null && FindSling(thing) is not null ? OverShoulder : null;

    /// <summary>The slot that a thing belongs in: its own, or for a weapon without one, that of its kind if it is free.</summary>
    private static int? FindSlotOf(ItemBehavior item)
    {
        if (item.ItemSaveData is { } owned && PlayerSaveController.GetEquipmentSlotNrOfItem(owned.Pointer) is var own and >= 0)
            return own;
        return item.ItemType == ItemType.Weapon && ItemsCollection.GetEquipmentSlotsToType(item.AdditionalType) is var slot
            && PlayerSaveController.HasEquipmentSlot(slot) && PlayerSaveController.GetPointerFromEquipmentSlot(slot) < 0 ? slot : null;
    }

    private static bool Heals(Item item)
    {
        if (item.ConsumableData is MedicineKitItem)
            return true;
        foreach (var effect in item.ItemEffects)
        {
            if (effect is { Type: BuffType.HPRestorer, AffectValue: > 0 })
                return true;
        }

        return false;
    }
}
