namespace Verdane.Development;

/// <summary>
/// The panel of developer tools. It covers one side, so that what a command does to the game can be seen beside it. The tools are for
/// the people who make this game, so their texts are plain English.
/// </summary>
internal sealed class DevPanel
{
    private const int ReportLines = 3;

    private readonly ScrollView tabs = Ui.Scroll().Named("DevTabs").Gap(0).Grow(0).Width(132);
    private readonly LayerLayout content = Ui.Layers().Named("DevPages").Grow();
    private readonly List<(Button Tab, Component Page)> pages = [];

    private DevPanel(SceneDraft scene, SceneObject root)
    {
        Root = root;
        Figures = new FigureCorner(scene);
        Open = root.Add(new DevToolsOpener()).OpenDevTools;
    }

    /// <summary>Always awake, for tools that go on working while the panel is hidden.</summary>
    public SceneObject Root { get; }

    /// <summary>For what should stay in view while the panel is closed.</summary>
    public FigureCorner Figures { get; }

    /// <summary>For buttons that open the panel.</summary>
    public Action Open { get; }

    public static DevPanel Add(SceneDraft scene)
    {
        var root = scene.Child("DeveloperTools");
        var panel = new DevPanel(scene, root);
        var controller = new DevPanelInGame
        {
            OpenDevTools = ActionReference.Global("ShowDev"),
            positionController = root.Add(new NullIGUIPositionController()),
        };
        controller.optionsPanel = root.Child("Panel").Inactive().Screen(ScreenOrders.Notice - 1, Ui.Row(Ui.Panel(
            Ui.Header(
                Ui.Literal("Developer tools"),
                scene.FrontEnd.Screens.KeyCap("F1"),
                Ui.CloseButton().Named("CloseDevTools").OnEscape().OnClick(controller.HideDevTools)),
            Ui.Row(panel.tabs, panel.content).Gap(14).Grow(),
            Reports(root)).Named("DevPanel").Colored(Theme.Panel.WithAlpha(1)).Width(556))
            .Across(Align.Fill).Stretched(14));
        root.Add(controller);
        return panel;
    }

    /// <summary>
    /// Adds a page with its tab. Each group is a <c>Ui.Tools</c>. What works only while it is looked at goes on the page itself.
    /// </summary>
    public ScrollView Page(string title, Sprite icon, params Component?[] groups) => Page(title, icon, static () => true, groups);

    /// <summary>Adds a page with its tab that does not open everywhere.</summary>
    public ScrollView Page(string title, Sprite icon, Func<bool> canOpen, params Component?[] groups)
    {
        var page = Ui.Scroll(groups).Named($"{title} page").Hidden();
        var tab = Ui.Button(Ui.Literal(title), icon, ButtonStyle.Quiet).Along(Align.Start).Pad(10, 0).Height(30);
        tabs.Content.Holding(tab.OnClick(() =>
        {
            if (canOpen())
                Show(page);
        }));
        content.Holding(page);
        pages.Add((tab, page));
        if (pages.Count == 1)
            Show(page);
        return page;
    }

    private static StackLayout Reports(SceneObject root)
    {
        var view = root.Add(new DevReportView());
        while (view.lines.Count < ReportLines)
            view.lines.Add(Ui.Small().OneLine());
        view.lines[^1].Colored(Theme.Accent).Text = "Here each command says what it did.";
        return Ui.Well([.. view.lines]).Named("DevReports").Gap(2);
    }

    private void Show(Component shown)
    {
        foreach (var (tab, page) in pages)
        {
            tab.IsMarked = page == shown;
            page.Object.SetActive(page == shown);
        }
    }
}
