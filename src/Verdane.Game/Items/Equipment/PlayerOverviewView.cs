namespace Verdane.Game.Items;

/// <summary>The in-game menu's first view: the character, and tiles of all that it has equipped.</summary>
public sealed class PlayerOverviewView : MenuViewBase
{
    [Wired] internal EquippedStuffViewsController equippedItemsView;
    [Wired] internal CategoryListController categoriesController;
    internal EquippedItemCategory[] categories = [];

    public override MenuViewType Type => MenuViewType.PlayerOverview;

    public override void Setup()
    {
        equippedItemsView.RenderItemIconCall = (id, target) => MenuModelsController.Instance.weaponModel.RenderItemIcon(id, target);
        equippedItemsView.Setup();
        categoriesController.SetupCategories(categories);
        categoriesController.OnCategoryChanged += CategoryChange;
        categoriesController.SelectCategory(categories[0]);
    }

    protected override void OnStart() => MainMenuManager.OnGUIShow += OnMainMenuShow;

    protected override void OnDestroy() => MainMenuManager.OnGUIShow -= OnMainMenuShow;

    protected override void OnEnable()
    {
        OnMainMenuShow(true);
        MenuModelsController.Current?.characterModel.ResetModelsCameraMode();
    }

    private static void OnMainMenuShow(bool shown) => MenuModelsController.Current?.characterModel.EnableCharacterModel(shown);

    private void CategoryChange(CategoryData chosen)
    {
        foreach (var category in categories)
            category.categoryView.SetActive(category == chosen);
    }
}
