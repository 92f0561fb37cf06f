namespace Verdane.Content.Screens;

/// <summary>The lobby's column of shortcuts, and the place for the panels that they open.</summary>
internal sealed class LobbyRail(GridLayout buttons, LayerLayout panels) : Component
{
    public List<Button> Buttons => buttons.Object.GetAllInChildren<Button>();

    public Button Add(Caption caption, Sprite icon, Action open)
    {
        var button = Ui.Button(caption, icon, ButtonStyle.Hud).Along(Align.Start).Pad(14, 0).OnClick(open);
        buttons.Holding(button);
        return button;
    }

    /// <summary>A page for the lobby's manager to change to.</summary>
    public SceneObject AddPanel(Component page)
    {
        panels.Holding(page.Hidden());
        return page.Object;
    }
}
