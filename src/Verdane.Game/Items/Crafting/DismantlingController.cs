/*
 * Reverses a craft in part: the item's recipe is looked up by product, its ingredients are spread
 * out into single units, and a shuffled share of them is returned. GetIsDismantable asks whether
 * the item can be taken apart at all, and FindRefusal whether this player can do it now. Dismantle
 * then swaps one unit of the item for the recovered ones.
 */
namespace Verdane.Game.Items;

/// <summary>Takes an item apart for a random part of what went into it.</summary>
public sealed class DismantlingController : Component
{
    [Wired] internal RecipesList recipesList;

    /// <summary>The share of the ingredients that comes back.</summary>
    internal float ingredientsRecoveringEfficiency = 0.5f;

    /// <summary>
    /// Units that are held back whatever the efficiency says, so that even a share of 1 does not
    /// return everything.
    /// </summary>
    internal int minimumIngredientsLostCount = 1;

    /// <summary>One entry for each unit.</summary>
    public static List<Item> GetItemIngredients(List<RecipeComponent> components) =>
        [.. components.SelectMany(component => Enumerable.Repeat(component.Item, Math.Max(0, component.Quantity)))];

    public bool GetIsDismantable(Item itemData) => itemData.Has(ItemAttribute.Dismantable) && FindRecipe(itemData) is not null;

    public bool GetCanPlayerDismantle(Item itemData) => GetIsDismantable(itemData) && FindRefusal(itemData) is null;

    /// <summary>The text key of what keeps the player from taking it apart, if anything does.</summary>
    public string? FindRefusal(Item itemData) =>
        PlayerAbilitiesManager.Current?.GetAbility(PlayerAbilityType.Dismantling) != true ? "Inventory_NeedsDismantling"
        : !BackpackController.Instance.CanFitItems(GetIngredientsToRecover(itemData), [itemData]) ? Refusals.BackpackFull
        : null;

    public bool Dismantle(ItemSaveData itemSave, Item itemData)
    {
        var backpack = BackpackController.Instance;
        // Drawn once and kept, because each call shuffles anew; a second draw could hold other
        // units than those checked for room.
        var recovered = GetIngredientsToRecover(itemData);
        // The removal stands last in the condition, so a refusal for lack of room or amount leaves
        // the item in the backpack.
        if (itemSave.Amount < 1 || !backpack.CanFitItems(recovered, [itemData]) || !backpack.RemoveItem(itemSave, 1))
            return false;
        foreach (var unit in recovered)
            backpack.AddItem(unit, 1, RewardModifiers.IgnoreLimit);
        return true;
    }

    /// <summary>
    /// Goes by the normal list even if the player crafts by another. An item without a recipe gives
    /// an empty list.
    /// </summary>
    public List<RecipeComponent> GetRecipeComponents(Item itemData) => FindRecipe(itemData)?.GetIngredients(RecipeType.Normal) ?? [];

    public List<Item> GetIngredientsToRecover(Item itemData) => GetIngredientsToRecover(GetItemIngredients(GetRecipeComponents(itemData)));

    public List<Item> GetIngredientsToRecover(List<Item> itemIngredients)
    {
        var size = itemIngredients.Count;
        // A copy, so the caller's list keeps its order.
        var shuffled = itemIngredients.ToList();
        AdvancedRandom.Shuffle(shuffled);
        // With the defaults, 4 units return min(3, 2) = 2, and a single unit returns min(0, ...) =
        // 0. An empty list gives -1, for which Take yields nothing.
        return [.. shuffled.Take(Math.Min(size - minimumIngredientsLostCount, Scalar.Round(ingredientsRecoveringEfficiency * size)))];
    }

    /// <summary>
    /// The first recipe with this product wins. Comparing ids also finds it for a copied Item.
    /// </summary>
    private CraftingRecipe? FindRecipe(Item product) => recipesList.GetAllRecipes().Find(recipe => recipe.ItemToCraft.Id == product.Id);
}
