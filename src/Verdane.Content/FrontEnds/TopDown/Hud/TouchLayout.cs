using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Places the touch controls, and lets the player drag them elsewhere.</summary>
internal sealed class TouchLayout
{
    private const string EditorName = "LayoutEditor";

    private readonly List<SceneObject> handles = [];
    private readonly List<Image> buttons = [];

    /// <summary>Adds the button that starts arranging to the settings.</summary>
    public static void Offer(SceneDraft scene)
    {
        var editor = scene.Find<MobileControlsPositionController>().Object.Find(EditorName)!;
        var controls = scene.Find<SettingsView>().categories.Single(category => category.Type == SettingsView.SettingsType.Controls);
        controls.Page.Require<StackLayout>().Holding(Ui.Setting(
            "TopDown_Layout",
            Ui.Button("TopDown_ArrangeLayout", Icons.Edit).OnClick(scene.Find<MainMenuManager>().CloseWindow)
                .OnClick(() => editor.SetActive(true))));
    }

    /// <summary>
    /// A movable place for a control, this far in from a corner. The picture tells which it is while it cannot be used and so is not seen.
    /// </summary>
    public UiRect Place(string name, Sprite? picture, Component control, Dock corner, Vector2 inset, Vector2 size)
    {
        var handle = Ui.Cover(picture is null ? Theme.Accent.WithAlpha(0.25f) : Theme.Panel).Bordered(Theme.Accent, 2).Rounded(14)
            .Holding(Ui.Icon(picture, size.Y / 2).Floating()).Named($"{name}Handle").Hidden();
        var place = Ui.Area(control.Stretched(), handle).Named($"{name}Place").Sized(size.X, size.Y).Docked(corner, 0)
            .Shifted(corner == Dock.BottomLeft ? inset.X : -inset.X, inset.Y);
        handles.Add(handle.With(new DraggableUIElement { saveKey = name, target = place }).Object);
        if (picture is not null)
            buttons.Add(handle);
        return place;
    }

    /// <summary>The buttons that end arranging. While they are there, every control can be dragged.</summary>
    public StackLayout Editor(MobileControlsPositionController positions)
    {
        var bar = Ui.Row(
            Ui.Button("TopDown_ResetLayout").OnClick(positions.ResetPositions),
            Ui.Primary("TopDown_SaveLayout").OnClick(positions.SavePositions).As(out var done)).Named(EditorName).Hidden();
        done.OnClick(() => bar.Object.SetActive(false));
        bar.Object.Add(new OverlapWarning { handles = buttons, warning = Theme.Danger });
        var events = bar.Object.Add(new ActivationEvents());
        events.onEnable += () => handles.ForEach(static handle => handle.SetActive(true));
        events.onDisable += () => handles.ForEach(static handle => handle.SetActive(false));
        return bar;
    }
}
