namespace Verdane.Game.Player;

/// <summary>The kinds of timed buffs, of improvement effects and of what food restores.</summary>
public enum BuffType
{
    None = 0,
    SlowPercent = 1,
    DecreaseMaxHpPercent = 2,
    HpRegenPercent = 3,
    HpPercent = 4,
    IncreaseMaxHpPercent = 5,
    DamageReductionPercent = 6,
    BlockChance = 8,
    BlockValue = 9,
    IncreaseMaxHpFlat = 10,
    HpRegenFlat = 11,
    MeleeDamagePercent = 12,
    ReflectionChance = 13,
    ReflectionDamage = 14,
    HPRestorer = 15,
    ThirstRestorer = 16,
    HungerRestorer = 17,
    StaminaRestorer = 18,
    Bleed = 19,
    Ignite = 20,
    Antidote = 21,
    AcidBurn = 22,
    Posioning = 23,
}
