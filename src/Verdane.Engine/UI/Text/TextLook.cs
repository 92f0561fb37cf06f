namespace Verdane.Engine.UI;

/// <summary>The finish of a text: its outline and shadow, and optionally a colour that replaces the label's own.</summary>
public sealed record TextLook(string Name)
{
    public static TextLook Plain { get; } = new("Plain");

    /// <summary>Readable over any scenery.</summary>
    public static TextLook Outlined { get; } = new("Outlined") { Outline = 0.07f, Shadow = new Color(0, 0, 0, 0.45f) };

    public static TextLook Shadowed { get; } = new("Shadowed") { Shadow = new Color(0, 0, 0, 0.85f) };

    public Color? Face { get; init; }

    /// <summary>The outline's width as a fraction of the text size, up to 0.14.</summary>
    public float Outline { get; init; }

    public Color? Shadow { get; init; }
}
