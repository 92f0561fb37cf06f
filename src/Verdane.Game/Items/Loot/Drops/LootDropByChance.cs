namespace Verdane.Game.Items;

/// <summary>Now and then drops something, chosen by the enemy's level.</summary>
public sealed class LootDropByChance : LootDropBase
{
    /// <summary>In percent.</summary>
    internal float dropChance = 10;

    /// <summary>
    /// Replaces the share of a player who dealt a boss more than <see cref="minDamagePercentToBossMultiplayer"/> of its damage.
    /// </summary>
    internal float bossMultiplayer = 9;

    internal float minDamagePercentToBossMultiplayer = 0.1f;

    /// <summary>By the player's level less the enemy's.</summary>
    internal Curve levelDifferenceMultiplayer = Curve.Constant(1);

    internal List<LootToLevel> drops = [];

    public float DropChance => dropChance * 0.01f;

    public override List<Template> GetLoot(HitsHistoryController hitsHistoryController, EnemyStats victim, float dealtDamagePercent)
    {
        var level = victim.difficultyLevel;
        var factor = levelDifferenceMultiplayer.Evaluate(PlayerSaveController.CurrentPlayerSave.Level - level);
        var share = (victim.IsBoss || victim.enemyType == UnitType.Boss) && dealtDamagePercent > minDamagePercentToBossMultiplayer
            ? bossMultiplayer
            : dealtDamagePercent;

        var loot = new List<Template>();
        if (Rng.Value() > DropChance * factor * share)
            return loot;
        while (loot.Count < LootMultiplier)
            loot.Add(WeightedRandom.Pick(drops, drop => drop.DropChanceByLvl.Evaluate(level)).Loot);
        return loot;
    }

    /// <summary>A template and its weight by the enemy's level.</summary>
    public sealed record LootToLevel(Template Loot, Curve DropChanceByLvl);
}
