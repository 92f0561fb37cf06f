/*
 * Lists the recipes of the selected category and passes the chosen one to the description and the
 * ingredients panel. Setup prepares the categories and badges once; after that a change of
 * category, enabling the view or a backpack change goes through LoadCategory, which rebuilds the
 * list and selects a recipe again. Cells report clicks and hovers by recipe id. Seen recipes are
 * recorded in the player's save, and the badges are recounted from it.
 */
namespace Verdane.Game.Items;

/// <summary>The in-game menu's recipes by category, the learned ones first.</summary>
public sealed class CraftingView : MenuViewBase, IListSource
{
    [Wired] internal CategoryListController categoriesController;
    [Wired] internal RecyclingList recipeList;
    [Wired] internal ItemDescriptionView itemDescription;
    internal CraftingCategory[] categories = [];
    [Wired] internal CraftingIngredientsViewItem craftingIngredients;
    [Wired] internal SceneObject itemsListObject;
    [Wired] internal SceneObject emptyText;

    private List<CraftingRecipe> craftingRecipeList = [];
    private CraftingCategory? selectedCategory;
    /// <summary>
    /// Survives a reload of the same category, so that crafting does not lose the selection;
    /// ChangeCategory clears it.
    /// </summary>
    private CraftingRecipe? currentlySelected;

    public override MenuViewType Type => MenuViewType.Crafting;

    private static PlayerCraftingRecipesManager Recipes => PlayerCraftingRecipesManager.Instance;

    public override void Setup()
    {
        categoriesController.SetupCategories(categories);
        // Selected before the handler is attached, so ChangeCategory does not run for this first
        // choice. selectedCategory stays null and LoadCategory falls back to categories[0], so
        // there must be at least one category.
        categoriesController.SelectCategory(categories[0]);
        categoriesController.OnCategoryChanged += ChangeCategory;
        // Held until OnDestroy, not just while the view is enabled, so that badges also count
        // recipes learned while the menu is closed.
        Recipes.OnRecipeUnlocked += OnRecipeUnlocked;

        // What a new character knows from the start is no news.
        var seen = PlayerSaveController.CurrentPlayerSave.NotifiedRecipesID;
        // Only an empty record is filled. Once it holds any id, later unlocks count as news.
        if (seen.Count == 0)
            seen.AddRange(Recipes.UnlockedRecipes.Select(recipe => recipe.Id));

        UpdateBadges();
    }

    public int GetItemCount() => craftingRecipeList.Count;

    /// <summary>A cell goes by its recipe's id, not by its row.</summary>
    public void SetCell(IListCell cell, int index)
    {
        var itemCell = (ItemCell)cell;
        var recipe = craftingRecipeList[index];
        itemCell.ResetCell();
        CraftingCategory.AddCellNotification(itemCell, recipe);

        itemCell.SetData(new ItemCellData(recipe.Id, recipe.GetIcon(), recipe.Rarity));
        itemCell.ChangeLockState(!Recipes.IsRecipeLearned(recipe.Id));
        itemCell.ChangeInactivityCellBackground(!CraftingIngredientsViewItem.CanCraftItem(recipe));
        // The list is reloaded before a recipe is selected again, so each cell takes its mark from
        // the stored selection.
        itemCell.ManualSelect(recipe == currentlySelected);
        itemCell.ListenToClick(SelectRecipe);
        itemCell.ListenToHover(ClaimNotifications);
    }

    public void SelectRecipe(int id)
    {
        // Null when the id is not in the current list; the description then gets null and the
        // ingredients panel keeps its last recipe.
        currentlySelected = craftingRecipeList.Find(recipe => recipe.Id == id);
        recipeList.MarkOnly(id);
        ClaimNotifications(id);
        itemDescription.ShowItem(currentlySelected);
        if (currentlySelected is not null)
            craftingIngredients.ReloadIngredientsList(currentlySelected);
    }

    protected override void OnEnable()
    {
        BackpackController.Instance.OnCapacityChanged += LoadCategory;
        LoadCategory();
    }

    protected override void OnDisable()
    {
        BackpackController.Current?.OnCapacityChanged -= LoadCategory;
        ClaimShownRecipes();
    }

    protected override void OnDestroy() => PlayerCraftingRecipesManager.Current?.OnRecipeUnlocked -= OnRecipeUnlocked;

    /// <summary>
    /// True sorts above false in descending order, and the sort is stable, so each group keeps its
    /// order: A (unlearned), B, C (both learned) becomes B, C, A.
    /// </summary>
    private static List<CraftingRecipe> SortByUnlocked(List<CraftingRecipe> recipes) =>
        [.. recipes.OrderByDescending(recipe => Recipes.IsRecipeLearned(recipe.Id))];

    private void ChangeCategory(CategoryData category)
    {
        // Has to come first, while craftingRecipeList still holds the recipes of the tab being
        // left.
        ClaimShownRecipes();
        selectedCategory = (CraftingCategory)category;
        currentlySelected = null;
        LoadCategory();
    }

    private void LoadCategory()
    {
        craftingRecipeList = SortByUnlocked((selectedCategory ?? categories[0]).GetRecipes());
        var hasRecipes = craftingRecipeList.Count > 0;
        emptyText.SetActive(!hasRecipes);
        itemDescription.Object.SetActive(hasRecipes);
        craftingIngredients.Object.SetActive(hasRecipes);
        itemsListObject.SetActive(hasRecipes);
        recipeList.Reload(this);
        // Selecting the first recipe reads index 0, which would throw on an empty category.
        if (hasRecipes)
            SelectCurrentItemFromCategory();
    }

    private void SelectCurrentItemFromCategory()
    {
        if (currentlySelected is null)
            SelectFirstRecipeFromCategory();
        else
            SelectRecipe(currentlySelected.Id);
    }

    private void SelectFirstRecipeFromCategory() => SelectRecipe(craftingRecipeList[0].Id);

    private void ClaimNotifications(int id)
    {
        // Keeps an id from being recorded twice. It also skips unlearned recipes, so hovering over
        // a locked one does not use up its badge for the day it is learned.
        if (!craftingRecipeList.Exists(recipe => recipe.Id == id && CraftingCategory.IsUnseen(recipe)))
            return;

        CraftingCategory.ClaimCellNotification(recipeList.CellAt(id), id);
        UpdateBadges();
    }

    /// <summary>A tab that the player leaves has been seen, even by one who cannot hover over its cells.</summary>
    private void ClaimShownRecipes()
    {
        // The view can be disabled after the manager is gone, and IsUnseen needs the manager.
        if (PlayerCraftingRecipesManager.Current is null)
            return;

        foreach (var recipe in craftingRecipeList.Where(CraftingCategory.IsUnseen))
            CraftingCategory.ClaimCellNotification(null, recipe.Id);

        UpdateBadges();
    }

    private void OnRecipeUnlocked(CraftingRecipe recipe)
    {
        foreach (var category in categories)
            category.AddCategoryNotifaction(recipe);
    }

    private void UpdateBadges()
    {
        // Each badge is recounted from the save rather than lowered by one, so calling this more
        // than needed does no harm.
        foreach (var category in categories)
            category.SetupCategoryNotification();
    }
}
