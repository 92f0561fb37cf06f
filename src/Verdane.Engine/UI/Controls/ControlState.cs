namespace Verdane.Engine.UI;

/// <summary>The looks of a control.</summary>
public enum ControlState
{
    Normal,
    Hovered,
    Pressed,
    Marked,
    Disabled,
}
