/*
 * Turns the counts of a ProgressTestManager into lines of a label, a comma and a value. Write puts
 * the rates and totals first, then the time for each level, then spending by type, first for gold
 * and then for gems. The level reached is read from the current save and not from the test, so the
 * report has to be written while that character is still loaded.
 */
using System.Globalization;
using System.Text;

namespace Verdane.Development;

/// <summary>Writes down what a progress test has found, as comma-separated lines.</summary>
public static class ProgressReport
{
    private const string KillsText = "Zombies equivalent killed:";
    private const string ExpText = "Exp gained per minute:";
    private const string GoldText = "Gold gained per minute:";
    private const string StartLevelText = "Starting Level:";
    private const string EndLevelText = "End level:";
    private const string SimulatedTimeText = "Simulated game time:";

    private const float SecondsPerMinute = 60;

    private static readonly SpendingType[] PremiumSpendings =
    [
        SpendingType.energy, SpendingType.bonus, SpendingType.weaponSkin, SpendingType.basicCurrency, SpendingType.lootBox,
        SpendingType.training, SpendingType.clothesPremium, SpendingType.respawn,
    ];

    /// <summary>
    /// Whatever is not listed as premium counts as basic, so a new SpendingType appears under gold
    /// until it is added to the list.
    /// </summary>
    public static bool IsBasicCurrencySpending(SpendingType key) => !PremiumSpendings.Contains(key);

    public static string Write(ProgressTestManager test)
    {
        var minutes = test.SimulatedTime / SecondsPerMinute;
        var text = new StringBuilder();
        Line(KillsText, test.GetSimulatedZombieKills());
        Line(ExpText, PerMinute(test.CalculateExperienceGained()));
        Line(GoldText, PerMinute(test.TotalGoldGain));
        // Written as a whole number, whereas Line converts to float, which is exact for whole
        // numbers only up to 16,777,216.
        text.AppendLine(CultureInfo.InvariantCulture, $"Gold spent, {test.TotalGoldSpent}");
        text.AppendLine(CultureInfo.InvariantCulture, $"Gems spent, {test.TotalGemsSpent}");
        Line(StartLevelText, test.StartingLevel);
        Line(EndLevelText, PlayerSaveController.CurrentPlayerSave.Level);
        Line(SimulatedTimeText, minutes);
        foreach (var level in test.Levels)
            Line($"Time to level to {level.Level}:", MathF.Round(level.SimulatedSeconds / SecondsPerMinute, 2));
        text.AppendLine("Gold spent:");
        Spendings(areBasic: true);
        text.AppendLine("Gems spent:");
        Spendings(areBasic: false);
        return text.ToString();

        // A test that ended before any time was counted gives 0 here instead of a division by
        // zero.
        float PerMinute(int amount) => minutes > 0 ? amount / minutes : 0;

        // The invariant culture keeps the decimal sign a point; a decimal comma would split the
        // value into two columns.
        void Line(string label, float value) => text.AppendLine(CultureInfo.InvariantCulture, $"{label}, {value}");

        void Spendings(bool areBasic)
        {
            // Goes through the enum and not the dictionary, so types without spending are listed
            // with 0.
            foreach (var type in Enum.GetValues<SpendingType>().Where(type => IsBasicCurrencySpending(type) == areBasic))
                Line($"On {type}", test.CurrencySpent.GetValueOrDefault(type));
        }
    }
}
