/*
 * Prints balance figures for the basic zombie stats. Gold is random, so LogGold samples it at a
 * few levels and reports each in a line, while damage and health are looked up for every cached
 * level and logged as one table.
 */
namespace Verdane.Development;

/// <summary>Writes into the log what a common zombie pays, deals and takes at each level.</summary>
internal static class EnemyTables
{
    private const int Kills = 1500;

    private static readonly int[] SampledLevels = [1, 5, 10, 20, 50];

    private static ScalableZombieStats Stats => EnemyBalance.Basic;

    /// <summary>
    /// Starts at 0, so the last level is one below the number cached.
    /// </summary>
    private static IEnumerable<int> Levels => Enumerable.Range(0, Stats.NumberOfLevelsToCache);

    /// <summary>Draws the gold of many kills, since a single one varies.</summary>
    public static void LogGold()
    {
        foreach (var level in SampledLevels)
        {
            // ToList fixes the draws. Without it, the count, sum, average and maximum would each
            // roll new kills.
            var drops = Enumerable.Range(0, Kills).Select(_ => Stats.KillRewards.GetIntegerGoldReward(level)).ToList();
            // The cast avoids whole-number division: 450 paying kills of 1500 give 0.3, not 0.
            var chance = (float)drops.Count(gold => gold > 0) / Kills;
            DevReport.Say(
                $"Gold from {Kills} zombies with {level}lvl: {drops.Sum()}, avg {drops.Average():0.##}, "
                + $"max drop: {drops.Max()}, overall chance: {chance}");
        }
    }

    public static void LogDamage() =>
        LogTable("Level|DamagePerAttack", level => Stats.GetZombieStatsDataByLevel(level).attackDamage);

    public static void LogHealth() => LogTable("Level|Enemy Health", level => Stats.GetHealth(level));

    private static void LogTable(string heading, Func<int, float> value)
    {
        Log.Info(heading + string.Concat(Levels.Select(level => $"\n{level}|{value(level)}")));
        DevReport.Say("The table is in the log.");
    }
}
