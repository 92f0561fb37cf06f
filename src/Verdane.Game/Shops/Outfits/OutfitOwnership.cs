namespace Verdane.Game.Shops;

/// <summary>What a save slot says of an outfit.</summary>
public static class OutfitOwnership
{
    public static ItemStatus StatusOf(this PlayerSaveSlot slot, Outfit outfit)
    {
        if (!slot.IsOutfitPurchased(outfit.Id))
            return ItemStatus.NotOwned;

        return slot.IsOutfitEquipped(outfit.Id) ? ItemStatus.Equipped : ItemStatus.NotEquipped;
    }
}
