namespace Verdane.Engine.UI;

/// <summary>How an image appears as its fill rises.</summary>
public enum FillStyle
{
    Rightwards,
    Clockwise,
}
