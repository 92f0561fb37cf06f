/*
 * Builds a new loot bonus controller on each call from the caller's number, with the items
 * involved fixed here.
 */
namespace Verdane.Content.Data;

/// <summary>The extra loot that skills give.</summary>
public static class LootBonuses
{
    public static ILootBonusController ExtraZombieLoot(float chance) => new AdditionalZombieLootBonusController { chanceForBonus = chance };

    /// <summary>
    /// An extraCuts of 3 lists raw steak three times, 0 gives an empty list and a negative count
    /// throws.
    /// </summary>
    public static ILootBonusController BowHunt(int extraCuts) =>
        new AnimalBowHuntLootBonusController { lootInfos = [.. Enumerable.Repeat(new LootInfo(GameItems.RawSteak.Prefab), extraCuts)] };

    public static ILootBonusController ArrowRecovery(float chance) => new ProjectilesRecoveryLootBonusController
    {
        chanceToRecover = chance,
        collectiblePrefab = GameItems.Arrow.Prefab,
        projectile = GameItems.Arrow,
        damageType = DamageType.Arrow,
    };
}
