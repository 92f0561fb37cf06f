namespace Verdane.Game.Combat;

/// <summary>What caused a hit. It is sent as one byte.</summary>
public enum DamageType
{
    Unknown = 0,
    Arrow = 1,
    Bullet = 2,
    Explosion = 3,
    Crushing = 4,
    Slashing = 5,
    Reflect = 6,
    Hunger = 7,
    Thirst = 8,
    Poisoning = 9,
    Bleed = 10,
    Ignite = 11,
    AcidBurn = 12,
}
