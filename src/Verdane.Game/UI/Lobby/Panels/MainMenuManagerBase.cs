/*
 * Keeps one main-menu panel open at a time and remembers it in currentPanel, which ChangePanel
 * replaces. The GoTo methods lead there, while OpenView leaves these panels for a view of
 * MainMenuManager. OnStart opens the first panel, or leaves that to the name and character events
 * if a character must still be created. The weapon windows share one picture, which
 * PickSelectedWeapon draws before they open.
 */
namespace Verdane.Game.UI;

/// <summary>Runs the panels of the main-menu scene, and leads from them into the menu's views.</summary>
public class MainMenuManagerBase : PanelControllerBase
{
    [Wired] internal SceneObject mainPanel;
    [Wired] internal SceneObject lobbyPanel;
    [Wired] internal SceneObject topBar;
    internal SceneObject? settingsPanel;
    internal SceneObject? customizePanel;
    internal SceneObject? notEnoughEnergyPanel;
    internal SceneObject? dailyRewardsPanel;
    internal SceneObject? weaponTrainingPanel;
    internal SceneObject? statsPanel;
    internal SceneObject? garagePanel;
    internal SceneObject? improvementPanel;
    [Wired] internal MapSelectionWindowController mapSelectionWindowController;
    [Wired] internal LobbyPanelsController lobbyPanelsController;
    [Wired] internal AccountManager accountManager;
    internal WeaponUpgradeController? weaponUpgradeController;
    internal WeaponLevelUpWindowController? weaponLevelUpWindowController;
    internal WeaponUpgradeManager? weaponUpgradeManager;
    internal WeaponListController? weaponListController;
    internal ShopController? shopController;
    internal QuestsTabsController? questsTabsController;
    internal bool showDailyRewardsWindow = true;
    internal float quickJoinDelay = 4;

    /// <summary>
    /// Created on first use and then drawn over for each weapon picked, so both weapon windows show
    /// the same texture.
    /// </summary>
    private CameraTexture? renderTexture;
    /// <summary>
    /// Null until the first ChangePanel. The energy and daily-reward panels are switched directly
    /// and are not recorded here.
    /// </summary>
    private SceneObject? currentPanel;
    private bool firstPanelOpened;

    public AccountManager AccountManager => accountManager;

    public SceneObject TopBar => topBar;

    private static MenuCharacterModelController Character => MenuModelsController.Instance.Character;

    public static void OpenView(MenuViewType type)
    {
        var menu = MainMenuManager.Instance;
        // The menu has to be up before it is asked for a view; one that is already shown is left
        // as it is.
        if (!menu.IsMenuShown)
            menu.ShowMenu(true);
        menu.ShowView(type);
    }

    /// <summary>
    /// Reached from OnStart, from a chosen name and from a changed character, but only the first
    /// call does anything. The code before the await runs synchronously, so the main panel has been
    /// opened by the time the caller continues.
    /// </summary>
    public async void ShowFirstPanel()
    {
        if (firstPanelOpened)
            return;

        firstPanelOpened = true;
        weaponListController?.TryToUnlockDefaultWeapon();
        SetupLobby();
        GoToMainPanel();
        dailyRewardsPanel?.SetActive(showDailyRewardsWindow);
        await RankingManager.UpdatePositionInRanking();
    }

    public void ChangePanel(SceneObject? nextPanel)
    {
        // An optional panel that this scene lacks arrives as null and leaves the current one open.
        // Asking for the open panel again changes nothing either.
        if (nextPanel is null || nextPanel == currentPanel)
            return;

        // The character's container is on for the main panel only. The customize panel also holds
        // the character in its default idle, and moving to another panel lifts that lock.
        Character.CharactersContainer.SetActive(nextPanel == mainPanel);
        Character.MenuModelAnimatorController.LockOnDefaultIdle(nextPanel == customizePanel);
        // The start panel belongs to the main panel, so it is touched only on entering or leaving
        // it. Going from garage to improvement leaves it alone.
        if (nextPanel == mainPanel || currentPanel == mainPanel)
            lobbyPanelsController.EnableStartPanel(nextPanel == mainPanel);

        currentPanel?.SetActive(false);
        currentPanel = nextPanel;
        nextPanel.SetActive(true);
    }

    public void GoToMainPanel()
    {
        GoTo(mainPanel, hasTopBar: true);
        // Runs even if the main panel was already open and ChangePanel returned early, so a hidden
        // character model comes back.
        Character.EnableCharacterModel(true);
    }

    public void GoToWeaponTrainingPanel() => GoTo(weaponTrainingPanel, hasTopBar: true);

    public void GoToStatsPanel() => GoTo(statsPanel, hasTopBar: false);

    public void GoToGaragePanel() => ChangePanel(garagePanel);

    public void GoToImprovementPanel() => ChangePanel(improvementPanel);

    public void GoToMapSelection() => ChangePanel(mapSelectionWindowController.Object);

    public void GoToNotEnoughEnergyPanel() => notEnoughEnergyPanel?.SetActive(true);

