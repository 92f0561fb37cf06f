/*
 * Builds the crafting page and hands its parts to a CraftingView. Build puts the recipe shelf on
 * the left and the item details above the ingredients on the right, while Ingredients makes that
 * last panel with a view and a crafting controller of its own. The bonus provider given to Build
 * goes straight through to that controller. The page is returned hidden, so it stays out of sight
 * until something shows it.
 */
using ButtonType = Verdane.Game.UI.ButtonSoundController.ButtonType;

namespace Verdane.Content.Screens;

/// <summary>The recipes' page of the in-game menu.</summary>
internal static class CraftingScreen
{
    public static CraftingView Build(CraftingInfoProvider bonuses)
    {
        // Makes one tab per recipe type, in the order of the enum's values. A new
        // CraftingRecipeType therefore gets a tab without a change here, but needs a text under
        // its key, as Tools has Crafting_Tools.
        CraftingCategory[] categories =
        [
            .. Enum.GetValues<CraftingRecipeType>()
                .Select(type => new CraftingCategory { categoryName = $"Crafting_{type}", categoryTypes = [type] }),
        ];

        // Made ahead of the layout because two places share this one instance: it sits at the
        // corner of the item details, and the ingredients view gets it as craftedGain.
        var gain = Ui.Gain(Theme.Good, 28);
        var page = Ui.Row(
            Ui.Column(
                Ui.Shelves(Ui.CategoryTabs(categories.Length).As(out var tabs), Icons.Craft, "Crafting_Empty", out var list, out var empty),
                Ui.BackpackFill()).Grow(),
            Ui.Side(
                Ui.ItemDetails(Theme.IsTall ? 100 : 0).Grow().Holding(gain.Docked(Dock.TopRight, 0).Shifted(40, -64)).As(out var details),
                Ingredients(bonuses, gain).As(out var ingredients)).Width(390))
            .Named("Crafting").Gap(16);

        return page.Hidden().Object.Add(new CraftingView
        {
            categories = categories,
            categoriesController = tabs,
            recipeList = list,
            itemsListObject = list.Object,
            emptyText = empty,
            itemDescription = details,
            craftingIngredients = ingredients,
        });
    }

    private static CraftingIngredientsViewItem Ingredients(CraftingInfoProvider bonuses, NumberChangeAnimation gain)
    {
        // The view has to exist before its panel, as the layout below stores controls in its
        // fields through out arguments and binds the craft button to its OnCraft.
        var view = new CraftingIngredientsViewItem
        {
            craftingController = new CraftingController { bonusCrafter = bonuses },
            craftedGain = gain,
            recipesList = GameRecipes.All,
            skillRequiredLocalizationKey = "Crafting_SkillRequired",
            skillRequirementLocalizationKey = "Crafting_SkillAtTier",
            unlocksInQuestLocalizationKey = "Crafting_UnlocksInQuest",
            defaultIngredientsFontMaterialId = GameFonts.Outlined,
            notEnoughIngredientsFontMaterialId = GameFonts.Lacking,
            recipeCraftSounds =
            [
                new(ButtonType.CraftGear, [CraftingRecipeType.Tools, CraftingRecipeType.Ammo]),
                new(ButtonType.CraftConsumable, [CraftingRecipeType.Consumables, CraftingRecipeType.Food]),
            ],
        };

        var panel = Ui.Column(
            Ui.Section("Crafting_Ingredients"),
            Ui.CellGrid(ItemCells.Cell).Grow(0).Height(Theme.CellSize + 12).As(out view.itemList),
            Ui.Small().As(out view.ingredientNames),
            Ui.Well(Ui.Row(
                Ui.Icon(Icons.Lock, 22).Colored(Theme.Danger),
                Ui.Column(Ui.Small().As(out view.requirementsTitle), Ui.Strong().As(out view.requirementsText)).Gap(0).Grow()))
                .As(out var requirement),
            Ui.Primary("Crafting_Craft", Icons.Craft).Silent().OnClick(view.OnCraft).As(out view.craftButton)
                .Holding(Ui.Strong().Colored(Color.White).As(out view.amountToCraftText))).Named("Ingredients").Gap(8);
        // Must follow the layout, which fills both craftButton and amountToCraftText.
        view.craftButton.AddLook(view.amountToCraftText, ButtonStyle.Primary.Ink);
        view.skillRequirementDescriptionContainer = requirement.Object;
        return panel.With(view.craftingController).Object.Add(view);
    }
}
