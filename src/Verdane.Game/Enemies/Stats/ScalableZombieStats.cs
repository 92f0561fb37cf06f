/*
 * Works out an enemy's health, damage and regeneration for a level from base values and two
 * curves. The curves are built from formulas on first use and then kept. GetZombieStatsDataByLevel
 * puts the full set together and may soften health and damage below level 10, while GetHealth and
 * GetZombieDamage return the plain curve values, cut to whole numbers. The two can therefore
 * differ for the same low level.
 */
namespace Verdane.Game.Enemies;

/// <summary>How one kind of enemy grows with its level, and what it pays.</summary>
public sealed class ScalableZombieStats : DataAsset
{
    private const int LevelToWeakenFunctionTurnedOff = 10;
    private const double MinimumDamageInWeakenFunction = 5;
    private const double MinimumValueThatHpCanBeReduced = 0.5;

    internal int maxHp;
    internal bool regeneratesHp;
    internal Curve? hpRegenCurve;
    internal float regenPerSec;
    internal float regenDelay;
    internal float headshotMultiplier = 1;

    /// <summary>Attacks a second.</summary>
    internal float attackSpeed = 1;
    internal float walkingSpeed;
    internal float runningSpeed;
    internal float attackDamage;

    /// <summary>The share of the reward, by how far the levels of player and enemy are apart.</summary>
    internal Curve rewardsPenaltyCurve = Curve.Constant(1);
    [Wired] internal ScalableRewards killRewards;
    internal int NumberOfLevelsToCache = 100;
    internal double HealthA = 300;
    internal double HealthB = 0.03;
    internal double HealthC = 4;
    internal double DamageA = 100;
    internal double DamageB = 0.03;
    internal double DamageC = 4.5;
    internal bool loosenTheStartingLevels;
    internal bool loosenHpAtTheStartingLevels;
    internal bool shouldConsiderLevelDifferenceDamageBoost = true;
    internal Curve? difficultyCurveDamageBoost;
    internal bool shouldConsiderLevelDifferencePlayerDamagePenalty = true;
    internal Curve? difficultyCurveDamagePenalty;

    private Curve? cachedHealthCurve;
    private Curve? cachedAttackCurve;

    public ScalableRewards KillRewards
    {
        get => killRewards;
        set => killRewards = value;
    }

    public bool ShouldConsiderLevelDifferenceDamageBoost => shouldConsiderLevelDifferenceDamageBoost;

    public bool ShouldConsiderLevelDifferencePlayerDamagePenalty => shouldConsiderLevelDifferencePlayerDamagePenalty;

    /// <summary>
    /// Built once per instance: changing maxHp, the Health constants or NumberOfLevelsToCache after
    /// the first read has no effect on the curve. AttackCurve behaves the same way with its own
    /// inputs.
    /// </summary>
    private Curve HealthCurve => cachedHealthCurve ??= new Curve().CreateCurveFromFunction(NumberOfLevelsToCache, maxHp, MaxHealthFunction);

    private Curve AttackCurve =>
        cachedAttackCurve ??= new Curve().CreateCurveFromFunction(NumberOfLevelsToCache, attackDamage, DamageFunction);

    public int GetHealth(int level) => (int)HealthCurve.Evaluate(level);

    public int GetZombieDamage(int level) => (int)AttackCurve.Evaluate(level);

    public ZombieStatsData GetZombieStatsDataByLevel(int level)
    {
        var health = GetHealth(level);
        // Softening health takes both switches, as LoosenValueForEarlyLevels returns the value
        // untouched unless loosenTheStartingLevels is set too.
        if (loosenHpAtTheStartingLevels)
            health = (int)LoosenValueForEarlyLevels(health, level, MinimumValueThatHpCanBeReduced);

        // The curve gives an addition relative to the base: 2 a second with a curve value of 0.5
        // makes 3. Without a curve the base stands.
        var regeneration = regenPerSec + regenPerSec * (hpRegenCurve?.Evaluate(level) ?? 0);
        var damage = (float)LoosenValueForEarlyLevels(AttackCurve.Evaluate(level), level, 0);
        return new(health, regeneratesHp, regeneration, regenDelay, headshotMultiplier, attackSpeed, walkingSpeed, runningSpeed, damage);
    }

    /// <summary>Goes easy on new players: the first levels are drawn towards a small fixed value.</summary>
    public double LoosenValueForEarlyLevels(double value, int level, double minimumPerCent)
    {
        if (!loosenTheStartingLevels || level >= LevelToWeakenFunctionTurnedOff)
            return value;

        // At level 3 with no minimum, 200 becomes 0.3 * 200 + 0.7 * 5 = 63.5. Health passes a
        // minimum of 0.5, so there the same 200 gives 102.5, cut to 102 by the caller. That
        // minimum matters only below level 5, where level / 10 is smaller.
        var share = Math.Max((double)level / LevelToWeakenFunctionTurnedOff, minimumPerCent);
        return share * value + (1 - share) * MinimumDamageInWeakenFunction;
    }

    /// <summary>
    /// The result falls as the level rises, with the default constants from 0.34 at level 1 to
    /// about 0.07 at level 100, so it is not health itself. CreateCurveFromFunction combines it
    /// with maxHp.
    /// </summary>
    private double MaxHealthFunction(int level) => (HealthC + 1 / (HealthB + level / HealthA)) / 100;

    private double DamageFunction(int level) => (DamageC + 1 / (DamageB + level / DamageA)) / 100;
}
