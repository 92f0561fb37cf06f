namespace Verdane.Engine.Rendering;

/// <summary>Effects over the whole picture of the world, under the UI of the screen or of a board.</summary>
public sealed class ScreenFilter
{
    public static ScreenFilter Current => RenderWorld.Current.Filter;

    /// <summary>Covers the picture by its alpha.</summary>
    public Color Fade { get; set; }

    public Color Tint { get; set; } = Color.White;

    /// <summary>From full colour (0) to grey (1).</summary>
    public float Greyscale { get; set; }

    public bool IsNeutral => Fade.A <= 0 && Greyscale <= 0 && Tint == Color.White;
}
