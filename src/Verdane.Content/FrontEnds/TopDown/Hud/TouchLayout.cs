using Verdane.Game.TopDown;

namespace Verdane.Content.FrontEnds.TopDown;

/// <summary>Places the touch controls, and lets the player drag them elsewhere.</summary>
internal sealed class TouchLayout
{
    private readonly List<SceneObject> handles = [];

    /// <summary>A movable place for a control, this far in from a corner.</summary>
    public UiRect Place(string name, Component control, Dock corner, Vector2 inset, Vector2 size)
    {
        var handle = Ui.Cover(Theme.Accent.WithAlpha(0.25f)).Bordered(Theme.Accent, 2).Rounded(14).Named($"{name}Handle").Hidden();
        var place = Ui.Area(control.Stretched(), handle).Named($"{name}Place").Sized(size.X, size.Y).Docked(corner, 0)
            .Shifted(corner == Dock.BottomLeft ? inset.X : -inset.X, inset.Y);
        handles.Add(handle.With(new DraggableUIElement { saveKey = name, target = place }).Object);
        return place;
    }

    /// <summary>The button that starts arranging, and the two that end it.</summary>
    public StackLayout Editor(MobileControlsPositionController positions)
    {
        var bar = Ui.Row(
            Ui.HudButton(Icons.Edit, 36).Named("ArrangeControls").As(out var arrange),
            Ui.Button("TopDown_ResetLayout").Hidden().As(out var reset),
            Ui.Primary("TopDown_SaveLayout").Hidden().As(out var done));
        arrange.OnClick(() => SetArranging(true));
        reset.OnClick(positions.ResetPositions);
        done.OnClick(positions.SavePositions).OnClick(() => SetArranging(false));
        return bar;

        void SetArranging(bool isArranging)
        {
            arrange.Object.SetActive(!isArranging);
            reset.Object.SetActive(isArranging);
            done.Object.SetActive(isArranging);
            handles.ForEach(handle => handle.SetActive(isArranging));
        }
    }
}
