namespace Verdane.Game.UI;

/// <summary>The windows that belong to things in the world.</summary>
public enum InteractableWindowType
{
    Unknown = 0,
    WeaponShop = 1,
    OutfitsShop = 2,
    MerchantShop = 3,
    Stash = 4,
    Chest = 5,
    Backpack = 6,
    Campfire = 7,
    FishingGame = 8,
    PinPad = 9,
}
