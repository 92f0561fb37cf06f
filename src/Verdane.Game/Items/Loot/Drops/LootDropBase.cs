namespace Verdane.Game.Items;

/// <summary>Decides what a killed enemy leaves for the local player.</summary>
public abstract class LootDropBase : DataAsset
{
    protected static float LootMultiplier => PlayerBonusesController.Current?.BonusMultiplier(BonusType.Loot) ?? 1;

    /// <summary>Item templates, one for each object to drop. The share of the damage is between 0 and 1.</summary>
    public abstract List<Template> GetLoot(HitsHistoryController hitsHistoryController, EnemyStats victim, float dealtDamagePercent);
}
