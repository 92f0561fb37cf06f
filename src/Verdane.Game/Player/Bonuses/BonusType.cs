namespace Verdane.Game.Player;

/// <summary>The numbers that bonuses change: timed multipliers up to <see cref="Keys"/>, and values set by skills after it.</summary>
public enum BonusType
{
    Exp = 0,
    Coins = 1,
    Damage = 2,
    Loot = 3,
    Ammo = 4,
    Ads = 5,
    Movement = 6,
    HealthRegeneration = 7,
    DamageReduction = 8,
    Keys = 9,
    CriticalChance = 10,
    Discount = 11,
    ThirstDecrease = 12,
    HungerDecrease = 13,
    FishCatchDelay = 14,
    GatheringChance = 15,
    AdditionalArrows = 16,
    SprintStaminaCostReduction = 17,
    AmmoCapacity = 18,
    BonusDamageDependentOnHp = 19,
    ClimbingStaminaCostReduction = 20,
    Stealth = 21,
    HeadshotDamageMultiplier = 22,
    PoisonsDurationDecrease = 23,
}
