namespace Verdane.Engine.UI;

/// <summary>A colour for each look of a control. Those left unset follow the one before.</summary>
public sealed record StateColors(Color Normal, Color? Hovered = null, Color? Pressed = null, Color? Marked = null, Color? Disabled = null)
{
    public Color this[ControlState state] => state switch
    {
        ControlState.Hovered => Hovered ?? Normal,
        ControlState.Pressed => Pressed ?? Hovered ?? Normal,
        ControlState.Marked => Marked ?? Hovered ?? Normal,
        ControlState.Disabled => Disabled ?? Normal.WithAlpha(Normal.A * 0.4f),
        _ => Normal,
    };
}
