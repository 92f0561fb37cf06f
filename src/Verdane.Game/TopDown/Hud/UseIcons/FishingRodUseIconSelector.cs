/*
 * Knows a rod by its FishingRodController component, not by the item's class.
 */
namespace Verdane.Game.TopDown;

/// <summary>The icon for rods.</summary>
public sealed class FishingRodUseIconSelector : UseIconSelector
{
    protected override bool Suits(ItemBehavior item) => item.Get<FishingRodController>() is not null;
}
