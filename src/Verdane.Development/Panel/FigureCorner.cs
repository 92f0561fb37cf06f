namespace Verdane.Development;

/// <summary>Where figures stay in view while the panel is closed. Each plate takes room only while it is shown.</summary>
internal sealed class FigureCorner
{
    private readonly StackLayout plates = Ui.Column().Gap(6).Width(230).Docked(Dock.Right, 16).Shifted(0, -50);

    public FigureCorner(SceneDraft scene) => scene.Child("Developer figures").Hud(HudOrders.Panels, plates);

    /// <summary>Adds a plate that is hidden at first, and gives its object.</summary>
    public SceneObject Add(out Label text)
    {
        var plate = Ui.Plate(Ui.Small().Colored(Theme.Text).As(out text)).Hidden();
        plates.Holding(plate);
        return plate.Object;
    }
}
