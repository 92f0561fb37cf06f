namespace Verdane.Game.Items;

/// <summary>Collects the extra loot of all the skills that the player has learned.</summary>
public sealed class BonusLootProvider : SceneSingleton<BonusLootProvider>, IAutoCreateSingleton
{
    public List<ILootBonusController> lootBonusControllers = [];

    public List<LootInfo> GetBonusLoot(List<Template> loot, LootDropper lootDropper, DamageInfo damageInfo) =>
        [.. lootBonusControllers.SelectMany(controller => controller.GetBonusLoot(loot, lootDropper, damageInfo))];
}
