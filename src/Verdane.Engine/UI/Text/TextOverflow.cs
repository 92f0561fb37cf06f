namespace Verdane.Engine.UI;

/// <summary>What a text does when its rectangle is too small.</summary>
public enum TextOverflow
{
    /// <summary>Gets smaller, to a limit, and then ends in an ellipsis.</summary>
    Shrink,

    /// <summary>Runs past the rectangle.</summary>
    Spill,
}
