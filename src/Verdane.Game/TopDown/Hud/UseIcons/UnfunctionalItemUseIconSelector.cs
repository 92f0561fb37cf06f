namespace Verdane.Game.TopDown;

/// <summary>The icon for things that can only be tossed away.</summary>
public sealed class UnfunctionalItemUseIconSelector : UseIconSelector
{
    protected override bool Suits(ItemBehavior item) =>
        item.ItemType is not (ItemType.Food or ItemType.Ammo) && item.ItemData.Attributes.HasFlag(ItemAttribute.Droppable);
}
