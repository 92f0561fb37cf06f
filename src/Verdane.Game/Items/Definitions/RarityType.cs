namespace Verdane.Game.Items;

/// <summary>How rare a copy of an item is. Where a rarity is asked for, <see cref="Undefined"/> means the item's own.</summary>
public enum RarityType
{
    Undefined = -1,
    Common = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
}
