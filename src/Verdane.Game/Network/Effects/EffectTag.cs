namespace Verdane.Game.Network;

/// <summary>The effects that every player sees and hears.</summary>
public enum EffectTag
{
    Dunno = 0,
    LevelUp = 1,
    Consumable = 2,
    DropObject = 3,
    MolotovExplosion = 4,
    LandmineExplosion = 5,
    GranadeExplosion = 6,
    BarrelExplosion = 7,
    MuzzleFlash = 8,
    Burning = 9,
    Baking = 10,
}
