namespace Verdane.Game.Items;

/// <summary>A tab of the crafting view. Its badge counts the learned recipes that the player has not looked at.</summary>
public sealed class CraftingCategory : CategoryData
{
    internal List<CraftingRecipeType> categoryTypes = [];

    private int shownCount;

    public static bool IsUnseen(CraftingRecipe recipe) =>
        PlayerCraftingRecipesManager.Instance.IsRecipeLearned(recipe.Id)
        && !PlayerSaveController.CurrentPlayerSave.NotifiedRecipesID.Contains(recipe.Id);

    public static void AddCellNotification(ItemCell cell, CraftingRecipe recipe)
    {
        if (IsUnseen(recipe))
            cell.notificationNode?.SetNotification(1);
    }

    /// <summary>Marks the recipe as seen for good. Its cell may be out of view.</summary>
    public static void ClaimCellNotification(ItemCell? cell, int id)
    {
        PlayerSaveController.CurrentPlayerSave.NotifiedRecipesID.Add(id);
        cell?.notificationNode?.ClaimAll();
    }

    public List<CraftingRecipe> GetRecipes() => PlayerCraftingRecipesManager.Instance.GetRecipesList(categoryTypes, false);

    public void AddCategoryNotifaction(CraftingRecipe unlocked)
    {
        if (categoryTypes.Contains(unlocked.recipeType))
            SetupCategoryNotification();
    }

    public void SetupCategoryNotification() => notificationNode?.ChangeCount(ref shownCount, GetRecipes().Count(IsUnseen));
}
