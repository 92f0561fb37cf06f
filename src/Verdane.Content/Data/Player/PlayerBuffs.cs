/*
 * Holds the effect logic and the numbers of the timed buffs, all created once as shared objects.
 * Timed and Improvements list the logic, while the BuffData fields give type, duration and
 * strength. Buff makes a plain entry, and Ground wraps two of them so that burning ground can
 * treat large creatures differently.
 */
namespace Verdane.Content.Data;

/// <summary>The timed buffs, and the kinds of effect that buffs and improvements can have.</summary>
public static class PlayerBuffs
{
    public static readonly ListOfBuffs Timed = new()
    {
        AssetName = "TimedBuffs",
        buffsLogic =
            [new BleedOverTimeBuff(), new IgniteOverTimeBuff(), new AcidBurnOverTime(), new PoisoningChangeBuff(), new SlowOverTimeBuff()],
    };

    public static readonly ListOfImprovements Improvements = new()
    {
        AssetName = "ImprovementEffects",
        buffsLogic =
        [
            new SlowPlayerBuff(), new HpRegenPlayerBuff(), new MaxHpPlayerBuff(), new DamageReductionBuff(), new BlockChanceBuff(),
            new BlockValueBuff(), new MaxHpFlatPlayerBuff(), new HpRegenFlatPlayerBuff(), new MeleeDamageBuff(),
            new DamageReflectionChanceBuff(), new DamageReflectionDamageBuff(),
        ],
    };

    // These deal a share of the hit that starts them.
    public static readonly BuffData Bleed = Buff("Bleed", BuffType.Bleed, seconds: 4, value: 0.6f);
    public static readonly BuffData Ignite = Buff("Ignite", BuffType.Ignite, seconds: 4, value: 0.8f);
    public static readonly BuffData AcidBurn = Buff("AcidBurn", BuffType.AcidBurn, seconds: 3, value: 0.9f);

    /// <summary>
    /// Takes its strength from a range, 0.15 to 0.25, instead of one fixed value, which is why it
    /// isn't made by Buff.
    /// </summary>
    public static readonly BuffData Poison = new RandomValueBuffData
    {
        AssetName = "Poison", type = BuffType.Posioning, affectTime = 6, affectValueRange = (0.15f, 0.25f), isCumulative = false,
    };

    /// <summary>
    /// Has the same type as Poison, but a fixed value and two seconds more, so the type alone
    /// doesn't tell them apart.
    /// </summary>
    public static readonly BuffData RespawnSickness = Buff("RespawnSickness", BuffType.Posioning, seconds: 8, value: 0.12f);

    /// <summary>For burning ground, whose buffs deal a share of the victim's maximum health. Big creatures lose a smaller one.</summary>
    public static readonly BuffsApplierByUnitType Fire = Ground("Fire", BuffType.Ignite, usual: 0.6f, large: 0.08f);

    /// <inheritdoc cref="Fire"/>
    public static readonly BuffsApplierByUnitType Acid = Ground("Acid", BuffType.AcidBurn, usual: 0.25f, large: 0.04f);

    private static BuffData Buff(string name, BuffType type, float seconds, float value) =>
        new() { AssetName = name, type = type, affectTime = seconds, affectValue = value };

    /// <summary>
    /// Fire, for example, gives 0.6 by default and 0.08 to bosses and bears, for three seconds in
    /// both cases. The name yields three assets: Fire, FireOnLarge and FireBuffs.
    /// </summary>
    private static BuffsApplierByUnitType Ground(string name, BuffType type, float usual, float large)
    {
        // One object serves both overrides below, so a change to it reaches bosses and bears
        // alike.
        var onLarge = Buff($"{name}OnLarge", type, seconds: 3, large);
        return new BuffsApplierByUnitType
        {
            AssetName = $"{name}Buffs",
            buffs =
            [
                new()
                {
                    DefaultBuff = Buff(name, type, seconds: 3, usual),
                    OverridenBuffs = [new(UnitType.Boss, onLarge), new(UnitType.Bear, onLarge)],
                },
            ],
        };
    }
}
