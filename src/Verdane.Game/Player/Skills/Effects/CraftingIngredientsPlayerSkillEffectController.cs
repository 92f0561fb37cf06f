/*
 * Sets the crafting manager's ingredient list type from the tier: entry tier - 1 of the list, or
 * Normal at tier 0.
 */
namespace Verdane.Game.Player;

/// <summary>Chooses which of a recipe's lists of ingredients crafting takes.</summary>
public sealed class CraftingIngredientsPlayerSkillEffectController : SkillEffect
{
    internal List<RecipeType> craftingIngredientsTypesPerTier = [];

    public override void ApplyEffect(int tier) => PlayerCraftingRecipesManager.Instance.usedIngredientsListType = TypeOf(tier);

    public override float GetValue(int tier) => (int)TypeOf(tier);

    private RecipeType TypeOf(int tier) => OfTier(craftingIngredientsTypesPerTier, tier, RecipeType.Normal);
}
