namespace Verdane.Game.UI;

/// <summary>Shows and hides the menu, and switches between its views.</summary>
public sealed class MainMenuManager : SceneSingleton<MainMenuManager>, IAutoFindSingleton, IUiWindow
{
    internal MenuViewType startView;
    internal List<MenuViewBase> views = [];
    [Wired] internal MenuLayoutGroup layoutControler;

    private MenuViewType? currentView;
    private MenuViewType previousView;
    private bool isGUIShown;
    private bool areViewsSetUp;

    public static event Action<bool>? OnGUIShow;

    public event Action<MenuViewType>? OnViewChange;
    public event Action<bool>? OnMenuShow;

    public bool IsMenuShown { get; set; }

    /// <summary>Some screen that takes the pointer is up: the menu, or another one.</summary>
    public bool IsGUIShown
    {
        get => isGUIShown;
        set
        {
            isGUIShown = value;
            OnGUIShow?.Invoke(value);
        }
    }

    public bool IsIndependent => false;

    public MenuViewType CurrentView => currentView ?? startView;

    public void ShowView(MenuViewType type, IMenuViewData? data = null)
    {
        if (FindView(type) is not { } view)
        {
            Log.Error($"MainMenuManager does not contain view {type}");
            return;
        }

        SetUpViews();
        previousView = CurrentView;
        currentView = type;

        // The old view goes first: views share the model stages, and each clears them as it leaves.
        if (view.HidePrevious && type != previousView)
            FindView(previousView)?.Object.SetActive(false);

        view.Object.SetActive(true);
        view.ShowView(data);
        layoutControler.SetTopBarVisible(view.HasTopBar);
        layoutControler.SetBottomBarVisible(view.HasBottomBar);
        OnViewChange?.Invoke(type);
    }

    public void ShowPreviusView() => ShowView(previousView);

    public void ShowDefaultViews()
    {
        views.ForEach(view => view.Object.SetActive(false));
        ShowView(startView);
    }

    public void ShowMenu(bool enable)
    {
        Object.SetActive(enable);
        IsMenuShown = enable;
        IsGUIShown = enable;

        // A question that the player never answered, as when they died over it, is not asked again.
        if (enable && CurrentView == MenuViewType.Leave)
            ShowPreviusView();
        OnMenuShow?.Invoke(enable);
    }

    public void HideMenuOnDie()
    {
        Object.SetActive(false);
        isGUIShown = false;
        IsMenuShown = false;
        OnMenuShow?.Invoke(false);
    }

    public void CloseWindow() => ShowMenu(false);

    /// <summary>For a screen of another kind that takes the pointer, and leaves the menu as it is.</summary>
    internal static void AnnounceGui() => OnGUIShow?.Invoke(true);

    /// <summary>Prepares the views once. It may run while the menu is still closed, so that their badges count from the start.</summary>
    public void SetUpViews()
    {
        if (areViewsSetUp)
            return;

        areViewsSetUp = true;
        views.ForEach(view => view.Setup());
    }

    protected override void OnStart()
    {
        SetUpViews();
        if (currentView is null)
            ShowView(startView);
    }

    private MenuViewBase? FindView(MenuViewType type) => views.Find(view => view.Type == type);
}
