/*
 * Defines what ShopController needs from either list and fixes the steps for opening a category.
 * Subclasses supply the entries, the icons and the reactions, while OnCategorySelection runs them
 * in order. Both lists draw into an ItemsPanelController.
 */
namespace Verdane.Game.Shops;

/// <summary>One side of the main menu's shop: the weapons or the outfits.</summary>
public abstract class ShopItemsList : Component, IItemsList
{
    [Wired] internal ItemsPanelController itemsPanelController;

    /// <summary>The tab that stands for this list.</summary>
    internal SelectableButton? buttonSelectionController;

    public event Action<int>? OnCategoryChanged;

    public abstract void OnActivityChange(bool active);

    public abstract void OnShopButtonClick(ClickedButtonType button);

    public abstract void DisplayItem(IListItemDisplayable item);

    /// <summary>
    /// Null means that there is nothing to select, which makes ShopController clear the mark.
    /// </summary>
    public abstract IListItemDisplayable? GetItemToDisplayAfterCategoryOpen();

    public abstract List<IListItemDisplayable> GetWeaponsByCategory(int category);

    public abstract List<(int Category, Sprite Icon)> GetCategoryIcons();

    public abstract bool IsCategoryEmpty(int category);

    /// <summary>The text key of a category's title.</summary>
    public abstract string? GetCategoryName(int category);

    /// <summary>
    /// The new entries are in place before the old item is hidden and the subclass reacts.
    /// OnCategoryChanged comes last, so its handlers find these steps done.
    /// </summary>
    public void OnCategorySelection(int category)
    {
        itemsPanelController.ShowItemIcons(GetWeaponsByCategory(category));
        HidePreviouslyDisplayedItem();
        AfterCategorySelected(category);
        OnCategoryChanged?.Invoke(category);
    }

    public void SetShopTypeButtonSelection(bool selected) => buttonSelectionController?.ManualSelect(selected);

    protected abstract void HidePreviouslyDisplayedItem();

    protected abstract void AfterCategorySelected(int category);
}
