/*
 * Adds weapons to the player's save as usable items, and tops up the ammunition of the weapon in
 * hand. OnStart loads the weapons and fills the drop-down in the same order, so its index finds
 * the weapon. Commands for one or all weapons share AddInEveryRarity, which makes one addition for
 * each entry in Rarities.
 */
namespace Verdane.Development;

/// <summary>Hands out weapons in three rarities, and ammunition for the one in hand.</summary>
public sealed class DevWeaponGiver : Component
{
    private const int Uses = 999;
    private const int ManyUses = 1000;
    private const int FewUses = 10;

    private static readonly RarityType[] Rarities = [RarityType.Common, RarityType.Rare, RarityType.Epic];

    internal int ammoGivenForHoldWeapon = 30;
    [Wired] internal DropDown weaponSelect;
    [Wired] internal ItemsCollection listOfItems;

    private List<Item> weapons = [];

    public void AddSelectedWeapon()
    {
        var weapon = weapons[weaponSelect.Index];
        AddInEveryRarity(weapon, Uses, Uses);
        DevReport.Say($"Dev: Added all {weapon.GetName()}");
    }

    public void UnlockAllWeapons()
    {
        weapons.ForEach(static weapon => AddInEveryRarity(weapon, Uses, Uses));
        DevReport.Say("Dev: Added all weapons and Usable");
    }

    /// <summary>Leaves nothing else in the backpack.</summary>
    public void SetAllWeaponsWithRarity()
    {
        // Clearing comes first, or the new weapons would be removed too. Special items remain.
        DevBackpackTools.RemoveAllItems();
        // Each weapon comes with 1000 uses as Common, and with 10 as Rare and as Epic.
        weapons.ForEach(static weapon => AddInEveryRarity(weapon, ManyUses, FewUses));
        DevReport.Say("Dev: Added all weapons by all rarity");
    }

    public void AddRandomWeapon()
    {
        // Weapon and rarity are drawn separately, so any pair can come up.
        var (weapon, rarity) = (Rng.Pick(weapons), Rng.Pick(Rarities));
        PlayerSaveController.AddUsableItem(weapon.Id, ManyUses, rarity);
        DevReport.Say($"Dev: Added {weapon.GetName()} {rarity}");
    }

    public void AddAmmoToHoldWeapon()
    {
        var inventory = PlayerIdentity.LocalPlayerInstance?.Inventory;
        // Matches only a weapon that has a save record, since the ammunition is booked on that
        // record's id and rarity.
        if (inventory?.DominantHandItem is not WeaponBehavior { ItemSaveData: { } record } held)
        {
            DevReport.Say("Take a weapon in your hand first.");
            return;
        }

        // Custom ammunition is an item of its own and goes into the backpack, in the weapon's
        // rarity. Other ammunition is counted as uses of the weapon itself. A weapon with neither
        // gets nothing and no report.
        if (held.WeaponStats.CustomAmmo is { } arrow)
            BackpackController.Instance.AddItem(arrow, ammoGivenForHoldWeapon, RewardModifiers.IgnoreLimit, record.Rarity);
        else if (held.WeaponStats.HasAmmo)
            PlayerSaveController.CurrentPlayerSave.AddUseQuantityToUsableItem(record.Id, record.Rarity, ammoGivenForHoldWeapon);
        else
            return;

        // The save has changed but the weapon in hand has not, so it is brought up to date from
        // its record.
        inventory.UpdateItemFromSave(record.Id);
        DevReport.Say($"+{ammoGivenForHoldWeapon} shots for your {held.ItemData.GetName()}.");
    }

    protected override void OnStart()
    {
        // The list is kept because the drop-down holds only names.
        weapons = listOfItems.GetItemsByType(ItemType.Weapon);
        weaponSelect.SetOptions(weapons.Select(weapon => weapon.GetName()));
    }

    private static void AddInEveryRarity(Item weapon, int usesOfCommon, int usesOfOthers)
    {
        foreach (var rarity in Rarities)
            PlayerSaveController.AddUsableItem(weapon.Id, rarity == RarityType.Common ? usesOfCommon : usesOfOthers, rarity);
    }
}
