/*
 * Shows one recipe at a time. ReloadIngredientsList takes it in, rebuilds the ingredients and
 * refreshes the button, the amount and the requirements, and the list then fetches its cells
 * through GetItemCount and SetCell. OnCraft checks the recipe again, crafts it and reloads, so
 * that the held amounts match what is left.
 */
namespace Verdane.Game.AppearanceShops;

/// <summary>A recipe's ingredients, held against needed, and the craft button or what it takes to learn the recipe.</summary>
public sealed class CraftingIngredientsViewItem : Component, IListSource
{
    [Wired] internal RecyclingList itemList;
    [Wired] internal Label ingredientNames;
    [Wired] internal Button craftButton;
    [Wired] internal Label amountToCraftText;
    [Wired] internal NumberChangeAnimation craftedGain;
    [Wired] internal CraftingController craftingController;
    [Wired] internal RecipesList recipesList;
    [Wired] internal Label requirementsTitle;
    [Wired] internal Label requirementsText;
    [Wired] internal SceneObject skillRequirementDescriptionContainer;
    internal string skillRequiredLocalizationKey = "";
    internal string skillRequirementLocalizationKey = "";
    internal string unlocksInQuestLocalizationKey = "";
    [Wired] internal FontMaterialId defaultIngredientsFontMaterialId;
    [Wired] internal FontMaterialId notEnoughIngredientsFontMaterialId;
    internal Dictionary<CraftingRecipeType, ButtonSoundController.ButtonType> recipeCraftSounds = [];

    private List<(Item Item, int RequiredAmount)> ingredients = [];
    private CraftingRecipe? currentRecipe;

    /// <summary>
    /// The display, the check and the crafting all use this list type, so they agree on what a
    /// recipe costs.
    /// </summary>
    private static RecipeType UsedList => PlayerCraftingRecipesManager.Instance.usedIngredientsListType;

    public static bool CanCraftItem(CraftingRecipe recipe) => CraftingController.HasIngredients(recipe, UsedList);

    public void ReloadIngredientsList(CraftingRecipe recipe)
    {
        currentRecipe = recipe;
        ingredients = IngredientsOf(recipe);
        ingredientNames.Text = string.Join(" · ", ingredients.Select(ingredient => ingredient.Item.GetName()));
        // Sets the amount to be crafted, which the button's update on the next line displays.
        craftingController.SetAmountToBeCrafted(recipe);
        ChangeCraftButtonActivity(recipe);

        // Comes last, because the list reads its count and cells from ingredients, which must be
        // this recipe's by then.
        itemList.Reload(this);
    }

    public int GetItemCount() => ingredients.Count;

    public void SetCell(IListCell cell, int index)
    {
        var itemCell = (ItemCell)cell;
        var (item, needed) = ingredients[index];
        // Clears what an earlier entry may have left in the cell before the new data goes in.
        itemCell.ResetCell();
        itemCell.SetData(new ItemCellData(item, index, needed));
        DisplayIngredientsQuantity(itemCell, item, needed);
    }

    public void OnCraft()
    {
        // Checks again at the click, since the ingredients may have changed after the button was
        // last refreshed.
        if (currentRecipe is not { } recipe || !IsLearned(recipe) || !CanCraftItem(recipe))
            return;

        // Played before the crafting, so it is heard even if CraftItem returns false. A recipe
        // type without an entry gets no sound here.
        if (recipeCraftSounds.TryGetValue(recipe.recipeType, out var sound))
            ButtonSoundController.Current?.PlayClickSound(sound);

        // The gain is shown only on success, and before the reload sets the amount anew.
        if (craftingController.CraftItem(recipe, UsedList))
            craftedGain.AddChangeToValue(craftingController.AmountToBeCrafted);

        ReloadIngredientsList(recipe);
    }

    private static List<(Item Item, int RequiredAmount)> IngredientsOf(CraftingRecipe recipe) =>
        [.. recipe.GetIngredients(UsedList).Select(entry => (entry.Item, entry.Quantity))];

    private static bool IsLearned(CraftingRecipe recipe) => PlayerCraftingRecipesManager.Instance.IsRecipeLearned(recipe.Id);

    private void DisplayIngredientsQuantity(ItemCell cell, Item item, int needed)
    {
        var held = CraftingController.GetOwnedAmount(item);
        // Items with uses are shown as percentages of one whole item: at 4 uses per item, 6 held
        // and 2 needed give "150%/50%". Fractions are cut off, so 1 use of 3 gives 33%.
        string Percent(int uses) => $"{uses * 100 / item.UsageCountPerItem}%";
        cell.SetItemAmount(item.HasUseQuantity ? $"{Percent(held)}/{Percent(needed)}" : $"{held}/{needed}");
        // Compares the plain counts, so the rounding of the percentages has no effect on the font.
        cell.SetItemFontMaterialId(held < needed ? notEnoughIngredientsFontMaterialId : defaultIngredientsFontMaterialId);
    }

    private void ChangeCraftButtonActivity(CraftingRecipe recipe)
    {
        var isLearned = IsLearned(recipe);
        craftButton.Object.SetActive(isLearned);
        // Depends on the ingredients alone, as the button is hidden anyway for a recipe that isn't
        // learned.
        craftButton.Interactable = CanCraftItem(recipe);
        skillRequirementDescriptionContainer.SetActive(!isLearned);
        DisplayCraftQuantity(isLearned);
        if (!isLearned)
            ChangeRequiredSkillDescription(recipe);
    }

    /// <summary>
    /// An amount of 3 shows "x 3", while 1 or a recipe not yet learned shows nothing.
    /// </summary>
    private void DisplayCraftQuantity(bool isLearned) =>
        amountToCraftText.Text = isLearned && craftingController.AmountToBeCrafted is > 1 and var amount ? $"x {amount}" : "";

    private void ChangeRequiredSkillDescription(CraftingRecipe recipe)
    {
        (requirementsTitle.Text, requirementsText.Text) = ("", "");
        var requirement = recipesList.GetRecipeRequirement(recipe.Id);
        // A skill tier of 1 or more goes before a quest. With neither, or with no requirement at
        // all, both texts stay empty.
        if (requirement is { requiredSkillTier: >= 1 })
        {
            var (skill, _) = UIPredefinedDataController.Instance.GetSkillNameWithDescription(requirement.requiredSkill);
            requirementsTitle.Text = LocalizationController.Text(skillRequiredLocalizationKey);
            requirementsText.Text = LocalizationController.Text(skillRequirementLocalizationKey, skill, requirement.requiredSkillTier);
        }
        else if (requirement?.requiredQuest is { } quest)
        {
            requirementsTitle.Text = LocalizationController.Text(unlocksInQuestLocalizationKey);
            requirementsText.Text = quest.Title;
        }
    }
}
