using Verdane.Game.Development;

namespace Verdane.Content.Development;

/// <summary>Makes play pay faster.</summary>
internal static class BonusPage
{
    public static void Add(DevPanel panel)
    {
        var bonuses = panel.Root.Add(new DevBonusTools { dailyReward = DailyRewards.Configuration });
        panel.Page("Rewards", Icons.Gift, Ui.Tools(
            "More of everything",
            Ui.Text(Ui.Literal("Experience, gold, loot and ammunition grow by the chosen factor. So does time: every 20 minutes are a day.")).Muted(),
            Ui.Commands([.. new[] { 1, 5, 20, 60 }.Select(factor => Ui.Command($"+{factor}00%", () => bonuses.GivePhatBuffs(factor)))]),
            Ui.Row(
                Ui.Readout(out bonuses.progressText).Grow(),
                Ui.Readout(out bonuses.timeText).Grow(),
                Ui.Command("Stop", bonuses.ClearPhatBuffs).Width(64))));
    }
}
