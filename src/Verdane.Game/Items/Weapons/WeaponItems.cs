namespace Verdane.Game.Items;

/// <summary>Reads items that are known to be weapons.</summary>
public static class WeaponItems
{
    extension(Item item)
    {
        /// <summary>The item that the weapon's rounds are bought as, if any. A PVP character's guns draw on the backpack alone.</summary>
        public Item? AmmoItem => item.WeaponData.customAmmo ?? (PlayerSaveController.CurrentPlayerSave.IsPvp
            ? ItemPrefabsCollection.Instance.ItemList.GetItemsByType(ItemType.Ammo).Find(ammo => ammo.AdditionalType == item.AdditionalType)
            : null);

        /// <summary>The rounds in a pack from the shop, before any bonus.</summary>
        public int RoundsPerPack => item.WeaponData.BulletsPerMag * item.WeaponData.AmmoMagazinesPerPurchase;

        /// <summary>The rounds that buying a pack brings.</summary>
        public int RoundsPerPurchase =>
            (int)(item.RoundsPerPack * (PlayerBonusesController.Current?.BonusMultiplier(BonusType.Ammo) ?? 1));

        public UpgradePattern PatternFor(RarityType rarity) => item.WeaponData.GetUpgradePatern(rarity);

        /// <summary>The rounds that buying adds to.</summary>
        public int OwnedRounds(RarityType rarity) => item.AmmoItem is { } ammo
            ? BackpackController.Instance.GetAmountOfItem(ammo.itemId)
            : PlayerSaveController.CurrentPlayerSave.GetUseQuantityOfUsableItem(item.itemId, rarity);

        /// <summary>The backpack's rounds of the weapon's kind, which it fires too, but which buying doesn't add to.</summary>
        public int LooseRounds => item.AmmoItem is null ? GenericAmmoUsageCounter.GetItemUsageCountValue(item.itemId) : 0;

        /// <summary>What a buyer is given: with the last copy go the rounds that were bought for it.</summary>
        public string NameForSale(RarityType rarity)
        {
            var isLast = PlayerSaveController.GetAllUsableItems().Count(owned => (owned.Id, owned.Rarity) == (item.itemId, rarity)) == 1;
            return isLast && item is { AmmoItem: null, WeaponData.HasAmmo: true } && item.OwnedRounds(rarity) is > 0 and var rounds
                ? LocalizationController.Text("Shop_GunWithRounds", item.GetName(), rounds)
                : item.GetName();
        }

        public void GiveRounds(RarityType rarity, int rounds)
        {
            var save = PlayerSaveController.CurrentPlayerSave;
            if (item.AmmoItem is { } ammo)
                save.BuyWeaponCustomAmmo(ammo, rounds, ammo.defaultRarity);
            else
                save.AddUseQuantityToUsableItem(item.itemId, rarity, rounds);
        }
    }
}
