/*
 * Pairs buttons with categories by their position in the two lists and passes a chosen tab on as
 * an event. SetupCategories supplies the categories; clicks, hooked up in OnStart, and outside
 * callers both end in SelectCategory, which moves the mark, remembers the button and raises
 * OnCategoryChanged. The remembered button is marked again on enabling.
 */
namespace Verdane.Game.UI;

/// <summary>The bar of tabs above a list. Buttons for which there is no category are hidden.</summary>
public class CategoryListController : Component
{
    internal List<SelectableButton> categoriesButtons = [];

    private IReadOnlyList<CategoryData> categories = [];
    private SelectableButton? lastSelected;

    public event Action<CategoryData>? OnCategoryChanged;

    public CategoryData? Selected => lastSelected is null ? null : CategoryOf(lastSelected);

    public void SetupCategories(IEnumerable<CategoryData> newCategories)
    {
        categories = [.. newCategories];
        categoriesButtons.ForEach(button => button.Object.SetActive(CategoryOf(button) is not null));
        OnLanguageChange();
    }

    /// <summary>Raises the event even if the category was selected already.</summary>
    public void SelectCategory(CategoryData? category)
    {
        // With null or a category that is not in the list, all marks go, no event is raised, and
        // lastSelected stays as it was.
        var chosen = category is null ? null : categoriesButtons.Find(button => CategoryOf(button) == category);
        categoriesButtons.ForEach(button => button.ManualSelect(button == chosen));
        if (chosen is null)
            return;

        lastSelected = chosen;
        OnCategoryChanged?.Invoke(category!);
    }

    public void OnCategorySelect(SelectableButton selectedCategory) => SelectCategory(CategoryOf(selectedCategory));

    public void OnLanguageChange()
    {
        foreach (var (button, category) in categoriesButtons.Zip(categories))
            button.Text.ShowKey(category.CategoryName);
    }

    protected override void OnEnable()
    {
        lastSelected?.ManualSelect();
        OnLanguageChange();
        LocalizationController.Instance.onLanguageChange += OnLanguageChange;
    }

    protected override void OnStart() => categoriesButtons.ForEach(button => button.Clicked.Add(() => OnCategorySelect(button)));

    protected override void OnDisable() => LocalizationController.Instance.onLanguageChange -= OnLanguageChange;

    /// <summary>
    /// A button beyond the categories gives null: with five buttons and three categories, indexes 3
    /// and 4 do.
    /// </summary>
    private CategoryData? CategoryOf(SelectableButton button) => categories.ElementAtOrDefault(categoriesButtons.IndexOf(button));
}
