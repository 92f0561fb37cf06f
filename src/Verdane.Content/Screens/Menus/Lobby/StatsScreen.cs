namespace Verdane.Content.Screens;

/// <summary>The character's level and stats.</summary>
internal static class StatsScreen
{
    public static LayerLayout Build(Action close) => Ui.Modal(Panel(Ui.Button("Menu_Back").OnEscape().OnClick(close))).Named("Stats");

    public static StackLayout Panel(params Component[] below)
    {
        var panel = new PlayerStatPanelController();
        return Ui.Panel(
        [
            Ui.Header("Stats_Title", RankingScreen.OwnRank()),
            Ui.Row(panel.level = Ui.Heading().Grow(), panel.experienceProgress = Ui.Strong().Muted()),
            panel.levelProgress = Ui.Bar(Theme.Experience),
            Ui.Card(
                Stat(panel, SkillPointType.MaxHp, Icons.Health),
                Stat(panel, SkillPointType.HpRegen, Icons.Medkit),
                Ui.Stat("Stats_SkillPoints", panel.availableSkillPoints = Ui.Strong().Colored(Theme.Accent), Icons.Skills)),
            .. below,
        ]).Pad(20).Gap(12).Width(480).With(panel);
    }

    private static StackLayout Stat(PlayerStatPanelController panel, SkillPointType type, Sprite icon)
    {
        var row = Ui.Stat($"Stats_{type}", Ui.Strong().As(out var level), icon);
        panel.stats.Add(row.Object.Add(new StatController { statType = type, statLevel = level, upgradeStrategy = PlayerBalance.Stats }));
        return row;
    }
}
