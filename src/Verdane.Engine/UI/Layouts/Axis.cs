namespace Verdane.Engine.UI;

/// <summary>The direction in which a layout runs.</summary>
public enum Axis
{
    Horizontal,
    Vertical,
}
