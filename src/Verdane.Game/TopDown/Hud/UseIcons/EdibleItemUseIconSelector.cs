namespace Verdane.Game.TopDown;

/// <summary>The icons for food, and for potions other than antidotes.</summary>
public sealed class EdibleItemUseIconSelector : EdibleIconLocker
{
    [Wired] internal Sprite foodIcon;
    [Wired] internal Sprite potionIcon;

    protected override bool LocksForRefillables => false;

    protected override bool Suits(ItemBehavior item)
    {
        icon = item.ItemType == ItemType.Potion ? potionIcon : foodIcon;
        return Edible is not null && item.ItemType is ItemType.Food or ItemType.Potion
            && !item.ItemData.Attributes.HasFlag(ItemAttribute.IsAnAntidote);
    }
}
