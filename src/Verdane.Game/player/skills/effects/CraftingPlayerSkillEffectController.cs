namespace Verdane.Game.Player;

/// <summary>Teaches the recipes of each tier reached, and takes away those of the tiers above.</summary>
public sealed class CraftingPlayerSkillEffectController : SkillEffect
{
    internal List<List<CraftingRecipe>> recipesPerTier = [];

    public override void ApplyEffect(int tier)
    {
        var manager = PlayerCraftingRecipesManager.Instance;
        foreach (var recipe in recipesPerTier.Take(tier).SelectMany(recipes => recipes))
        {
            if (!manager.unlockedRecipes.Contains(recipe))
                manager.UnlockRecipe(recipe);
        }
        foreach (var recipe in recipesPerTier.Skip(tier).SelectMany(recipes => recipes))
            manager.unlockedRecipes.Remove(recipe);
    }
}
