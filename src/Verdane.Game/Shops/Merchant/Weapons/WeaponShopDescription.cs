/*
 * Fills the detail panel for one offer and works out why its button may be refused.
 * UpdateDescription sets the common parts, then takes one of two branches: an unowned weapon gets
 * its own price and the buy button, an owned one gets the price of a pack and its count of rounds.
 * The buy view calls the price methods and CanBuyAmmo again when a button is pressed, so the
 * charge follows the same rules as the display.
 */
namespace Verdane.Game.Shops;

/// <summary>Describes a weapon that the merchant sells, and prices it or, once it is owned, its ammunition.</summary>
public sealed class WeaponShopDescription : Component
{
    [Wired] internal Label itemName;
    [Wired] internal Label descriptionText;
    [Wired] internal StatsView damageValue;
    [Wired] internal WeaponFacts facts;
    [Wired] internal Label costText;
    [Wired] internal SceneObject ammoContainer;
    [Wired] internal Image itemRender;
    [Wired] internal Button buyButton;
    [Wired] internal Button ammoButton;
    [Wired] internal Label ammoTextValue;
    [Wired] internal Label ammoLimitText;
    [Wired] internal Label ammoButtonText;
    [Wired] internal SceneObject requiredLevelContainer;
    [Wired] internal Label requiredLevelTextValue;
    internal List<FontController> requiredLevelFonts = [];
    [Wired] internal ItemsCollection itemsCollection;
    [Wired] internal Label rarityInfo;
    [Wired] internal FontController rarityTextFontController;
    [Wired] internal ItemInShopLocker itemInShopLocker;
    [Wired] internal Label requiredSkillTextValue;
    internal List<FontController> requiredSkillFonts = [];
    [Wired] internal SceneObject requiredSkillContainer;
    [Wired] internal FontMaterialId defaultRequiredFontMaterialId;
    [Wired] internal FontMaterialId lockedRequiredFontMaterialId;
    [Wired] internal SceneObject priceContainer;
    [Wired] internal Label refusalText;

    /// <summary>Shown for a weapon that is owned but in no slot, as nothing in the hand tells of it.</summary>
    [Wired] internal Label equipHint;

    public void UpdateDescription(WeaponOffer offer)
    {
        var (item, rarity, owned) = offer;
        var sellsAmmo = owned is not null && item.WeaponData.HasAmmo;
        itemName.Text = item.GetName();
        descriptionText.Text = item.GetDescription();
        itemRender.Sprite = item.GetImage(owned);
        damageValue.DisplayStats(item.WeaponData, owned?.Rank ?? 0, owned?.Lvl ?? 0, rarity);
        facts.Show(item);
        buyButton.Object.SetActive(owned is null);
        ammoButton.Object.SetActive(sellsAmmo);
        ammoContainer.SetActive(sellsAmmo);
        // The one price label serves both cases: the weapon while it is unowned, its rounds
        // afterwards. An owned weapon that takes no ammunition has nothing left to price.
        priceContainer.SetActive(owned is null || sellsAmmo);
        requiredLevelContainer.SetActive(owned is null);
        // A negative slot number means that the weapon lies in no equipment slot.
        equipHint.Object.SetActive(owned is not null && PlayerSaveController.GetEquipmentSlotNrOfItem(owned.Pointer) < 0);
        if (owned is null)
            SetupUnboughtInteractions(offer);
        else
            SetupBoughtInteractions(offer);

        SetRequirements(offer);
        SetRarityLevel(rarity);
    }

    public int GetWeaponPrice(WeaponOffer offer) => IsDefaultWeapon(offer) ? 0 : offer.Item.GetPrice(offer.Rarity).value;

    public int GetAmmoPrice(WeaponOffer offer)
    {
        var (item, rarity, _) = offer;
        // Custom ammunition is priced by the round: at 5 gold and 30 rounds a pack costs 150.
        // Without it the left side is null, and the price is worked out from the weapon's price at
        // this rarity and the pattern's multiplier, starting from 0 while the ammunition is free.
        return item.WeaponData.CustomAmmo?.Price.value * item.RoundsPerPack
            ?? item.WeaponData.GetAmmoPrice(IsAmmoFree(offer) ? 0 : item.GetPrice(rarity).value,
                item.PatternFor(rarity).AmmoPriceMultiplier);
    }

    public bool CanBuyAmmo(WeaponOffer offer) => FindAmmoRefusal(offer) is null;

    /// <summary>
    /// Magazines are rounded to a whole number before they become rounds. A bonus of 1.25 on 5
    /// magazines gives 6.25, so 6, and at 30 bullets each the limit is 180.
    /// </summary>
    private static int MostRounds(WeaponData stats) =>
        (int)MathF.Round(SkillsBonusesController.Instance.GetBonus(BonusType.AmmoCapacity) * stats.BaseMagazinesAmount)
        * stats.BulletsPerMag;

