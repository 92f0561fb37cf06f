namespace Verdane.Content.Screens;

/// <summary>The pieces of an item cell, for the game's components to be wired to. The last five start hidden.</summary>
public sealed class ItemCellParts : Component
{
    /// <summary>The glow behind the item; its colour is the rarity's.</summary>
    public required Image Rarity { get; init; }

    public required Image Icon { get; init; }

    public required Label Amount { get; init; }

    public required Image Inactive { get; init; }

    public required Image Lock { get; init; }

    public required Image Checkmark { get; init; }

    public required Image Equipped { get; init; }

    public required Image Selected { get; init; }
}
