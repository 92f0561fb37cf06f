namespace Verdane.Game.Items;

/// <summary>Carries out a craft: the ingredients leave the backpack and the product enters it, or nothing happens at all.</summary>
public sealed class CraftingController : Component
{
    internal CraftingInfoProvider? bonusCrafter;

    private int amountToBeCrafted;

    public int AmountToBeCrafted => Math.Max(1, amountToBeCrafted);

    /// <summary>Uses for an item that counts them, units for any other. One count is stored, and it holds for each unit.</summary>
    public static int CalculateAmountOfIngredients(Item item)
    {
        var units = BackpackController.Instance.GetAmountOfItem(item.Id);
        return item.HasUseQuantity
            ? PlayerSaveController.CurrentPlayerSave.GetUseQuantityOfUsableItem(item.Id, item.Rarity) * Math.Max(1, units)
            : units;
    }

    public static bool HasIngredients(CraftingRecipe craftingRecipe, RecipeType recipeType) =>
        craftingRecipe.GetIngredients(recipeType).TrueForAll(entry => CalculateAmountOfIngredients(entry.Item) >= entry.Quantity);

    public void SetAmountToBeCrafted(CraftingRecipe recipe) =>
        amountToBeCrafted = recipe.AmoutToCraft + (bonusCrafter?.GetBonusItemAmountToCraft(recipe.ItemToCraft) ?? 0);

    public bool CraftItem(CraftingRecipe craftingRecipe, RecipeType recipeType)
    {
        var product = craftingRecipe.ItemToCraft;
        if (!HasIngredients(craftingRecipe, recipeType) || !BackpackController.Instance.RequestRoomFor(product))
            return false;

        // Taking the ingredients refreshes the screen, which may turn to another recipe.
        SetAmountToBeCrafted(craftingRecipe);
        var amount = AmountToBeCrafted;
        RemoveIngredientsFromPlayer(craftingRecipe, recipeType);
        QuestsManager.Current?.UpdateStepProgress(QuestStepType.CraftItem, product.Id, amount);
        return BackpackController.Instance.AddItem(product, amount, RewardModifiers.IgnoreLimit, craftingRecipe.ProductRarity);
    }

    private static void RemoveIngredientsFromPlayer(CraftingRecipe craftingRecipe, RecipeType recipeType)
    {
        foreach (var (item, quantity) in craftingRecipe.GetIngredients(recipeType))
        {
            if (item.HasUseQuantity)
            {
                PlayerSaveController.CurrentPlayerSave.DecreaseUsableItemUseQuantity(item.Id, item.Rarity, quantity);
                BackpackController.Instance.RemoveItem(item, 0);
            }
            else
            {
                BackpackController.Instance.RemoveAcrossRecords(item, quantity);
            }
        }
    }
}
