/*
 * Groups items into weighted pools, which LootTables combines into the contents of containers.
 * Hand-written pools go through Some, while schematics, gear and weapons are picked from Released
 * by type, and weapons by level as well. Pool copies its entries into a list at once, so those
 * queries run when this class is initialized, and an item must be in Released by then to be found.
 */
using static Verdane.Content.Data.GameItems;

namespace Verdane.Content.Data;

/// <summary>The groups of items that containers draw from.</summary>
internal static class LootPools
{
    /// <summary>
    /// A weight counts against its own pool's total, 70 here, so scrap is 12 in 70, about 17
    /// percent, and comes 2 to 5 at a time.
    /// </summary>
    public static readonly LootItemsPool Junk = Pool(
        Some(Scrap, 12, 2, 5),
        Some(Cloth, 9, 1, 4),
        Some(Firewood, 6, 2, 4),
        Some(Nails, 6, 1, 4),
        Some(Wire, 5, 1, 2),
        Some(Tape, 5, 1, 2),
        Some(Planks, 4, 1, 3),
        Some(EmptyBottle, 5, 1, 2),
        Some(Glue, 3, 1, 2),
        Some(Spring, 3, 1, 2),
        Some(RopeCoil, 3),
        Some(Feather, 4, 2, 5),
        Some(Stone, 3, 2, 4), Some(Lighter, 2));

    public static readonly LootItemsPool Parts = Pool(
        Some(Gunpowder, 8, 1, 3),
        Some(Gears, 5, 1, 2),
        Some(Electronics, 4),
        Some(Battery, 4),
        Some(Chemicals, 5, 1, 2),
        Some(IronOre, 5, 1, 3),
        Some(Sulphur, 5, 1, 3), Some(SteelIngot, 2), Some(FuelCan, 3));

    public static readonly LootItemsPool Provisions = Pool(
        Some(WaterBottle, 10, 1, 2), Some(CannedBeans, 7), Some(CannedSoup, 5), Some(CannedMeat, 4), Some(Bread, 4), Some(Soda, 6),
        Some(Chocolate, 5), Some(EnergyDrink, 3), Some(Apple, 4, 1, 3), Some(Corn, 3, 1, 3), Some(Egg, 3, 1, 3), Some(Potato, 3, 1, 3));

    /// <summary>What somebody else left on the fire too long.</summary>
    public static readonly LootItemsPool Leftovers = Pool(
        Some(BurnedSteak, 4), Some(BurnedDrumstick, 4), Some(BurnedRibs, 2), Some(BurnedPerch, 4), Some(BurnedTrout, 3),
        Some(BurnedCarp, 2), Some(BurnedPike, 1), Some(BurnedTuna, 1));

    public static readonly LootItemsPool Medicine = Pool(
        Some(Bandage, 12, 1, 2), Some(Pills, 6), Some(MedicineKit, 6), Some(Antidote, 4), Some(HealthPotion, 4), Some(HealthRegenKit, 2),
        Some(MovementKit, 2), Some(AdrenalineKit, 2), Some(ArmorKit, 2), Some(Syringe, 1));

    public static readonly LootItemsPool Ammunition = Pool(
        Some(PistolAmmo, 10, 2, 4, times: 5),
        Some(ShotgunAmmo, 6, 2, 4, times: 2),
        Some(RifleAmmo, 6, 2, 3, times: 10),
        Some(SniperAmmo, 3, 3, 6),
        Some(Arrow, 4, 4, 10));

    public static readonly LootItemsPool Explosives = Pool(Some(Molotov, 5, 1, 2), Some(Grenade, 4, 1, 2), Some(Mine, 2));

    /// <summary>
    /// Equal weights give each schematic the same chance, however many are released.
    /// </summary>
    public static readonly LootItemsPool Schematics =
        Pool(Released.GetItemsByType(ItemType.Schematic).Select(schematic => Some(schematic, 1)));

    public static readonly LootItemsPool Valuables = Pool(
        Some(Coins, 30), Some(CoinPurse, 18), Some(Ring, 12), Some(PocketWatch, 9), Some(Goblet, 6), Some(Necklace, 4), Some(Ruby, 3),
        Some(Emerald, 3), Some(GoldBar, 2), Some(Diamond, 1), Some(OldBoot, 6));

    public static readonly LootItemsPool Gear =
        Pool(Released.GetItemsByType(ItemType.Improvement).SelectMany(item => AtRarities(item, 12, 6, 2, 1)));

    public static readonly LootItemsPool PlainWeapons = Pool(Weapons(1, 7).SelectMany(weapon => AtRarities(weapon, 8, 2)));

    /// <summary>
    /// Weapons of levels 3 to 7 are in both weapon pools. The weights here total 24 for each
    /// weapon, so half of its draws are of the first rarity and one in 24 is of the fourth.
    /// </summary>
    public static readonly LootItemsPool FineWeapons = Pool(Weapons(3, 18).SelectMany(weapon => AtRarities(weapon, 12, 8, 3, 1)));

    private static LootItemsPool Pool(params IEnumerable<PoolItemData> entries) => new() { ItemsData = [.. entries] };

    /// <summary>
    /// The rarity is the item's own, unlike in AtRarities. With the amounts left out, an entry is
    /// for exactly one piece.
    /// </summary>
    private static PoolItemData Some(Item item, int weight, int least = 1, int most = 1, int times = 1) =>
        new(item, weight, item.Rarity, (least, most), times);

    /// <summary>
    /// A weight's position is cast to RarityType, so the weights must follow the enum's numeric
    /// order from 0. Weights of 8 and 2 yield one entry for value 0, one for value 1 and none
    /// above.
    /// </summary>
    private static IEnumerable<PoolItemData> AtRarities(Item item, params int[] weights) =>
        weights.Select((weight, rarity) => new PoolItemData(item, weight, (RarityType)rarity, (1, 1)));

    /// <summary>
    /// Both bounds are included, so Weapons(1, 7) still takes a weapon of level 7.
    /// </summary>
    private static IEnumerable<Item> Weapons(int fromLevel, int toLevel) =>
        Released.GetItemsByType(ItemType.Weapon)
            .Where(weapon => weapon.LevelRequirement >= fromLevel && weapon.LevelRequirement <= toLevel);
}
