namespace Verdane.Game.Shops;

/// <summary>What a shop's item is to the player.</summary>
public enum ItemStatus
{
    NotOwned = 0,
    Equipped = 1,
    NotEquipped = 2,
}
