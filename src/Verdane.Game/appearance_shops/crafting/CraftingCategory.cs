namespace Verdane.Game.AppearanceShops;

/// <summary>A tab of the crafting view. Its badge counts the learned recipes that the player has not looked at.</summary>
public sealed class CraftingCategory : CategoryData
{
    internal List<CraftingRecipeType> categoryTypes = [];

    private int shownCount;

    public static bool IsUnseen(CraftingRecipe recipe) =>
        PlayerCraftingRecipesManager.Instance.IsRecipeLearned(recipe.Id)
        && !PlayerSaveController.CurrentPlayerSave.NotifiedRecipesID.Contains(recipe.Id);

    public List<CraftingRecipe> GetRecipes() => PlayerCraftingRecipesManager.Instance.GetRecipesList(categoryTypes, false);

    public void UpdateNotification() => notificationNode?.ChangeCount(ref shownCount, GetRecipes().Count(IsUnseen));
}
