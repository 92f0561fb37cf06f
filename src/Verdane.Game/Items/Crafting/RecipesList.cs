/*
 * Serves as the catalogue in which recipes are looked up, through the requirement that holds each
 * of them.
 */
namespace Verdane.Game.Items;

/// <summary>Every recipe of the game, each with what unlocks it.</summary>
public sealed class RecipesList : DataAsset
{
    internal List<RecipeRequirement> recipesRequirement = [];

    public List<RecipeRequirement> RecipesRequirement => recipesRequirement;

    /// <summary>
    /// Builds a new list on each call, so changing the result leaves the catalogue alone.
    /// </summary>
    public List<CraftingRecipe> GetAllRecipes() => recipesRequirement.ConvertAll(requirement => requirement.CraftingRecipe);

    /// <summary>
    /// Null for an unknown id; the first match wins.
    /// </summary>
    public RecipeRequirement? GetRecipeRequirement(int id) => recipesRequirement.Find(requirement => requirement.CraftingRecipe.Id == id);
}
