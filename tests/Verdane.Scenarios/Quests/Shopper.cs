namespace Verdane.Scenarios;

/// <summary>Spends gold at the game's own prices as a sensible player does, and knows which gun is the best.</summary>
internal sealed class Shopper(PlayedGame game, Prowess skill)
{
    private const int RoundsToCarry = 240;

    /// <summary>A new gun has to be this much better than the old one with its upgrades.</summary>
    private const float WorthBuying = 1.2f;

    /// <summary>The share of a gun's price at which one starts to save for it.</summary>
    private const float WithinReach = 0.6f;

    /// <summary>A bolt action is for hunting.</summary>
    private static readonly List<Item> Guns = GameItems.Weapons.Items.Where(weapon => weapon.WeaponData.DamageToDpsMultiplier > 1)
        .Where(weapon => weapon.AdditionalType is WeaponTypes.Pistol or WeaponTypes.Shotgun or WeaponTypes.Rifle or WeaponTypes.SniperRifle)
        .ToList();

    private static readonly Item[] Improvements = [GameItems.ArmorImprovement, GameItems.FireImprovement];

    private PlayerCharacterSave Purse => game.Character;

    /// <summary>Few think of making a weapon stronger before the story has them do it.</summary>
    private bool KnowsUpgrades => SouthChapter.GoodSteel.Quest.IsCompleted;

    /// <summary>The best gun, with its rank and level.</summary>
    public (Item Gun, ItemSaveData Record) Best => (
        from gun in Guns
        from record in PlayerSaveController.GetAllItemsWithId(gun.Id)
        select (gun, record)).MaxBy(owned => Power(owned.gun, owned.record));

    /// <summary>Rounds and remedies come first, then the next gun, and what is left makes the best one stronger.</summary>
    public void Shop()
    {
        BuyRounds();
        Stock(GameItems.MedicineKit, skill.Kits);
        Stock(GameItems.Grenade, skill.Grenades);
        while (Wish() is { } offer && Purse.TryPayCurrencyBasic(offer.Price))
        {
            game.Backpack.AddItem(offer.Gun, out _, 1, RewardModifiers.IgnoreLimit, offer.Rarity);
            offer.Gun.GiveRounds(offer.Rarity, offer.Gun.WeaponData.MagazinOnUnlock * offer.Gun.WeaponData.BulletsPerMag);
        }

        if (KnowsUpgrades && !(Wish()?.Price * WithinReach < Purse.CurrencyBasic))
        {
            Array.ForEach(Improvements, FitWith);
            while (Upgrade())
            {
            }
        }

        BuyRounds();
    }

    public string Describe() => $"{Best.Record.Rarity} {Best.Gun}, rank {Best.Record.Rank}, level {Best.Record.Lvl}";

    public void BuyRounds()
    {
        var (gun, record) = Best;
        var pack = gun.WeaponData.GetAmmoPrice(gun.GetPrice(record.Rarity).value, gun.PatternFor(record.Rarity).AmmoPriceMultiplier);
        while (gun.OwnedRounds(record.Rarity) < RoundsToCarry && Purse.TryPayCurrencyBasic(pack))
            gun.GiveRounds(record.Rarity, gun.RoundsPerPack);
    }

    private static float Power(Item gun, ItemSaveData record) =>
        Power(gun) * gun.PatternFor(record.Rarity).CalculateTotalUpgradeBonus(record.Rank, record.Lvl).damageUpgrade;

    /// <summary>Reloading included; pellets that spread do not all hit.</summary>
    private static float Power(Item gun)
    {
        var (stats, isShotgun) = (gun.WeaponData, gun.AdditionalType == WeaponTypes.Shotgun);
        var emptying = stats.BulletsPerMag * (isShotgun ? 0.8f : 1 / stats.DamageToDpsMultiplier);
        return stats.BaseDps * emptying / (emptying + stats.ReloadTime) * (isShotgun ? 0.6f : 1);
    }

    /// <summary>The best that the gunsmith would sell, if it beats what is owned.</summary>
    private (Item Gun, RarityType Rarity, int Price)? Wish()
    {
        var (gun, record) = Best;
        var enough = WorthBuying * Power(gun, record);
        var offers = from offer in Guns
                     from rarity in new[] { RarityType.Common, RarityType.Rare }
                     where offer.GetLevelRequirement(rarity) <= Purse.Level
                     let power = Power(offer, new ItemSaveData { Rarity = rarity })
                     where power > enough
                     orderby power descending
                     select (offer, rarity, offer.GetPrice(rarity).value);
        var all = offers.ToList();
        return all.Count == 0 ? null : all.Find(offer => offer.value <= Purse.CurrencyBasic) is { offer: not null } now ? now : all[^1];
    }

    private void Stock(Item item, int amount)
    {
        while (game.CountOf(item) < amount && Purse.CurrencyBasic > 4 * item.Price.value && Purse.TryPayCurrencyBasic(item.Price.value))
            game.Give((item, 1));
    }

    /// <summary>The merchant has one now and then, and it lasts for good.</summary>
    private void FitWith(Item improvement)
    {
        if (game.CountOf(improvement) > 0 || improvement.LevelRequirement > Purse.Level
            || Purse.CurrencyBasic < 1.5f * improvement.Price.value || !Purse.TryPayCurrencyBasic(improvement.Price.value))
        {
            return;
        }

        game.Backpack.AddItem(improvement, out var record, 1, RewardModifiers.IgnoreLimit);
        Purse.ChangeImprovement(record!.Pointer, true);
    }

    /// <summary>One level, or a rank if there is a drawing for it. The scrap is counted as gold.</summary>
    private bool Upgrade()
    {
        var (gun, record) = Best;
        var pattern = gun.PatternFor(record.Rarity);
        var isRank = record.Lvl >= pattern.MaxLevelByRank(record.Rank);
        if (isRank && record.Rank == pattern.MaxRank)
            return false;

        var needed = isRank ? pattern.GetRequiredItemsForUpgrade(record) : pattern.GetRequiredItemsForLevelUp(record);
        var parts = needed.GetRequiredItemsToUpgrade(record.Rank)!;
        if (isRank && !game.Backpack.HasAmountOfItems(parts))
            return false;

        var scrap = isRank ? 0 : parts.Sum(part => part.amount * part.obj.Price.value);
        if (!Purse.TryPayCurrencyBasic(pattern.UpgradeCost(record, gun) + scrap))
            return false;

        if (isRank)
            parts.ForEach(part => game.Backpack.RemoveAcrossRecords(part.obj, part.amount));
        (record.Rank, record.Lvl) = isRank ? (record.Rank + 1, 0) : (record.Rank, record.Lvl + 1);
        return true;
    }
}
