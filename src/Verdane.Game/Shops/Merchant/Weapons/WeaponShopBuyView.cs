/*
 * Sells what is selected in the weapon list: a weapon the player lacks through OnWeaponBuy, or a
 * pack of rounds for an owned one through OnAmmoBuy. The base view builds its rows from GetOffers
 * and hands the selected one to itemsDescription, which also gives the prices charged here. Both
 * handlers test the offer, pay, hand over the goods, report to the quest and refresh the list so
 * that the row shows its new state.
 */
namespace Verdane.Game.Shops;

/// <summary>The merchant's weapons and ammunition packs, sold for gold.</summary>
public sealed class WeaponShopBuyView : WeaponShopView
{
    [Wired] internal WeaponShopDescription itemsDescription;

    /// <summary>Weapons up to this many levels ahead of the player are listed, locked.</summary>
    internal int levelAbovePlayerLevelToDisplay;

    protected override Item? Wanted => QuestsManager.Current?.GetItemToBuy();

    public void OnWeaponBuy()
    {
        // Payment comes last because the chain stops at the first condition that fails: no gold is
        // taken for an owned weapon or when room is refused.
        if (Selected is not { Owned: null, Item: var weapon } offer
            || !BackpackController.Instance.RequestRoomFor(weapon)
            || !Save.TryPayCurrencyBasic(itemsDescription.GetWeaponPrice(offer)))
        {
            return;
        }

        if (BackpackController.Instance.AddItem(weapon, out var bought, 1, RewardModifiers.None, offer.Rarity)
            && FreeSlot.For(weapon.additionalType) is { } slot)
        {
            PlayerSaveController.SetItemToEquipmentSlot(slot, bought.Pointer);
        }

        weapon.GiveRounds(offer.Rarity, weapon.WeaponData.MagazinOnUnlock * weapon.WeaponData.BulletsPerMag);
        QuestsManager.Current?.UpdateStepProgress(QuestStepType.BuyItem, weapon.itemId, 1);
        RefreshView();
    }

    public void OnAmmoBuy()
    {
        if (Selected is not { Owned: not null, Item: var weapon } offer
            || !itemsDescription.CanBuyAmmo(offer)
            || !Save.TryPayCurrencyBasic(itemsDescription.GetAmmoPrice(offer)))
        {
            return;
        }

        QuestsManager.Current?.UpdateStepProgress(QuestStepType.BuyAmmo, weapon.itemId, 1);
        weapon.GiveRounds(offer.Rarity, weapon.RoundsPerPurchase);
        RefreshView();
    }

    /// <summary>
    /// With a margin of 2, a level 10 player sees offers that need level 12 or less. Found guns are
    /// added after that filter, so their level does not hide them.
    /// </summary>
    protected override IEnumerable<WeaponOffer> GetOffers(Item weapon, bool onlyOwned) =>
    [
        .. OffersByRarity(weapon, onlyOwned).Where(offer => offer.RequiredLevel <= Save.Level + levelAbovePlayerLevelToDisplay),
        .. FoundGuns(weapon),
    ];

    protected override void UpdateViewDescription(WeaponOffer offer) => itemsDescription.UpdateDescription(offer);

    /// <summary>The player's own that are too rare to be sold here. They need rounds all the same.</summary>
    private IEnumerable<WeaponOffer> FoundGuns(Item weapon) => PlayerSaveController.GetAllUsableItems()
        .Where(owned => owned.Id == weapon.Id && weapon.WeaponData.HasAmmo && !rarityToDisplay.Contains(owned.Rarity))
        .DistinctBy(static owned => owned.Rarity)
        .Select(owned => new WeaponOffer(weapon, owned.Rarity, owned));
}
