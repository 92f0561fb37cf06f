/*
 * Displays what one recipe needs and carries the player's craft order to CraftingController.
 * ReloadIngredientsList is the centre: it stores the recipe, rebuilds the ingredient pairs, has
 * the controller work out the output amount, raises an event and reloads the list, which reads the
 * pairs back through GetItemCount and SetCell. While enabled, the component listens to its own
 * event to set up the button or the requirement text. It also reloads whenever the backpack
 * reports a capacity change, and after each craft attempt.
 */
namespace Verdane.Game.Items;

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
    internal List<RecipeCraftSound> recipeCraftSounds = [];

    private List<(Item Item, int RequiredAmount)> ingredients = [];
    private CraftingRecipe? currentRecipe;

    /// <summary>
    /// Raised in the middle of a reload, once the output amount is known. The button is updated by
    /// this event alone, so a reload while the component is disabled leaves the button as it was
    /// until OnEnable reloads.
    /// </summary>
    public event Action<CraftingRecipe>? OnReloadIngredientsList;

    /// <summary>
    /// Read from the manager at each use, so that the amounts shown, the check and the craft go by
    /// the same kind of list.
    /// </summary>
    private static RecipeType UsedList => PlayerCraftingRecipesManager.Instance.usedIngredientsListType;

    public static bool CanCraftItem(CraftingRecipe recipe) => CraftingController.HasIngredients(recipe, UsedList);

    public void ReloadIngredientsList(CraftingRecipe recipe)
    {
        // The gain stays while the same recipe reloads, because OnCraft adds to it and then
        // reloads. Only a change of recipe clears it.
        if (recipe != currentRecipe)
            craftedGain.Clear();
        currentRecipe = recipe;
        ingredients = IngredientsOf(recipe);
        ingredientNames.Text = string.Join(" · ", ingredients.Select(ingredient => ingredient.Item.GetName()));
        // Has to come before the event, whose handler prints AmountToBeCrafted; otherwise it would
        // show the amount of the recipe before.
        craftingController.SetAmountToBeCrafted(recipe);
        OnReloadIngredientsList?.Invoke(recipe);
        itemList.Reload(this);
    }

    public int GetItemCount() => ingredients.Count;

    public void SetCell(IListCell cell, int index)
    {
        var itemCell = (ItemCell)cell;
        var (item, needed) = ingredients[index];
        itemCell.ResetCell();
        itemCell.SetData(new ItemCellData(item, index, needed));
        // Both sides are turned into percent here. An item with 4 uses, of which a recipe needs 2,
        // shows a need of 50%.
        if (item.HasUseQuantity)
            DisplayIngredientsQuantity(itemCell, CalculateAmountOfQuantityIngredients(item), AsPercent(item, needed), "%");
        else
            DisplayIngredientsQuantity(itemCell, CraftingController.CalculateAmountOfIngredients(item), needed, "");
    }

    public void OnCraft()
    {
        // Checked again at the click, because the button's state dates from the last reload.
        if (currentRecipe is not { } recipe || !IsLearned(recipe) || !CanCraftItem(recipe))
            return;

        if (craftingController.CraftItem(recipe, UsedList))
        {
            craftedGain.AddChangeToValue(craftingController.AmountToBeCrafted);
            // The first entry that lists the recipe's type wins; a type without an entry crafts
            // silently.
            if (recipeCraftSounds.Find(entry => entry.RecipeTypes.Contains(recipe.recipeType)) is { } sound)
                ButtonSoundController.Current?.PlayClickSound(sound.ButtonSoundType);
        }

        // Runs after a failed craft too. It uses the recipe held since the click, since taking the
        // ingredients may have turned the screen to another one.
        ReloadIngredientsList(recipe);
    }

    protected override void OnEnable()
    {
        // Subscribed before the reload below, so that this very reload also sets up the button.
        OnReloadIngredientsList += ChangeCraftButtonActivity;
        BackpackController.Instance.OnCapacityChanged += ReloadCurrentIngredientsList;
        ReloadCurrentIngredientsList();
    }

    protected override void OnDisable()
    {
        OnReloadIngredientsList -= ChangeCraftButtonActivity;
        // The backpack may already be gone when the scene closes, hence Current with a null check
        // instead of Instance.
        BackpackController.Current?.OnCapacityChanged -= ReloadCurrentIngredientsList;
    }

    private static List<(Item Item, int RequiredAmount)> IngredientsOf(CraftingRecipe recipe) =>
        [.. recipe.GetIngredients(UsedList).Select(entry => (entry.Item, entry.Quantity))];

    private static bool IsLearned(CraftingRecipe recipe) => PlayerCraftingRecipesManager.Instance.IsRecipeLearned(recipe.Id);

    /// <summary>
    /// Whole-number division drops the fraction: 1 use of 3 gives 33. UsageCountPerItem must not be
    /// 0, or this throws.
    /// </summary>
    private static int AsPercent(Item item, int uses) => uses * 100 / item.UsageCountPerItem;

    /// <summary>How full the item is, in percent.</summary>
    private static int CalculateAmountOfQuantityIngredients(Item item) =>
        AsPercent(item, PlayerSaveController.CurrentPlayerSave.GetUseQuantityOfUsableItem(item.Id, item.defaultRarity));

    private void ReloadCurrentIngredientsList()
    {
        if (currentRecipe is not null)
            ReloadIngredientsList(currentRecipe);
    }

    private void DisplayIngredientsQuantity(ItemCell cell, int held, int needed, string unit)
    {
        cell.SetItemAmount($"{held}{unit}/{needed}{unit}");
        // Holding exactly the needed amount counts as enough, as it does in HasIngredients.
        cell.SetItemFontMaterialId(held < needed ? notEnoughIngredientsFontMaterialId : defaultIngredientsFontMaterialId);
    }

    /// <summary>
    /// The button and the requirement text exclude each other: an unlearned recipe hides the
    /// button, and a learned one that lacks ingredients keeps it visible but disabled.
    /// </summary>
    private void ChangeCraftButtonActivity(CraftingRecipe recipe)
    {
        var isLearned = IsLearned(recipe);
        craftButton.Object.SetActive(isLearned);
        craftButton.Interactable = CanCraftItem(recipe);
        skillRequirementDescriptionContainer.SetActive(!isLearned);
        DisplayCraftQuantity(isLearned);
        if (!isLearned)
            ChangeRequiredSkillDescription(recipe);
    }

    /// <summary>
    /// A single unit gets no label, and neither does an unlearned recipe; an amount of 3 reads "x
    /// 3". The empty text also wipes the label of the recipe before.
    /// </summary>
    private void DisplayCraftQuantity(bool isLearned) =>
        amountToCraftText.Text = isLearned && craftingController.AmountToBeCrafted is > 1 and var amount ? $"x {amount}" : "";

    /// <summary>
    /// Both texts are blanked first, so a recipe without any requirement does not keep those of the
    /// last one. A skill tier of 1 or more goes before a quest: with tier 2 and a quest both set,
    /// only the skill is shown, while -1 or 0 falls through to the quest.
    /// </summary>
    private void ChangeRequiredSkillDescription(CraftingRecipe recipe)
    {
        (requirementsTitle.Text, requirementsText.Text) = ("", "");
        var requirement = recipesList.GetRecipeRequirement(recipe.Id);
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

    /// <summary>The sound of crafting some kinds of recipe.</summary>
    public sealed record RecipeCraftSound(ButtonSoundController.ButtonType ButtonSoundType, List<CraftingRecipeType> RecipeTypes);
}
