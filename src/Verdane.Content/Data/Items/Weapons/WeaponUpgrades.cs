namespace Verdane.Content.Data;

/// <summary>The upgrade patterns: a rarer copy of a weapon hits harder, costs more and has more ranks to climb.</summary>
internal static class WeaponUpgrades
{
    private const int LevelsPerRank = 5;

    private static readonly (RarityType Rarity, int MaxRank, float Damage, float Growth, float Price)[] Rarities =
    [
        (RarityType.Common, 2, 1, 1, 1),
        (RarityType.Rare, 3, 1.25f, 1.3f, 2.2f),
        (RarityType.Epic, 3, 1.55f, 1.6f, 4.5f),
        (RarityType.Legendary, 4, 1.9f, 2, 9),
    ];

    /// <summary>Runs last in the catalogue, once the materials and schematics that it names exist.</summary>
    public static ItemsCollection AddTo(ItemsCollection catalogue)
    {
        var feed = catalogue.GetItemsByType(ItemType.Material);
        foreach (var weapon in catalogue.GetItemsByType(ItemType.Weapon))
            weapon.weaponData.upgradePatterns = [.. Patterns(weapon, feed)];
        return catalogue;
    }

    private static IEnumerable<UpgradePattern> Patterns(Item weapon, List<Item> feed)
    {
        var schematic = SchematicOf(weapon.AdditionalType);
        var material = weapon.AdditionalType == WeaponTypes.Bow ? GameItems.Firewood : GameItems.Scrap;
        foreach (var (rarity, maxRank, damage, growth, price) in Rarities)
        {
            // The shops hand out the plain knife for nothing, so nothing may be paid for it either.
            var gold = weapon == GameItems.Knife && rarity == RarityType.Common ? 0 : price * weapon.Value;
            yield return new StepRankMilestoneUpgradePattern
            {
                AssetName = $"{weapon.AssetName} {rarity}",
                rarity = rarity,
                maxRank = maxRank,
                maxLevelByRank = [.. Enumerable.Repeat(LevelsPerRank, maxRank + 1)],
                baseDamageMultiplier = damage,
                additionalMultiplier = growth,

                // The pattern prices a weapon by its damage; this factor makes that come out at the price it was given.
                priceMultiplier = gold / (damage * weapon.WeaponData.BaseDps * (growth + 2) / 2),
                ammoPriceMultiplier = AmmoPriceMultiplier(weapon.WeaponData, gold),
                itemsRequiredToLevelUp = ByRank(maxRank, rank => new(material, 2 + rank + (int)rarity)),
                itemsRequiredToUpgrade = ByRank(maxRank, _ => new(schematic, 1)),
                possibleItemsToLevelUp = feed,
                upgradeItemsPerRank = [schematic],
            };
        }
    }

    /// <summary>The gunsmith prices a pack by its weapon; this factor makes that come out near what the main menu asks.</summary>
    private static float AmmoPriceMultiplier(WeaponData stats, float weaponPrice) =>
        stats.AmmoCost * stats.BaseMagazinesAmount
        / (GameBalance.AmmoPriceShare * Math.Max(1, weaponPrice) * stats.AmmoMagazinesPerPurchase);

    private static WeaponUpgradeRequiredItems ByRank(int maxRank, Func<int, AmountToAsset<Item>> required) =>
        new()
        {
            itemsRequiredToUpgrade =
            [
                .. Enumerable.Range(0, maxRank + 1).Select(rank => new UpgradeItems { requiredItems = [required(rank)] }),
            ],
        };

    private static Item SchematicOf(WeaponTypes category) => category switch
    {
        WeaponTypes.Melee => GameItems.MeleeSchematic,
        WeaponTypes.Pistol => GameItems.PistolSchematic,
        WeaponTypes.Shotgun => GameItems.ShotgunSchematic,
        WeaponTypes.Rifle => GameItems.RifleSchematic,
        WeaponTypes.SniperRifle => GameItems.SniperSchematic,
        _ => GameItems.BowSchematic,
    };
}
