namespace Verdane.Engine.UI;

public enum Axis
{
    Horizontal,
    Vertical,
}
