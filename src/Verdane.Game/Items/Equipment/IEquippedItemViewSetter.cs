namespace Verdane.Game.Items;

/// <summary>What a tile of equipped things needs of its owner.</summary>
public interface IEquippedItemViewSetter
{
    RenderItemIcon? RenderItemIconCall { get; }

    void ChangeViewToShop(MenuViewDescriptor view, int category, int item);
}
