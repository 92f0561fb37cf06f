/*
 * Suits edible items without the antidote attribute, and locks the button for those that cannot be
 * refilled. Suits also chooses the icon, so GetIcon must come after it.
 */
namespace Verdane.Game.TopDown;

/// <summary>The icons for food, and for remedies other than antidotes.</summary>
public sealed class EdibleItemUseIconSelector : EdibleIconLocker
{
    [Wired] internal Sprite foodIcon;
    [Wired] internal Sprite potionIcon;

    protected override bool LocksForRefillables => false;

    protected override bool Suits(ItemBehavior item)
    {
        icon = item.ItemType == ItemType.Food ? foodIcon : potionIcon;
        return Edible is not null && !item.ItemData.Attributes.HasFlag(ItemAttribute.IsAnAntidote);
    }
}
