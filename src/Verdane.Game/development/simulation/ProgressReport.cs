/*
 * Turns the results of a test into text, one label and number per line: totals and rates first,
 * then the time for each level, then spending split into gold and gems. Write works through local
 * functions that share its builder and minutes. The end level is read from the current save and
 * not from the test, so the report has to be written while that save still holds the result.
 */
using System.Globalization;
using System.Text;

namespace Verdane.Game.Development;

/// <summary>Writes down what a progress test has found, as comma-separated lines.</summary>
public static class ProgressReport
{
    private const float SecondsPerMinute = 60;

    /// <summary>
    /// A spending type that is missing here is listed under gold, so a new one paid in gems must be
    /// added.
    /// </summary>
    private static readonly SpendingType[] PremiumSpendings =
    [
        SpendingType.energy, SpendingType.bonus, SpendingType.weaponSkin, SpendingType.basicCurrency, SpendingType.lootBox,
        SpendingType.training, SpendingType.clothesPremium, SpendingType.respawn,
    ];

    public static string Write(ProgressTestManager test)
    {
        var minutes = test.SimulatedTime / SecondsPerMinute;
        var text = new StringBuilder();
        Line("Zombies equivalent killed:", test.Levels.Sum(level => level.SimulatedKills));
        Line("Exp gained per minute:", PerMinute(test.CalculateExperienceGained()));
        Line("Gold gained per minute:", PerMinute(test.TotalGoldGain));
        Line("Gold spent", test.TotalGoldSpent);
        Line("Gems spent", test.TotalGemsSpent);
        Line("Starting Level:", test.StartingLevel);
        Line("End level:", PlayerSaveController.CurrentPlayerSave.Level);
        Line("Simulated game time:", minutes);
        foreach (var level in test.Levels)
            Line($"Time to level to {level.Level}:", MathF.Round(level.SimulatedSeconds / SecondsPerMinute, 2));
        text.AppendLine("Gold spent:");
        Spendings(arePremium: false);
        text.AppendLine("Gems spent:");
        Spendings(arePremium: true);
        return text.ToString();

        // A test without simulated time reports 0 instead of dividing by zero; 300 gold in 120
        // seconds gives 150.
        float PerMinute(int amount) => minutes > 0 ? amount / minutes : 0;

        // The invariant culture writes 1.5 with a point; a decimal comma would read as another
        // column.
        void Line(string label, float value) => text.AppendLine(CultureInfo.InvariantCulture, $"{label}, {value}");

        void Spendings(bool arePremium)
        {
            foreach (var type in Enum.GetValues<SpendingType>().Where(type => PremiumSpendings.Contains(type) == arePremium))
                Line($"On {type}", test.CurrencySpent.GetValueOrDefault(type));
        }
    }
}
