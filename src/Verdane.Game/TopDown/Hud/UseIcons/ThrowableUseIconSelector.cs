namespace Verdane.Game.TopDown;

/// <summary>The icon for grenades and the like.</summary>
public sealed class ThrowableUseIconSelector : UseIconSelector
{
    protected override bool Suits(ItemBehavior item) =>
        item.ItemType == ItemType.Ammo && item.ItemData.Attributes.HasFlag(ItemAttribute.Droppable);
}
