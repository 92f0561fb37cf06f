namespace Verdane.Game.Items;

/// <summary>
/// The recipes that the player knows. Nothing of it is saved: skills, the story and PVP rooms unlock them anew on each map.
/// </summary>
public sealed class PlayerCraftingRecipesManager : SceneSingleton<PlayerCraftingRecipesManager>
{
    [Wired] internal RecipesList allRecipes;
    internal List<CraftingRecipe> unlockedRecipes = [];
    internal RecipeType usedIngredientsListType;

    public event Action<CraftingRecipe>? OnRecipeUnlocked;

    public List<CraftingRecipe> UnlockedRecipes => unlockedRecipes;

    /// <summary>Does nothing for a recipe that is known already.</summary>
    public void UnlockRecipe(CraftingRecipe craftingRecipe)
    {
        if (unlockedRecipes.Contains(craftingRecipe))
            return;
        unlockedRecipes.Add(craftingRecipe);
        OnRecipeUnlocked?.Invoke(craftingRecipe);
    }

    public List<CraftingRecipe> GetRecipesList(List<CraftingRecipeType> types, bool onlyUnlocked) =>
        [.. types.SelectMany(type => GetRecipesList(type, onlyUnlocked))];

    public List<CraftingRecipe> GetRecipesList(CraftingRecipeType type, bool onlyUnlocked) =>
        (onlyUnlocked ? unlockedRecipes : allRecipes.GetAllRecipes()).FindAll(recipe => recipe.RecipeType == type);

    public CraftingRecipe? GetRecipe(int recipeId)
    {
        var recipe = allRecipes.GetRecipeRequirement(recipeId)?.CraftingRecipe;
        if (recipe is null)
            Log.Error($"Couldn't get item with id = {recipeId}", this);
        return recipe;
    }

    public bool IsRecipeLearned(int recipeId) =>
        allRecipes.GetRecipeRequirement(recipeId) is { } requirement && unlockedRecipes.Contains(requirement.CraftingRecipe);
}
