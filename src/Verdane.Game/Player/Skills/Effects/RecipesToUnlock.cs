namespace Verdane.Game.Player;

/// <summary>The recipes that one tier of a skill teaches.</summary>
public sealed record RecipesToUnlock(List<CraftingRecipe> Recipes);
