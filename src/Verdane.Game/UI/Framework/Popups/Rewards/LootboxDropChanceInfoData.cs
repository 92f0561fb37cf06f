/*
 * Carries the odds, in the order in which the window lists them, and the rarity that picks the
 * box's icon.
 */
namespace Verdane.Game.UI;

/// <summary>The odds of a loot box.</summary>
public sealed class LootboxDropChanceInfoData(IReadOnlyList<ItemProbabilityData> itemsProbabilities, RarityType lootboxType)
    : PopupWindowData(PopupType.LootboxDropChances)
{
    public IReadOnlyList<ItemProbabilityData> ItemsProbabilities => itemsProbabilities;

    public RarityType LootboxType => lootboxType;
}
