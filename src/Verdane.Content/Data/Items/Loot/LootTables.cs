/*
 * Describes each container as a weighted choice of presets, where a preset sets the range of draws
 * and the pools they come from. Always, Often and Once turn a pool into a category that is
 * guaranteed, plain or kept from repeating. In each preset the guaranteed pools number fewer than
 * the least draws, a margin to keep when adding one.
 */
using static Verdane.Content.Data.LootPools;

namespace Verdane.Content.Data;

/// <summary>What the containers of the island hold.</summary>
public static class LootTables
{
    /// <summary>
    /// The preset weights of 5, 3 and 2 total 10, so the presets come up in 50, 30 and 20 percent
    /// of chests.
    /// </summary>
    public static readonly ItemsRandomizer Chest = Table(
        Preset(
            5, (3, 5), Always(Junk, 6), Always(Ammunition, 2), Often(Provisions, 4), Once(Medicine, 2), Once(Parts, 2), Once(Valuables, 1)),
        Preset(3, (3, 4), Always(Provisions, 5), Always(Medicine, 2), Often(Junk, 3), Once(Leftovers, 1)),
        Preset(2, (3, 5), Always(Ammunition, 8), Often(Parts, 6), Once(Explosives, 3), Once(Schematics, 2), Once(PlainWeapons, 1)));

    public static readonly ItemsRandomizer RichChest = Table(Preset(
        1,
        (5, 7),
        Always(Ammunition, 5),
        Always(Valuables, 1),
        Often(Parts, 5),
        Often(Medicine, 4),
        Once(Explosives, 3),
        Once(Schematics, 3),
        Once(PlainWeapons, 2), Once(Gear, 1)));

    public static readonly ItemsRandomizer AirDrop = Table(Preset(
        1,
        (7, 9),
        Always(FineWeapons),
        Always(Ammunition, 6),
        Always(Medicine, 3),
        Often(Provisions, 4),
        Once(Explosives, 4),
        Once(Schematics, 3),
        Once(Gear, 2)));

    public static readonly ItemsRandomizer Nest = Table(Preset(
        1, (5, 7), Always(Gear), Always(Valuables, 2), Often(Ammunition, 6), Often(Parts, 4), Once(Schematics, 3), Once(FineWeapons, 2)));

    private static ItemsRandomizer Table(params List<LootPresetEntry> presets) => new() { presets = presets };

    private static LootPresetEntry Preset(int weight, MinMax<int> draws, params List<LootCategoryInfo> categories) =>
        new(weight, new LootChestPreset { itemsAmount = draws, CategoriesInfo = categories });

    /// <summary>
    /// A weight of 0 leaves the pool its guaranteed item but no part in the weighted draws, as with
    /// the fine weapons of an air drop.
    /// </summary>
    private static LootCategoryInfo Always(LootItemsPool pool, int weightOfMore = 0) => new(pool, weightOfMore, IsGuaranteed: true);

    private static LootCategoryInfo Often(LootItemsPool pool, int weight) => new(pool, weight);

    private static LootCategoryInfo Once(LootItemsPool pool, int weight) => new(pool, weight, PreventDuplicates: true);
}
