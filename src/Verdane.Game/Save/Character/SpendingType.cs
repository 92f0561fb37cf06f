/*
 * Tells what an amount in SpendingSave went on; explicit numbers keep existing values unchanged
 * when members are added.
 */
namespace Verdane.Game.Save;

/// <summary>What currency was spent on.</summary>
public enum SpendingType
{
    ammo = 0,
    weapon = 1,
    upgrade = 2,
    energy = 3,
    bonus = 4,
    clothes = 5,
    clothesBasic = 6,
    weaponSkin = 7,
    basicCurrency = 8,
    lootBox = 9,
    training = 10,
    clothesPremium = 11,
    respawn = 12,
    skipTraining = 13,
    cars = 14,
}
