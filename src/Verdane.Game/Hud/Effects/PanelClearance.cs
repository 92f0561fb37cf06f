namespace Verdane.Game.Hud;

/// <summary>The foot of a column, which lifts what stands on it over the panels that come up in front of that.</summary>
public sealed class PanelClearance : Component
{
    /// <summary>In units. Before the eyes nothing is ever quite still.</summary>
    private const float Tolerance = 0.5f;

    internal List<UiRect> panels = [];

    protected override void OnLateFrame()
    {
        var (foot, height) = (UiRect.Of(Object), 0f);
        foreach (var panel in panels)
        {
            if (FreeView.IsShown(panel) && foot.FromScreen(panel.ToScreen(Vector2.One), out var top))
                height = MathF.Max(height, top.Y - foot.Area.Y);
        }

        if (MathF.Abs(foot.Sizing.Min.Y - height) > Tolerance)
            foot.Sizing = foot.Sizing with { Min = new Vector2(0, height) };
    }
}
