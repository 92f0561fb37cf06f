/*
 * Defines the loot tables of enemies and animals and attaches them to a scene object. Enemies use
 * chance tables, with one overall drop chance and weights that shift with level; animals use
 * tables keyed by damage type. AddTo takes either kind and wires up the dropper, the hit history
 * and the drop effects, and adds a boss table and loot boxes for chance tables alone.
 */
using static Verdane.Content.Data.GameItems;

namespace Verdane.Content.Data;

/// <summary>What enemies and animals leave behind.</summary>
public static class LootDrops
{
    /// <summary>
    /// Passed to Island.IsCovered with each spot that the drop effect tests.
    /// </summary>
    private const float LootSize = 0.4f;

    /// <summary>
    /// The weights are relative and need no fixed total. At level 1 they add up to 76, so pistol
    /// ammo is 24 in 76, about 32 percent of drops; at level 20 it is 8 in 71, about 11 percent. An
    /// early weight of 0 keeps an item out at level 1 and lets it in gradually.
    /// </summary>
    public static readonly LootDropByChance Zombie = ByChance(
        percent: 45,
        Drop(Scrap, 14, 10), Drop(Cloth, 10, 6), Drop(Bones, 6, 4), Drop(PistolAmmo, 24, 8), Drop(Bandage, 4, 4), Drop(Nails, 4, 4),
        Drop(Gunpowder, 3, 6),
        Drop(ShotgunAmmo, 2, 6),
        Drop(RifleAmmo, 1, 8),
        Drop(SniperAmmo, 0, 3),
        Drop(Coins, 2, 4),
        Drop(Chocolate, 2, 2),
        Drop(WaterBottle, 3, 2), Drop(MedicineKit, 1, 2), Drop(Ring, 0, 1), Drop(MutantGland, 0, 1));

    public static readonly LootDropByChance Raider = ByChance(
        percent: 80,
        Drop(PistolAmmo, 10, 4), Drop(RifleAmmo, 5, 10), Drop(ShotgunAmmo, 5, 6), Drop(CannedMeat, 4, 4), Drop(Pills, 3, 3),
        Drop(CoinPurse, 2, 4), Drop(Grenade, 1, 3));

    /// <summary>A boss's share is multiplied by nine, so whoever had a real part in the fight is sure of a drop.</summary>
    public static readonly LootDropByChance Boss = ByChance(
        percent: 25,
        Drop(MutantGland, 8, 6), Drop(MeleeSchematic, 3, 1), Drop(PistolSchematic, 3, 1), Drop(ShotgunSchematic, 2, 3),
        Drop(RifleSchematic, 1, 3), Drop(SniperSchematic, 0, 3), Drop(Necklace, 1, 3), Drop(GoldBar, 0, 2));

    public static readonly LootDropDamageTypeBased Deer = Carcass(RawSteak, (1, 2), DeerHide);
    public static readonly LootDropDamageTypeBased Boar = Carcass(RawRibs, (1, 2), BoarHide);
    public static readonly LootDropDamageTypeBased Bear = Carcass(RawSteak, (3, 5), WolfPelt);
    public static readonly LootDropDamageTypeBased Small = Carcass(RawDrumstick, (1, 1), Bones);

    /// <summary>Gives an enemy its loot, and the history of hits that the loot depends on.</summary>
    public static LootDropper AddTo(SceneObject root, EnemyStats health, LootDropBase source)
    {
        // The initializer runs first, so the hit history and both effects are on the object before
        // the dropper is. A history that is already there is reused, so that hits are not split
        // between two.
        var dropper = root.Add(new LootDropper
        {
            health = health,
            LootContainer = source,
            bossLoot = source is LootDropByChance ? Boss : null,
            hitsHistoryController = root.Get<HitsHistoryController>() ?? root.Add(new HitsHistoryController { health = health }),
            dropEffect =
            [
                root.Add(new ClearOfCoverEffect { isCovered = spot => Island.IsCovered(spot, LootSize) }),
                root.Add(new ObjectBounceEffect { force = 2.2f, randomDirectionCoefficient = 0.9f, additionalUpForce = 0.7f }),
            ],
        });
        // This needs the finished dropper, so it comes last. Carcasses get no boxes.
        if (source is LootDropByChance)
            root.Add(new LootBoxDropper { lootDropper = dropper, boxes = source == Boss ? LootBoxes.OfBosses : LootBoxes.OfOthers });
        return dropper;
    }

    /// <summary>
    /// Between its points the level curve is interpolated: a difference of 10 gives 0.75, halfway
    /// between 1 at 5 and 0.5 at 15.
    /// </summary>
    private static LootDropByChance ByChance(float percent, params List<LootDropByChance.LootToLevel> drops) => new()
    {
        dropChance = percent,
        drops = drops,
        levelDifferenceMultiplayer = Curve.Linear((-5, 1.3f), (0, 1), (5, 1), (15, 0.5f)),
    };

    /// <summary>The weights are those at the first level and from the twentieth on.</summary>
    private static LootDropByChance.LootToLevel Drop(Item item, float early, float late) =>
        new(item.Prefab, Curve.Linear((1, early), (20, late)));

    /// <summary>Only a kill by arrow, bullet or blade alone leaves the trophy whole.</summary>
    private static LootDropDamageTypeBased Carcass(Item meat, (int Least, int Most) cuts, Item trophy)
    {
        // One range serves four of the rows. An explosion leaves no meat, just 1 to 2 bones, and a
        // damage type without a row, such as Crushing, is left to the Unknown one.
        var allMeat = new LootDropDamageTypeBased.LootRange(meat.Prefab, cuts.Least, cuts.Most);
        return new LootDropDamageTypeBased
        {
            useUnknownLootAsDefault = true,
            drops =
            [
                new(DamageType.Unknown, [allMeat, new(Bones.Prefab, 0, 1)]),
                new(DamageType.Arrow, [allMeat, new(trophy.Prefab, 1, 2)]),
                new(DamageType.Bullet, [allMeat, new(trophy.Prefab, 1, 1)]),
                new(DamageType.Slashing, [allMeat, new(trophy.Prefab, 1, 1)]),
                new(DamageType.Explosion, [new(Bones.Prefab, 1, 2)]),
            ],
        };
    }
}
