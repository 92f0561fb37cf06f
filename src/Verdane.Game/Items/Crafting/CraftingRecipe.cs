/*
 * Pairs one product with alternative ingredient lists, from which GetIngredients picks by
 * RecipeType. Name, description and pictures are passed through from the product, but the id and
 * the rarity used by lists are the recipe's own.
 */
namespace Verdane.Game.Items;

/// <summary>Turns ingredients into a product. Lists show it as its product.</summary>
public sealed class CraftingRecipe : DataAsset, IListItemDisplayable
{
    [Wired] internal RecipeProduct product;
    internal int id;
    internal CraftingRecipeType recipeType;
    internal RarityType rarity;
    /// <summary>
    /// Given to the backpack with the crafted product, apart from the rarity above, which colours
    /// and sorts the recipe itself.
    /// </summary>
    internal RarityType productRarity = RarityType.Undefined;
    /// <summary>
    /// Needs at least one entry, because GetIngredients falls back to index 0 and throws on an
    /// empty list.
    /// </summary>
    internal List<IngredientsList> ingredientsLists = [];
    internal StoryQuestStep? storyQuestStep;

    public int Id => id;

    public RarityType Rarity => rarity;

    public CraftingRecipeType RecipeType => recipeType;

    public Item ItemToCraft => product.Item;

    public int AmoutToCraft => product.Quantity;

    public RarityType ProductRarity => productRarity;

    public StoryQuestStep? StoryQuestStep => storyQuestStep;

    public string GetName() => product.Item.GetName();

    public string GetDescription() => product.Item.GetDescription();

    public Sprite? GetImage() => product.Item.GetImage();

    public Sprite? GetIcon() => product.Item.GetIcon();

    /// <summary>The first list stands in for a missing one, so that nothing is ever made of nothing.</summary>
    public List<RecipeComponent> GetIngredients(RecipeType listType) =>
        (ingredientsLists.Find(list => list.Type == listType) ?? ingredientsLists[0]).Ingredients;

    /// <summary>
    /// Sorts by the recipe's id, not the product's.
    /// </summary>
    public int CompareTo(IListItemDisplayable? other) => IListItemDisplayable.Compare(this, other);

    public sealed record IngredientsList(RecipeType Type, List<RecipeComponent> Ingredients);

    public sealed record RecipeProduct(Item Item, int Quantity);
}
