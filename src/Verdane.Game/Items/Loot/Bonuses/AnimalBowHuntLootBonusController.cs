namespace Verdane.Game.Items;

/// <summary>More from an animal that an arrow brought down, at once or by the wound that it left.</summary>
public sealed class AnimalBowHuntLootBonusController : ILootBonusController
{
    internal List<LootInfo> lootInfos = [];

    public List<LootInfo> GetBonusLoot(List<Template> loot, LootDropper lootDropper, DamageInfo damageInfo) =>
        lootDropper.Victim is { isAnimal: true, IsHitByLocalPlayer: true } && damageInfo.damageType is DamageType.Arrow or DamageType.Bleed
            ? lootInfos
            : [];

    public float GetValue() => lootInfos.Count;
}
