namespace Verdane.Content.Screens;

/// <summary>The corners, edges and middle of a rectangle, row by row from the bottom left.</summary>
public enum Dock
{
    BottomLeft,
    Bottom,
    BottomRight,
    Left,
    Center,
    Right,
    TopLeft,
    Top,
    TopRight,
}
