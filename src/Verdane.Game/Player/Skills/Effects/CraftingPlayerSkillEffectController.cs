namespace Verdane.Game.Player;

/// <summary>Teaches the recipes of each tier reached, and takes away those of the tiers above.</summary>
public sealed class CraftingPlayerSkillEffectController : SkillEffect
{
    internal List<RecipesToUnlock> recipesPerTier = [];

    public override void ApplyEffect(int tier)
    {
        var manager = PlayerCraftingRecipesManager.Instance;
        foreach (var recipe in recipesPerTier.Take(tier).SelectMany(entry => entry.Recipes))
        {
            if (!manager.unlockedRecipes.Contains(recipe))
                manager.UnlockRecipe(recipe);
        }

        foreach (var recipe in recipesPerTier.Skip(tier).SelectMany(entry => entry.Recipes))
            manager.unlockedRecipes.Remove(recipe);
    }
}
