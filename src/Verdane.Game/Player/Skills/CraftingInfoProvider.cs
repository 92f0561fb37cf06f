/*
 * Bonuses whose lists contain the item are each cut to a whole number before they are added, so
 * two of 1.5 give 2, not 3.
 */
namespace Verdane.Game.Player;

/// <summary>Tells crafting how many extra items the skills add.</summary>
public sealed class CraftingInfoProvider : Component
{
    internal List<CraftingBonusData> bonusData = [];

    public int GetBonusItemAmountToCraft(Item item) => bonusData
        .Where(data => data.affectedItems.Contains(item))
        .Sum(data => (int)SkillsBonusesController.Instance.GetBonus(data.bonusType));

    internal sealed record CraftingBonusData(BonusType bonusType, List<Item> affectedItems);
}
