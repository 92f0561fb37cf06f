namespace Verdane.Game.TopDown;

/// <summary>The icon for food and for potions other than antidotes.</summary>
public sealed class EdibleItemUseIconSelector : EdibleIconLocker
{
    protected override bool LocksForRefillables => false;

    protected override bool Suits(ItemBehavior item) =>
        Edible is not null && item.ItemType is ItemType.Food or ItemType.Potion
        && !item.ItemData.Attributes.HasFlag(ItemAttribute.IsAnAntidote);
}
