namespace Verdane.Game.Shops;

/// <summary>What the shop's category bar needs to know of a list.</summary>
public interface IItemsList
{
    bool IsCategoryEmpty(int category);

    List<(int Category, Sprite Icon)> GetCategoryIcons();
}
