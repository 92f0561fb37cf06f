namespace Verdane.Content.Screens;

/// <summary>The frame around the menu's views. Each area adds its views to it, and those that have a tab get one.</summary>
internal sealed class MenuFrame : Component
{
    private static float Margin => Theme.IsTall ? 12 : 7;

    /// <summary>A tab is a picture over its name.</summary>
    private static float TopBarShare => MathF.Max(0.105f, (Theme.ControlHeight + Margin) / UiCanvas.LeastSize.Y);

    /// <summary>A row of buttons with some air around them.</summary>
    private static float BottomBarShare => (Theme.ControlHeight + Margin) / UiCanvas.LeastSize.Y;

    private static readonly List<(MenuViewType Type, string Key, Sprite Icon, string? Shortcut)> TabOrder =
    [
        (MenuViewType.PlayerOverview, "Menu_Survivor", Icons.Person, null),
        (MenuViewType.Inventory, "Menu_Inventory", Icons.Backpack, "ShowInventory"),
        (MenuViewType.WeaponOverview, "Menu_Weapons", Icons.Pistol, null),
        (MenuViewType.OutfitsOverview, "Menu_Outfits", Icons.Shirt, null),
        (MenuViewType.Crafting, "Menu_Crafting", Icons.Craft, null),
        (MenuViewType.Skills, "Menu_Skills", Icons.Skills, null),
        (MenuViewType.Quests, "Menu_Quests", Icons.Quest, "ShowQuests"),
        (MenuViewType.Map, "Menu_Map", Icons.Map, "ShowMap"),
        (MenuViewType.Shop, "Menu_Shop", Icons.Shop, null),
        (MenuViewType.Scoreboard, "Menu_Scoreboard", Icons.People, null),
        (MenuViewType.Ranking, "Menu_Ranking", Icons.Trophy, null),
        (MenuViewType.Guide, "Guide_Tab", Icons.Help, null),
        (MenuViewType.Settings, "Menu_Settings", Icons.Settings, null),
    ];

    private readonly LayerLayout content = Ui.Layers().Named("Views").Pad(32, Margin);
    private readonly StackLayout tabs = Ui.Row().Named("MenuTabs").Gap(2).Across(Align.Fill).Grow();
    private readonly MenuNavigationController navigation = new();

    private UiComponent page = null!;

    public MainMenuManager Manager { get; } = new() { startView = MenuViewType.Settings };

    public StackLayout BottomBar { get; private set; } = null!;

    /// <summary>Null in the main menu, which no key opens.</summary>
    public MainMenuController? Controller { get; set; }

    /// <summary>The badge on the button that opens the menu.</summary>
    public NotificationNode? Badge { get; set; }

    public static MenuFrame Build(SceneObject root, params Component?[] bottomBar)
    {
        var frame = root.Inactive().Add(new MenuFrame());
        var close = Ui.CloseButton().Named("CloseMenu").Centered().OnEscape().OnClick(frame.Manager.CloseWindow);
        var top = Bar(Ui.Row(frame.tabs, close).Across(Align.Fill).Pad(new Edges(32, 8, 32, 0))).With(frame.navigation);
        var bottom = frame.BottomBar = Bar(Ui.Row(bottomBar).Pad(32, 0));

        frame.Manager.layoutControler = new MenuLayoutGroup
        {
            elements =
            [
                new(Band(top, TopBarShare), Resizable: false, (TopBarShare, TopBarShare)),
                new(Band(frame.content, 0.5f), Resizable: true, (0.5f, 1)),
                new(Band(bottom, BottomBarShare), Resizable: false, (BottomBarShare, BottomBarShare)),
            ],
            topBarElements = [top.Rect],
            bottomBarElements = [bottom.Rect],
        };
        root.Screen(
            ScreenOrders.Menu,
            frame.page = Ui.Page(),
            Ui.Area(top, frame.content, bottom).Named("Bands").Stretched().With(frame.Manager.layoutControler));
        root.Add(frame.Manager);
        root.Add(new UiWindow { window = frame.Manager });
        return frame;
    }

    /// <summary>The view's widget fills the space between the bars, which has its own backdrop and margins.</summary>
    public T Add<T>(T view) where T : MenuViewBase
    {
        content.Holding(view.Hidden());
        Manager.views.Add(view);
        if (RankOf(view.Type) >= 0)
            AddTab(TabOrder[RankOf(view.Type)]);
        return view;
    }

    /// <summary>Adds a view with a screen of its own, which the menu's page would hide.</summary>
    public void AddScreen(MenuViewBase view)
    {
        Manager.views.Add(view);
        Manager.OnViewChange += type => page.Object.SetActive(type != view.Type);
    }

    /// <summary>Adds a view that has no tab. Its button leads back to where the player was: on another page, or outside the menu.</summary>
    public void AddAside(MenuViewBase view, Button back)
    {
        MenuViewType? origin = null;
        Manager.OnMenuShow += _ => origin = null;
        Manager.OnViewChange += type => origin = type == view.Type ? origin : type;
        back.OnClick(() =>
        {
            if (origin is { } page)
                Manager.ShowView(page);
            else
                Manager.CloseWindow();
        });
        Add(view);
    }

    /// <summary>Adds a button for what the HUD offers, and closes the menu first. A hand or a gamepad can press nothing on the HUD.</summary>
    public Button AddOffer(string key, Sprite icon)
    {
        var button = Ui.Button(key, icon).OnClick(Manager.CloseWindow);
        BottomBar.Holding(button);
        button.Object.SiblingIndex = 2;
        return button;
    }

    public SelectableButton? TabOf(MenuViewType type) => navigation.navigationButtons.Find(entry => entry.identificator == type)?.data;

    private static int RankOf(MenuViewType type) => TabOrder.FindIndex(tab => tab.Type == type);

    private static StackLayout Bar(StackLayout row) => row.Filled(Theme.Well).Rounded(0);

    private static UiRect Band(UiComponent widget, float share)
    {
        widget.Stretched().Rect.AnchorMax = new Vector2(1, share);
        return widget.Rect;
    }

    private void AddTab((MenuViewType Type, string Key, Sprite Icon, string? Shortcut) entry)
    {
        var tab = Ui.Tab(new SelectableButton(), entry.Key, entry.Icon).Part(out Label caption).IconAs(out var icon);
        tab.Require<StackLayout>().Axis = Axis.Vertical;
        tab.Rect.Sizing = new Sizing { Min = new Vector2(84, 0), Max = new Vector2(128, float.PositiveInfinity), Grow = 1 };
        tabs.Holding(tab.Gap(3).Pad(6, 0));
        icon.Sized(24).Centered();
        caption.TextSize(13);

        var buttons = navigation.navigationButtons;
        var place = buttons.Count(other => RankOf(other.identificator) < RankOf(entry.Type));
        buttons.Insert(place, new(entry.Type, tab));
        tab.Object.SiblingIndex = place;
        navigation.defaultValue = Manager.startView = buttons[0].identificator;
        if (entry.Shortcut is { } action)
            Controller?.shortcuts.Add(new MenuViewShortcut(ActionReference.Global(action), entry.Type));
    }
}
