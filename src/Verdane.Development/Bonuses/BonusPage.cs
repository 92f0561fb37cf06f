/*
 * Builds the rewards page, with buttons that raise what play gives and a test that measures
 * progress. Both tools get their text fields and slider from the controls made here, through out
 * arguments, so building the page is also what wires them up.
 */
namespace Verdane.Development;

/// <summary>Makes play pay faster.</summary>
internal static class BonusPage
{
    /// <summary>
    /// Each factor becomes one button, which fill the four columns of the grid. The buttons add to
    /// the bonus, as their plus sign says.
    /// </summary>
    private static readonly int[] Factors = [1, 5, 20, 60];

    public static void Add(DevPanel panel)
    {
        var bonuses = panel.Root.Add(new DevBonusTools { dailyReward = DailyRewards.Configuration });
        // Gets its balance data now, but its controls only while the page below is built.
        var test = new InGameProgressTest { zombieStats = EnemyBalance.Basic, dailyRewardConfiguration = DailyRewards.Configuration };
        panel.Page(
            "Rewards",
            Icons.Gift,
            Ui.Tools(
                "More of everything",
                Ui.Small(Ui.Literal("Experience, gold, loot and ammunition grow by so much. Days pass faster too, each with its reward.")),
                Ui.Grid(4, [.. Factors.Select(factor => Ui.Command($"+{factor}x", () => bonuses.GivePhatBuffs(factor)))]).Gap(6),
                Ui.Row(
                    Ui.Readout(out bonuses.progressText).Grow(),
                    Ui.Readout(out bonuses.timeText).Grow(),
                    Ui.Command("Stop", bonuses.ClearPhatBuffs).Named("Stop the bonuses").Width(64))),
            Ui.Tools(
                "Progress test",
                Ui.Small(Ui.Literal("Play on while it runs. So many kills make a level, and the report says how long each would take.")),
                Ui.Slider(1, 50, wholeNumbers: true).Named("KillsPerLevel").As(out test.zombiesPerLevelSlider)
                    .Do(slider => slider.Value = 10),
                Ui.Readout(out var kills),
                Ui.Grid(3,
                    Ui.Command("Start", test.StartTest),
                    Ui.Command("Pause", test.PauseTest),
                    Ui.Command("End", test.EndTest)).Gap(6),
                Ui.Row(
                    Ui.Readout(out test.timeCounterText).Grow(),
                    Ui.Readout(out test.timeCouunterSimulatedText).Grow(),
                    Ui.Readout(out test.progressMultiplier)),
                Ui.Readout(out test.testConclusionText)))
            .With(new TextSetterWithSliderValue { slider = test.zombiesPerLevelSlider, textToSet = kills, suffix = " kills a level" });
        // Added last, when the slider and readouts have been assigned, so the component doesn't
        // join the panel with those fields empty.
        panel.Root.Add(test);
    }
}
