/*
 * Builds two tables indexed by level, the experience of each level and the running total, and
 * answers questions about level progress from them. The first read finds the tables empty and
 * loads the kills curve, after which CacheCurve fills both. A level's need is the enemy experience
 * curve times the kills curve at that level. Progress can also be packed into one float, with the
 * level as the whole part and the share of its experience as the fraction.
 */
using System.Text.Json;

namespace Verdane.Game.Combat;

/// <summary>The experience that each level takes: what a kill gives at that level, times the kills the level should take.</summary>
public static class LevelFunction
{
    private const int LastLevel = 99;

    private static PlayerProgressionCurve levelCurve = new();
    private static int[] expPerLvl = [];
    private static int[] expCurve = [];

    private static int MaxLevel => ProjectPredefinedValuesController.Instance.Data.maxLevel;

    private static PlayerCharacterSave Character => PlayerSaveController.CurrentPlayerSave;

    public static int GetExpForLevel(int level) => Read(ref expPerLvl, level);

    /// <summary>Rounded by itself, so not quite the sum of the levels up to it.</summary>
    public static int GetTotalExpForLevel(int level) => Read(ref expCurve, level);

    /// <summary>Takes a completed level's experience off. At the highest level it stops the experience at a full bar.</summary>
    public static bool CheckLevelUp(int level, ref int exp)
    {
        var need = GetExpForLevel(level);
        // One call completes at most one level. With a need of 100, an exp of 130 below the
        // highest level leaves 30 and returns true, so a caller must ask again with the next
        // level.
        if (level >= MaxLevel || exp < need)
        {
            exp = Math.Min(exp, need);
            return false;
        }

        exp -= need;
        return true;
    }

    public static float ConvertLevelAndExpToOneVariable(int level, int exp) => level + GetLevelPercentage(level, exp);

    /// <summary>
    /// Level 7 with half its experience packs to 7.5, which unpacks to level 7 and half of that
    /// level's need. A full bar at the highest level packs to MaxLevel + 1, and the first case
    /// keeps that from being read as one level more.
    /// </summary>
    public static (int Level, int Experience) ConvertLevelFromOneVariable(float packed) =>
        packed > MaxLevel ? (MaxLevel, GetExpForLevel(MaxLevel)) : ((int)packed, GetExpFromPercentage((int)packed, packed % 1));

    public static int GetExpFromPercentage(int level, float fraction) => Scalar.Round(GetExpForLevel(level) * fraction);

    public static float GetLevelPercentage(int level, float exp) => exp / GetExpForLevel(level);

    public static bool IsMaxLevelAndExp() => Character.Level >= MaxLevel && Character.Experience == GetExpForLevel(Character.Level);

    public static float GetCurrentCharacterLevelPercentage() => GetLevelPercentage(Character.Level, Character.Experience);

    public static void LoadCurves() => LoadCurves(RemoteConfigController.Instance.GetPlayerLevelFunctionString());

    /// <summary>A configuration without the curve falls back on the authored one.</summary>
    public static void LoadCurves(string json)
    {
        levelCurve = JsonSerializer.Deserialize<PlayerProgressionCurve>(json) is { progressionKeys.Length: > 0 } remote
            ? remote
            : GlobalSettings.balancePredefinedData.playerProgressionCurve.LevelCurve;
        // The keys are only text until this call, so it must come before CacheCurve evaluates the
        // curve.
        levelCurve.CreateCurveFromKeys();
        CacheCurve();
    }

    public static void CacheCurve()
    {
        var enemyExpCurve = new Curve().CreateCurveFromFunction(
            LastLevel + 1, GlobalSettings.balancePredefinedData.experienceRewardBaseValue, ScalableRewards.ExperienceRewardFunction);

        expPerLvl = new int[LastLevel + 1];
        expCurve = new int[LastLevel + 1];
        var total = 0f;
        for (var level = 1; level <= LastLevel; level++)
        {
            var need = enemyExpCurve.Evaluate(level) * levelCurve.Evaluate(level);
            total += need;
            // At least 1, because GetLevelPercentage divides by this. The total adds up the needs
            // before rounding.
            expPerLvl[level] = Math.Max(1, ((int)need).RoundToLogicalInt(roundUp: true));
            expCurve[level] = ((int)total).RoundToLogicalInt(roundUp: true);
        }
    }

    private static int Read(ref int[] table, int level)
    {
        if (table.Length == 0)
            LoadCurves();
        // Levels beyond the table take its nearest end: 0 reads level 1, and 150 reads level 99.
        return table[Scalar.Clamp(level, 1, LastLevel)];
    }
}
