namespace Verdane.Game.Player;

/// <summary>Turns a stat's points and the character's level into maximum health, regeneration and movement speed.</summary>
public sealed class PlayerStatUpgradeStrategy : DataAsset
{
    internal int hpBase = 100;
    internal int hpRegenBase = 1;
    internal int maximumStatLevelHpMax = 100;
    internal int maximumStatLevelHpRegen = 100;
    internal int maximumStatLevelMovementSpeed = 20;
    internal float speedScaling = 5;

    // How far a stat point and a level each move along the curves.
    internal float strengthOfSkillPoint = 0.2f;
    internal float strengthOfLevelPoint = 0.8f;

    // The terms of the growth rate.
    internal double a = 140;
    internal double b = 0.03;
    internal double c = 2;

    private Curve HealthCurve => field ??= new Curve().CreateCurveFromFunction(maximumStatLevelHpMax, hpBase, HealthFunction);

    private Curve HpRegenCurve => field ??= new Curve().CreateCurveFromFunction(maximumStatLevelHpRegen, hpRegenBase, HealthFunction);

    public static int CalculateTotalStatAtLevel(int level, int baseValue, Func<int, double> rate) =>
        (int)Math.Round(Enumerable.Range(1, level).Aggregate((double)baseValue, (value, step) => value + value * rate(step)));

    public static int NextStatGain(int level, int baseValue, Func<int, double> rate) =>
        (int)(rate(level + 1) * CalculateTotalStatAtLevel(level, baseValue, rate));

    /// <summary>The share by which a stat grows at a step.</summary>
    public double HealthFunction(int step) => (c + 1 / (b + step / a)) / 100;

    public float CalculateCurrStatsValue(int statLevel, SkillPointType stat) =>
        CalculateStatValue(statLevel, PlayerSaveController.CurrentPlayerSave.Level, stat);

    public float CalculateStatValue(int statLevel, int playerLevel, SkillPointType stat)
    {
        var step = strengthOfSkillPoint * statLevel + strengthOfLevelPoint * playerLevel;
        return stat switch
        {
            SkillPointType.MaxHp => (int)HealthCurve.Evaluate(step),
            SkillPointType.HpRegen => HpRegen(strengthOfLevelPoint * playerLevel, step),
            SkillPointType.MovementSpeed => speedScaling * statLevel,
            _ => Unexpected(),
        };
    }

    public int MaxStatLevel(SkillPointType stat) => stat switch
    {
        SkillPointType.MaxHp => maximumStatLevelHpMax,
        SkillPointType.HpRegen => maximumStatLevelHpRegen,
        SkillPointType.MovementSpeed => maximumStatLevelMovementSpeed,
        _ => Unexpected(),
    };

    /// <summary>What the next point would add.</summary>
    public int GetStatScalling(int statLevel, SkillPointType stat) => stat switch
    {
        SkillPointType.MaxHp => NextStatGain(statLevel, hpBase, HealthFunction),
        SkillPointType.HpRegen => NextStatGain(statLevel, hpRegenBase, HealthFunction),
        SkillPointType.MovementSpeed => (int)speedScaling,
        _ => Unexpected(),
    };

    public bool UpgradeStat(SkillPointType stat) => PlayerSaveController.CurrentPlayerSave.Skills.UseSkillPoint(stat);

    /// <summary>Levels add whole numbers. The points count to the last fraction, or most of them would change nothing.</summary>
    private float HpRegen(float stepFromLevel, float step)
    {
        var fromLevel = HpRegenCurve.Evaluate(stepFromLevel);
        return (int)fromLevel + HpRegenCurve.Evaluate(step) - fromLevel;
    }

    private int Unexpected()
    {
        Log.Error("Unexpected stat encountered", this);
        return 0;
    }
}
