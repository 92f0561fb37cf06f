namespace Verdane.Game.Shops;

/// <summary>Lists every weapon that the player owns, for the merchant to upgrade.</summary>
public sealed class WeaponShopUpgradeView : WeaponShopView
{
    [Wired] internal WeaponDataDisplayer weaponDescription;
    [Wired] internal WeaponUpgradeViewController weaponUpgradeViewController;

    protected override IEnumerable<WeaponOffer> GetOffers(Item weapon, bool onlyOwned) =>
        PlayerSaveController.GetAllItemsWithId(weapon.itemId).Select(owned => new WeaponOffer(weapon, owned.Rarity, owned));

    /// <summary>Begins with the weapon that a quest wants improved, or its material might be spent on another.</summary>
    protected override WeaponTypes FirstTypeOf(WeaponCategory category) =>
        QuestsManager.Current?.GetFirstActiveStep() is LevelUpWeaponQuestStep { weaponType: var wanted } && category.categoryTypes.Contains(wanted)
            ? wanted
            : base.FirstTypeOf(category);

    protected override void UpdateViewDescription(WeaponOffer offer)
    {
        weaponDescription.ShowItem(offer.Owned, offer.Item);
        weaponUpgradeViewController.Setup(offer.Owned, offer.Item);
    }
}
