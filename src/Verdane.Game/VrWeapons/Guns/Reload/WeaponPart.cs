namespace Verdane.Game.VrWeapons;

/// <summary>Which part of a weapon a hand holds. Other players are told.</summary>
public enum WeaponPart
{
    NotWeapon = -1,
    Firearm = 0,

    /// <summary>A slide, bolt or pump.</summary>
    Gate = 1,
    Stabilizer = 2,
    Magazine = 3,

    /// <summary>One round on its way into a gun that is filled one by one.</summary>
    Round = 4,
}
