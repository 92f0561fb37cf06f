namespace Verdane.Game.Shops;

/// <summary>A row of the merchant's weapon window, with the player's own weapon of that kind if there is one.</summary>
public sealed record WeaponOffer(Item Item, RarityType Rarity, ItemSaveData? Owned)
{
    public int RequiredLevel => Item.GetLevelRequirement(Rarity);

    public bool IsLevelRequirementMet => PlayerSaveController.CurrentPlayerSave.Level >= RequiredLevel;

    public bool NeedsSkill => UnlockedWeaponTypesManager.Current?.HaveRequirement(Item.additionalType) == true;

    public bool IsUnlockedBySkill => !NeedsSkill || UnlockedWeaponTypesManager.Instance.GetIsUnlocked(Item.additionalType);

    public bool IsLocked(ItemInShopLocker locker) => !IsLevelRequirementMet || !IsUnlockedBySkill || locker.IsWeaponRestricted(Item);
}
