/*
 * Changes the player's backpack and save directly and reports through DevReport. Materials and
 * schematics are removed from the backpack by type, while weapons and other usable items go
 * through PlayerSaveController. Filling up with weapons first empties the usable items, whereas
 * adding a random weapon or a slot leaves the rest as it is.
 */
namespace Verdane.Game.Development;

/// <summary>Empties the backpack and the equipment slots, and fills them with weapons.</summary>
public sealed class DevArsenalTools : Component
{
    private const int ManyUses = 1000;
    private const int FewUses = 10;

    private static readonly RarityType[] Rarities = [RarityType.Common, RarityType.Rare, RarityType.Epic];

    [Wired] internal ItemsCollection itemsCollection;

    public void RemoveAllMaterialsAndShematics()
    {
        RemoveAllItems(ItemType.Material);
        RemoveAllItems(ItemType.Schematic);
        DevReport.Say("All materials and schematics are gone.");
    }

    public static void RemoveAllItems(ItemType type)
    {
        // ToArray takes a snapshot, so that removing an item cannot disturb the loop over what
        // GetOwnedItems returned.
        foreach (var owned in BackpackController.Instance.GetOwnedItems(type).ToArray())
            BackpackController.Instance.RemoveItem(owned, owned.itemSave.Amount);
    }

    /// <summary>Special items stay, as a character cannot do without them.</summary>
    public void RemoveAllItems()
    {
        foreach (var item in PlayerSaveController.GetAllUsableItems().Where(item => !item.IsSpecial).ToArray())
            PlayerSaveController.RemoveUsableItem(item.Pointer);
        DevReport.Say("Removed all usable items");
    }

    public void SetAllWeaponsWithRarity()
    {
        RemoveAllItems();
        foreach (var weapon in itemsCollection.GetItemsByType(ItemType.Weapon))
        {
            // A weapon gets three entries: 1000 uses for the common one, 10 each for the rare and
            // the epic.
            foreach (var rarity in Rarities)
                PlayerSaveController.AddUsableItem(weapon.Id, rarity == RarityType.Common ? ManyUses : FewUses, rarity);
        }

        DevReport.Say("Added all weapons by all rarity");
    }

    public void AddRandomWeapon()
    {
        var (weapon, rarity) = (Rng.Pick(itemsCollection.GetItemsByType(ItemType.Weapon)), Rng.Pick(Rarities));
        PlayerSaveController.AddUsableItem(weapon.Id, ManyUses, rarity);
        DevReport.Say($"Added {weapon.GetName()} {rarity}");
    }

    public void AddEquipmentSlot()
    {
        // Finds the lowest number without a slot. With slots 0 and 1 open and a count of 2, the
        // range is 0 to 2 and slot 2 is opened, which the message, counting from one, calls 3. The
        // extra number gives First something to find, as it throws when nothing matches.
        var free = Enumerable.Range(0, PlayerSaveController.EquipmentSlotCount() + 1).First(slot => !PlayerSaveController.HasEquipmentSlot(slot));
        PlayerSaveController.UnlockEquipmentSlot(free);
        DevReport.Say($"Equipment slot {free + 1} is open.");
    }
}
