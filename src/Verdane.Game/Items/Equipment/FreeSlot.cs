namespace Verdane.Game.Items;

/// <summary>Room at hand for a weapon that the player has just come by, and is about to need.</summary>
internal static class FreeSlot
{
    /// <summary>Puts a weapon on the wheel if there is room and it isn't there yet.</summary>
    public static void PutAtHand(Item weapon)
    {
        var pointer = PlayerSaveController.GetItemPointer(weapon.Id, weapon.Rarity);
        if (For(weapon.AdditionalType) is { } slot && !PlayerSaveController.IsItemInEquipmentSlot(pointer))
            PlayerSaveController.SetItemToEquipmentSlot(slot, pointer);
    }

    /// <summary>
    /// The slot of its kind, or else any that holds weapons; what is thrown rather goes where things to use are kept. Null if all are taken.
    /// </summary>
    public static int? For(WeaponTypes type)
    {
        var proper = ItemsCollection.GetEquipmentSlotsToType(type);
        var lastOfWeapons = ItemsCollection.GetEquipmentSlotsToType(WeaponTypes.Bow);

        // From the last one on, so that the kinds that everybody has sooner or later keep their places for longest.
        return PlayerSaveController.GetEquipmentSlotsNumbers()
            .Where(slot => type == WeaponTypes.Throwable || slot <= lastOfWeapons)
            .OrderBy(slot => slot == proper ? 0 : slot > lastOfWeapons ? 1 : 2 + lastOfWeapons - slot)
            .Cast<int?>().FirstOrDefault(slot => PlayerSaveController.GetItemFromEquipmentSlot(slot!.Value) is null);
    }
}
