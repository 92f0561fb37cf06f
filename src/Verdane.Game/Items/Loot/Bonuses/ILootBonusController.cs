namespace Verdane.Game.Items;

/// <summary>Loot that a skill adds to a kill.</summary>
public interface ILootBonusController
{
    List<LootInfo> GetBonusLoot(List<Template> loot, LootDropper lootDropper, DamageInfo damageInfo);

    /// <summary>The figure that the skill screens show.</summary>
    float GetValue();
}
