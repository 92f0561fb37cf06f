namespace Verdane.Engine.UI;

/// <summary>Everything that decides the size and place of a text's letters.</summary>
internal readonly record struct TextFormat(Typeface Typeface, float Size)
{
    public bool IsLiteral { get; init; }

    public bool IsCapitals { get; init; }

    public float LetterSpacing { get; init; }

    public float LineHeight { get; init; } = 1.3f;
}
