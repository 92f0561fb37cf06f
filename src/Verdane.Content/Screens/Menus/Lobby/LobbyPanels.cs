/*
 * Adds the shop, training, improvements and backpack to a lobby that already exists: Add looks up
 * the menu manager and the LobbyRail in the scene, so both must be there first. Training,
 * improvements and the backpack each get a rail button that calls a method of the manager, and a
 * hidden panel whose object is stored in the manager's field. The shop is instead a view of the
 * MenuFrame, opened by its type.
 */
namespace Verdane.Content.Screens;

/// <summary>Gives the main menu its shop and its panels for training, improvements and the backpack.</summary>
internal static class LobbyPanels
{
    public static void Add(SceneDraft scene)
    {
        var (menu, rail) = (scene.Find<MainMenuManagerBase>(), scene.Find<LobbyRail>());
        AddShop(scene, menu, rail);

        var training = rail.Add("Training_Title", Icons.Fist, menu.GoToWeaponTrainingPanel);
        // The screen's badge is attached to the training button, so the button has to be made
        // before the screen.
        var stats = TrainingScreen.Build(scene.Child("TrainingWatcher"), Badges.On(training, null));
        menu.weaponTrainingPanel = rail.AddPanel(Page(menu, "Training_Title", stats));

        var improvements = rail.Add("Improvements_Title", Icons.Battery, menu.GoToImprovementPanel).Tooltip("Improvements_Where");
        // The padlock sits inside the button and starts the preview controller's lockObject, so it
        // is made before that controller.
        improvements.Holding(Ui.Icon(Icons.Lock, 14).Colored(Theme.Muted).Docked(Dock.TopRight, 5).As(out var padlock));
        improvements.With(new ImprovementPreviewController
        {
            improvementsPanelButton = improvements,
            lockObject = padlock.Object,
            allImprovements = GameItems.Improvements,
        });
        menu.improvementPanel = rail.AddPanel(Page(menu, "Improvements_Title", ImprovementsScreen.Build()));

        menu.customizePanel = rail.AddPanel(Page(menu, "Backpack", Ui.Column(Loadout(), BackpackScreen.Build()), Ui.BackpackFill()));
        rail.Add("Backpack", Icons.Backpack, menu.GoToCustomizePanel);
    }

    private static void AddShop(SceneDraft scene, MainMenuManagerBase menu, LobbyRail rail)
    {
        var button = rail.Add("Menu_Shop", Icons.Shop, () => MainMenuManagerBase.OpenView(MenuViewType.Shop));
        var shop = menu.shopController = ShopScreen.Build(menu, Badges.On(button, null));
        menu.weaponListController = shop.weaponItemList;
        UpgradeWindows.Add(scene.Child("UpgradeWindows"), menu, shop);

        // The view type must stay the same as the one that the rail button passes to OpenView.
        var view = scene.Find<MenuFrame>().Add(shop.Object.Add(new CustomView { viewType = MenuViewType.Shop }));
        shop.OnExitView.Wire(scene.Find<MenuFrame>().Manager.CloseWindow);
        // Showing the view opens the shop at the pistols, whichever page was open before.
        view.OnShow.Wire(() => shop.OpenShopView(MenuViewDescriptor.ShopWeaponsView, (int)WeaponTypes.Pistol));
    }

    private static MainViewController Loadout()
    {
        // The row spreads the same items that the controller holds, so the tiles on screen are the
        // ones it works with.
        var tiles = new EquippedStuffViewsController { items = EquipmentTiles.Weapons(), hasInventory = false };
        return Ui.Row([.. tiles.items]).Named("Loadout").Height(Theme.IsTall ? 140 : 112)
            .With(tiles).Object.Add(new MainViewController { inventoryView = tiles });
    }

    /// <summary>
    /// The close button and the Escape key share one handler, which returns to the main panel.
    /// </summary>
    private static StackLayout Page(MainMenuManagerBase menu, string titleKey, Component content, Component? trailing = null) =>
        Ui.Page(Ui.PageHeader(titleKey, trailing, Ui.Purse(), Ui.CloseButton().OnEscape().OnClick(menu.GoToMainPanel)), content.Grow());
}
