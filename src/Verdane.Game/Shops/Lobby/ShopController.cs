/*
 * Coordinates the weapon list, the outfit list, the category bar and the shared item panel.
 * OpenShopView swaps the current list, rebuilds the bar and selects a category; a click on the bar
 * later enters at that same selection step. Selecting a category fills the panel, sets the header
 * and then shows a suitable entry. Item clicks and detail buttons go to CurrentList and are
 * ignored while it is null.
 */
namespace Verdane.Game.Shops;

/// <summary>The frame of the main menu's shop. It opens one list at a time and passes the detail panel's buttons on to it.</summary>
public sealed class ShopController : Component
{
    public readonly WiredEvent OnExitView = new();

    [Wired] internal ItemsPanelController itemsPanelController;
    [Wired] internal ItemShopCategoryButtonsController buttonsController;
    internal WeaponShopController? weaponShopController;
    [Wired] internal WeaponListController weaponItemList;
    [Wired] internal OutfitsListController outfitItemList;
    [Wired] internal SceneObject categoryButtonsPanel;
    [Wired] internal Label header;
    [Wired] internal Image icon;
    [Wired] internal Sprite defaultIcon;

    public event Action<int>? OnCategorySelected;

    public event Action<MenuViewDescriptor>? OnShopChanged;

    public event Action? OnAllCategoryDisplayed;

    public ShopItemsList? CurrentList { get; private set; }

    public MenuViewDescriptor CurrentView { get; private set; }

    public void OpenShopView(MenuViewDescriptor destinationView, int categoryId)
    {
        // The old list must be switched off before SetCurrentList replaces the reference to it.
        CurrentList?.OnActivityChange(false);
        var list = SetCurrentList(destinationView);
        // The buttons must exist before the selection below, which marks one of them.
        buttonsController.CreateButtons(list);
        list.OnActivityChange(true);
        // A negative id, such as -1, opens category 0.
        OnCategorySelection(Math.Max(categoryId, 0));
        OnAllCategoryDisplayed?.Invoke();
        // The bar is shown for outfits only.
        categoryButtonsPanel.SetActive(list != weaponItemList);
    }

    public void OnButtonClick(ClickedButtonType button) => CurrentList?.OnShopButtonClick(button);

    public bool IsThisCurrentList(ShopItemsList list) => list == CurrentList;

    public (int Pointer, int Id) GetSelectedUsableItemPointer() => weaponItemList.SelectedUsableItem;

    public static void DisplayMessageBox(string message) =>
        PopupWindowsManager.Instance.ShowPopup(new MessageWindowData("", message, PopupResult.Ok));

    public static void SwitchToCurrencyPanel() => Stage.Find<MainMenuManagerBase>()?.GoToPremiumCurrencyPanel();

    public void OnCloceButton() => OnExitView.Raise();

    protected override void OnCreate()
    {
        buttonsController.OnItemCategoryButtonClick += OnCategorySelection;
        itemsPanelController.OnItemPanelClick += OnItemSelection;
        weaponItemList.Initialize();
    }

    /// <summary>
    /// Switches off the list that is not current. Before anything has been opened that is the
    /// weapon list, as null does not equal it.
    /// </summary>
    protected override void OnEnable() =>
        (CurrentList == weaponItemList ? (ShopItemsList)outfitItemList : weaponItemList).OnActivityChange(false);

    protected override void OnDisable() => CurrentList?.OnActivityChange(false);

    private ShopItemsList SetCurrentList(MenuViewDescriptor view)
    {
        // Any other view is logged and then handled as outfits, while CurrentView still records
        // the view that was asked for.
        if (view is not (MenuViewDescriptor.ShopWeaponsView or MenuViewDescriptor.ShopOutfitsView))
            Log.Error("You are trying to open null shop list!");

        var showsWeapons = view == MenuViewDescriptor.ShopWeaponsView;
        // The flag is static and so shared by all display panels. It is set here, before the
        // category selection fills the cells.
        ItemDisplayPanel.IsDisplayingWeapon = showsWeapons;
        weaponItemList.SetShopTypeButtonSelection(showsWeapons);
        outfitItemList.SetShopTypeButtonSelection(!showsWeapons);
        ShopItemsList list = showsWeapons ? weaponItemList : outfitItemList;
        CurrentList = list;
        CurrentView = view;
        // Raised after CurrentList and CurrentView are set, so handlers see the new state. The
        // list has not been filled yet.
        OnShopChanged?.Invoke(view);
        return list;
    }

    private void OnItemSelection(IListItemDisplayable item) => CurrentList?.DisplayItem(item);

    private void OnCategorySelection(int category)
    {
        if (CurrentList is not { } list)
            return;

        OnCategorySelected?.Invoke(category);
        // Fills the item panel, so it has to come before UpdateSelectedItem picks an entry to
        // mark.
        list.OnCategorySelection(category);
        SetHeader(list, category);
        buttonsController.SetSelectionItemButton(category);
        UpdateSelectedItem(list);
    }

    private void SetHeader(ShopItemsList list, int category)
    {
        // Find returns an empty tuple if no entry has this category. Its icon is then null, and
        // the present sprite stays.
        icon.Sprite =
            list == weaponItemList ? list.GetCategoryIcons().Find(entry => entry.Category == category).Icon ?? icon.Sprite : defaultIcon;
        SetSelectedCategoryText(list, category);
    }

    private void SetSelectedCategoryText(ShopItemsList list, int category) =>
        header.Text = LocalizationController.Text(list.GetCategoryName(category));

    private void UpdateSelectedItem(ShopItemsList list)
    {
        var entry = list.GetItemToDisplayAfterCategoryOpen();
        // Setting the mark from code does not raise the panel's click event, so the entry has to
        // be displayed explicitly below. A null entry clears the mark.
        itemsPanelController.SetSelectionItemButton(entry);
        if (entry is not null)
            list.DisplayItem(entry);
        else if (list == weaponItemList && weaponShopController is { ItemsData: [var forSale, ..] })
            weaponShopController.OnShopItemSelection(forSale);
    }
}
