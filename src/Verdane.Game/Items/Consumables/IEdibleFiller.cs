namespace Verdane.Game.Items;

/// <summary>Something that refills drinks.</summary>
public interface IEdibleFiller
{
    /// <summary>Raised when a refill starts, and after each of its steps.</summary>
    event Action<EdibleItem>? OnFill;
}
