namespace Verdane.Game.Items;

/// <summary>The category of a weapon, and of the ammunition that goes with it.</summary>
public enum WeaponTypes
{
    NotWeapon = -1,
    EmptyHands = 0,
    Pistol = 1,
    Rifle = 2,
    Shotgun = 3,
    Melee = 4,
    Tool = 5,
    Throwable = 6,
    Bow = 7,
    DEV = 8,
    SniperRifle = 9,
}
