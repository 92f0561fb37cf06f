/*
 * Accepts an edible only if it can be refilled and is mine, and locks the use button for
 * refillables alone.
 */
namespace Verdane.Game.TopDown;

/// <summary>The icon for refillable drinks.</summary>
public sealed class DrinkableUseIconSelector : EdibleIconLocker
{
    protected override bool LocksForRefillables => true;

    protected override bool Suits(ItemBehavior item) => Edible is { CanBeFilled: true, IsMine: true };
}
