namespace Verdane.Engine.UI;

/// <summary>One character or inline sprite of a text, and where it was placed.</summary>
internal struct Letter
{
    public int CodePoint;
    public Glyph? Glyph;
    public Sprite? Sprite;
    public Color? Color;
    public float Size;
    public float Advance;
    public bool IsItalic;

    /// <summary>Where it starts in the source string.</summary>
    public int SourceIndex;

    /// <summary>The pen position on the baseline, from the top left of the text's rectangle, y up.</summary>
    public Vector2 Position;
}