    /// <summary>
    /// Returns the reason that a pack can't be bought, or null when it can. The button's state and
    /// CanBuyAmmo both rest on this result.
    /// </summary>
    private string? FindAmmoRefusal(WeaponOffer offer)
    {
        var stats = offer.Item.WeaponData;
        // The whole pack has to fit. With a limit of 180 and packs of 30, a player with 150 rounds
        // may buy and one with 151 may not.
        var hasRoom = offer.Item.OwnedRounds(offer.Rarity) + offer.Item.RoundsPerPack <= MostRounds(stats);
        var fitsBackpack = stats.CustomAmmo is not { } ammo || BackpackController.Instance.CanFitItem(ammo);
        // A story step that needs this weapon lifts the limit on rounds, but neither the backpack
        // check nor the price.
        var isAskedFor = QuestsManager.Current?.IsItemNeededForActiveStoryQuestStep(offer.Item) == true;
        if (!hasRoom && !isAskedFor)
            return Refusals.AmmoFull;

        return fitsBackpack ? Refusals.ForPrice(GetAmmoPrice(offer)) : Refusals.BackpackFull;
    }

    private bool IsDefaultWeapon(WeaponOffer offer) => itemsCollection.IsFree(offer.Item.itemId, offer.Rarity);

    /// <summary>
    /// Being a default weapon is not enough: its rounds cost nothing just while an active story
    /// step needs it.
    /// </summary>
    private bool IsAmmoFree(WeaponOffer offer) =>
        IsDefaultWeapon(offer) && QuestsManager.Current?.IsItemNeededForActiveStoryQuestStep(offer.Item) == true;

    private void SetupUnboughtInteractions(WeaponOffer offer)
    {
        var price = GetWeaponPrice(offer);
        costText.Text = $"{price}";
        // The first reason that applies is the one shown, so the story lock hides a missing level,
        // and the price is looked at once nothing else stands in the way.
        buyButton.Offer(refusalText, itemInShopLocker.IsWeaponRestricted(offer.Item) ? Refusals.HeldBack
            : !offer.IsLevelRequirementMet ? Refusals.NeedsLevel
            : !offer.IsUnlockedBySkill ? Refusals.NeedsSkill
            : !BackpackController.Instance.CanFitItem(offer.Item) ? Refusals.BackpackFull
            : Refusals.ForPrice(price), offer.RequiredLevel);
    }

    private void SetupBoughtInteractions(WeaponOffer offer)
    {
        costText.Text = $"{GetAmmoPrice(offer)}";
        // Both buttons write to the same refusalText. UpdateDescription runs just one of the two
        // setup methods for an offer, so neither overwrites the other's reason.
        ammoButton.Offer(refusalText, offer.Item.WeaponData.HasAmmo ? FindAmmoRefusal(offer) : null);
        ShowRounds(offer);
        ammoButtonText.Text = LocalizationController.Text("Shop_BuyPack", offer.Item.RoundsPerPurchase);
    }

    /// <summary>Shows the rounds bought for the weapon, and loose ones of its kind, which it fires too but which no limit counts.</summary>
    private void ShowRounds(WeaponOffer offer)
    {
        ammoTextValue.Text = $"{offer.Item.OwnedRounds(offer.Rarity)}";
        ammoLimitText.Text = $"/ {MostRounds(offer.Item.WeaponData)}" + WeaponDataDisplayer.NoteLooseRounds(offer.Item);
    }

    private void SetRequirements(WeaponOffer offer)
    {
        ShowAsMet(requiredLevelFonts, offer.IsLevelRequirementMet);
        ShowAsMet(requiredSkillFonts, offer.IsUnlockedBySkill);
        requiredLevelTextValue.Text = $"{offer.RequiredLevel}";
        requiredSkillContainer.SetActive(offer.NeedsSkill);
        // Leaves before the lookup below, which is meant for types that have a skill requirement.
        // The container is already hidden by then.
        if (!offer.NeedsSkill)
            return;

        var skill = UnlockedWeaponTypesManager.Instance.GetRequirement(offer.Item.additionalType);
        (requiredSkillTextValue.Text, _) = UIPredefinedDataController.Instance.GetSkillNameWithDescription(skill);
    }

    private void SetRarityLevel(RarityType rarity) => rarityInfo.ShowRarity(rarity, rarityTextFontController);

    private void ShowAsMet(List<FontController> fonts, bool isMet)
    {
        foreach (var font in fonts)
            font.MaterialId = isMet ? defaultRequiredFontMaterialId : lockedRequiredFontMaterialId;
    }
}
