/*
 * Stores named colours that are fixed once initialised, and a table from rarity to colour.
 * GetRarityColor searches that table on each call, while the other colours are read directly.
 */
namespace Verdane.Game.UI;

/// <summary>The colours that code gives to what it shows.</summary>
public sealed class ColorPalette : DataAsset
{
    internal List<RarityColor> rarityToColor = [];

    public Color White { get; init; }

    public Color GrayLighter { get; init; }

    public Color Gray { get; init; }

    public Color GrayDarker { get; init; }

    public Color Black { get; init; }

    public Color Gold { get; init; }

    public Color Yellow { get; init; }

    public Color Orange { get; init; }

    public Color OrangeDark { get; init; }

    public Color RedLighter { get; init; }

    public Color Red { get; init; }

    public Color RedDarker { get; init; }

    public Color BlueDarker { get; init; }

    public Color Blue { get; init; }

    public Color BlueLighter { get; init; }

    public Color Green { get; init; }

    public Color GreenLighter { get; init; }

    public Color Violet { get; init; }

    public Color MapFriend { get; init; }

    public Color MapLocal { get; init; }

    public Color MapOther { get; init; }

    public Color MapLocked { get; init; }

    public Color LockedBackgroundColor { get; init; }

    public Color LockColor { get; init; }

    public Color DefaultItemBackground { get; init; }

    /// <summary>
    /// The first matching entry wins, so a later duplicate has no effect. A rarity that is not in
    /// the table gets GrayLighter, as does any rarity while the table is empty.
    /// </summary>
    public Color GetRarityColor(RarityType rarity) => rarityToColor.Find(entry => entry.Rarity == rarity)?.Color ?? GrayLighter;

    /// <summary>
    /// Being a class matters: Find returns null for a missing rarity, and the fallback in
    /// GetRarityColor relies on that.
    /// </summary>
    public sealed record RarityColor(RarityType Rarity, Color Color);
}
