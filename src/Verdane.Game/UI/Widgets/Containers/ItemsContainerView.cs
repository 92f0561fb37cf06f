/*
 * Builds the tabs once, then refills the grid from the selected tab whenever it is enabled or the
 * backpack's capacity changes. SetItemsFromCategory has the subclass gather the items, switches
 * between the list and the empty text, and reloads the list, whose callback ReselectItem picks a
 * row through SelectedItem and ShowItem. The selected tab and row are kept between refreshes.
 */
namespace Verdane.Game.UI;

/// <summary>A grid of items under category tabs, with a panel for the selected one. Subclasses supply the items.</summary>
public abstract class ItemsContainerView<CategoryDataType, DescriptionType> : Component, IListSource
    where CategoryDataType : struct, Enum
    where DescriptionType : Component
{
    internal bool shouldAddAllCategory = true;
    internal List<ItemCategoryList> categoryTypes = [];
    [Wired] internal CategoryListController categoriesController;
    [Wired] internal RecyclingList itemList;
    [Wired] internal DescriptionType itemDescription;
    [Wired] internal SceneObject emptyText;

    protected Item? selectedItemData;
    protected CategoryData? selectedCategory;
    protected int currentSelectedIndex = -1;

    /// <summary>Every type that some tab lists.</summary>
    public HashSet<CategoryDataType> AllCategories => field ??= [.. categoryTypes.SelectMany(group => group.types)];

    public abstract int GetItemCount();

    public abstract void SetCell(IListCell cell, int index);

    public void RefreshView()
    {
        TrySetup();
        SetItemsFromCategory(selectedCategory);
    }

    public void SetItemsFromCategory(CategoryData? data)
    {
        // Another tab starts at its first item, while a refresh of the same one keeps the place.
        if (data != selectedCategory)
            currentSelectedIndex = -1;
        selectedCategory = data;
        SetupCategoryItemsList(data as ItemCategory);
        SetEmptyCategory(IsCurrentCategoryEmpty());
        // SetEmptyCategory has just switched the list, so this skips an empty tab as well as a
        // hidden view, which refreshes when it is enabled.
        if (itemList.Object.IsActiveInHierarchy)
            itemList.Reload(this, ReselectItem);
    }

    /// <summary>
    /// An index of 7 in a list that has shrunk to 5 items becomes 4. Max is applied last, so that
    /// no items or no selection gives 0 and not -1.
    /// </summary>
    public virtual void ReselectItem() => SelectedItem(Math.Max(0, Math.Min(currentSelectedIndex, GetItemCount() - 1)));

    public void SelectedItem(int index)
    {
        itemList.MarkOnly(index);
        // Cleared first, so that null after ShowItem means that there was nothing to show.
        selectedItemData = null;
        ShowItem(index);
        if (selectedItemData is null)
            itemDescription.Object.SetActive(false);
        currentSelectedIndex = index;
    }

    public void SetEmptyCategory(bool isCategoryEmpty)
    {
        emptyText.SetActive(isCategoryEmpty);
        itemDescription.Object.SetActive(!isCategoryEmpty);
        itemList.Object.SetActive(!isCategoryEmpty);
    }

    /// <summary>Runs before the refresh, each time the view is enabled.</summary>
    protected virtual void Setup()
    {
    }

    protected abstract void SetupCategoryItemsList(ItemCategory? categoryData);

    protected abstract bool IsCurrentCategoryEmpty();

    /// <summary>Shows the item in the panel and sets <see cref="selectedItemData"/>, if there is one at that index.</summary>
    protected abstract void ShowItem(int index);

    protected override void OnCreate() => TrySetup();

    protected override void OnEnable()
    {
        BackpackController.Instance.OnCapacityChanged += RefreshView;
        Setup();
        RefreshView();
    }

    protected override void OnDisable() => BackpackController.Current?.OnCapacityChanged -= RefreshView;

    private void TrySetup()
    {
        // The selected tab doubles as the mark that setup is done, so later calls do not add the
        // tabs or the handler again. By the first call categoryTypes must be filled, with at least
        // one type in each group.
        if (selectedCategory is not null)
            return;

        var keys = GlobalLocalizationConverter.Instance;
        var categories = categoryTypes.ConvertAll(group => new ItemCategory(group.types, keys.GetKey(group.types[0]) ?? ""));
        if (shouldAddAllCategory)
            categories.Insert(0, new ItemCategory([.. AllCategories], keys.AllCategoryKey));

        selectedCategory = categories[0];
        categoriesController.SetupCategories(categories);
        categoriesController.SelectCategory(selectedCategory);
        // Added after the first selection, which RefreshView turns into items itself.
        categoriesController.OnCategoryChanged += SetItemsFromCategory;
    }

    /// <summary>The types of one tab, which is named after the first.</summary>
    public sealed class ItemCategoryList(params List<CategoryDataType> types)
    {
        public List<CategoryDataType> types = types;
    }

    public sealed class ItemCategory(List<CategoryDataType> types, string categoryName) : CategoryData(categoryName)
    {
        public readonly List<CategoryDataType> types = types;
    }
}