    /// <summary>
    /// Switches the objects without going through ChangePanel, so currentPanel keeps its value.
    /// </summary>
    public void EnableMainPanel(bool toEnable)
    {
        topBar.SetActive(toEnable);
        mainPanel.SetActive(toEnable);
    }

    public virtual void GoToSettings() => OpenView(MenuViewType.Settings);

    public void GoToCustomizePanel() => ChangePanel(customizePanel);

    public void GoToBasicCurrencyPanel() => OpenView(MenuViewType.Iap);

    public void GoToPremiumCurrencyPanel() => OpenView(MenuViewType.Iap);

    public void GoToLootBoxPanel() => OpenView(MenuViewType.Iap);

    public void GoToCarShopPanel() => OpenView(MenuViewType.Iap);

    public void OpenShop(MenuViewDescriptor destinationView, int categoryID)
    {
        // The shop view is opened first, and only then sent to the wanted destination and
        // category.
        OpenView(MenuViewType.Shop);
        shopController?.OpenShopView(destinationView, categoryID);
    }

    public void OpenWeaponLevelUpPanel()
    {
        // A weapon that is no longer owned gives no picture, and the window stays closed.
        if (PickSelectedWeapon() is not { } picture)
            return;
        weaponLevelUpWindowController?.Object.SetActive(true);
        weaponLevelUpWindowController?.SetTexture(picture);
    }

    public void OpenWeaponUpgradePanel()
    {
        if (PickSelectedWeapon() is not { } picture)
            return;
        weaponUpgradeController?.SetTexture(picture);
        weaponUpgradeManager?.OpenUpgradePanel();
    }

    public void SetupLobby() => lobbyPanel.SetActive(true);

    public void IntroFinished(PopupResult result)
    {
        AnalyticsController.OnIntroWideoWatched(result);
        SetupLobby();
    }

    public void SetupAfterCharacterChanged()
    {
        // Does its work only if no first panel has been opened yet, which is the case when the
        // character was created on this visit.
        ShowFirstPanel();

        // That happens once a visit, but each new survivor needs a weapon.
        weaponListController?.TryToUnlockDefaultWeapon();
        SetupLobby();
    }

    public void PrepareForSceneChange()
    {
        lobbyPanel.SetActive(false);
        // The panel is hidden but stays in currentPanel, so that OnSceneChangeFail can bring the
        // same one back.
        currentPanel?.SetActive(false);
    }

    public void OnSceneChangeFail()
    {
        SetupLobby();
        currentPanel?.SetActive(true);
    }

    public void OpenLobbyPanelAndChangeRoom()
    {
        ScreenEffectsController.Current?.FadeEffect.FadeOut(LobbyManager.ScreenFadeDelay);
        // Without a game to leave, only the fade is started.
        if (!LobbyManager.Instance.IsConnectedToGame)
            return;

        Log.Info("Player has quit the game.");
        LobbyManager.Instance.LeaveSession();
    }

    public void QuickJoinDelayed() => StartRoutine(DelayedQuickJoin.Run(quickJoinDelay));

    public void CamModelMode(MenuModelCamMode displayMode) => Character.SetModelsCameraMode(displayMode);

    protected override void OnStart()
    {
        mapSelectionWindowController.OnMapSelectionCancel += GoToMainPanel;
        questsTabsController?.CreateQuestTabs();
        accountManager.chooseNameWindow.OnNameChosen += ShowFirstPanel;
        // This event is reached through the type and can outlive the menu, so OnDestroy has to
        // detach the handler.
        PlayerSaveController.OnModelTypeChanged += SetupAfterCharacterChanged;

        // A player without a character sees no panel yet; one of the handlers attached above opens
        // it later.
        if (!CharacterSelectionView.IsCreationNeeded)
            ShowFirstPanel();
    }

    protected override void OnFrame()
    {
        if (ApplicationRatingWindow.Current is { } rating && ApplicationRatingWindow.ShowWindowWhenMenuIsOpened)
            rating.ShowWindow();
    }

    protected override void OnDestroy() => PlayerSaveController.OnModelTypeChanged -= SetupAfterCharacterChanged;

    /// <summary>
    /// The settings panel isn't tracked by currentPanel, so it is closed separately. That and the
    /// top bar are handled even if ChangePanel has nothing to do.
    /// </summary>
    private void GoTo(SceneObject? panel, bool hasTopBar)
    {
        settingsPanel?.SetActive(false);
        topBar.SetActive(hasTopBar);
        ChangePanel(panel);
    }

    /// <summary>Hands the shop's selected weapon to the upgrade windows, and draws its picture for them. Null if it is no longer owned.</summary>
    private CameraTexture? PickSelectedWeapon()
    {
        // Throws when there is no weapon list, and also when the list has no selected item.
        var weapon = weaponListController?.SelectedUsableItem ?? throw new InvalidOperationException("The menu has no weapon shop.");
        if (PlayerSaveController.GetItemByPointer(weapon.Pointer) is null)
            return null;

        renderTexture ??= MenuItemsIconsRenderController.NewTexture();
        MenuModelsController.Instance.Weapon.RenderItemIcon(weapon.Id, renderTexture);
        weaponUpgradeManager?.SetCurrentWeaponId(weapon);
        return renderTexture;
    }
}
