/*
 * Builds the panel with the survivor's level, experience and three stats that skill points can
 * raise. It comes either in a modal of its own or as a column inside another page. The panel
 * controller is created first, and building the layout fills its label fields and its list of
 * stats, so both are complete when the controller is attached.
 */
namespace Verdane.Content.Screens;

/// <summary>The character's level and stats.</summary>
internal static class StatsScreen
{
    public static LayerLayout Build(Action close) => Ui.Modal(Panel(Ui.Button("Menu_Back").OnEscape().OnClick(close))).Named("Stats");

    /// <summary>
    /// The widgets in below go under the skill points in the same column; the modal passes its back
    /// button, the survivor page a spacer and its edit button.
    /// </summary>
    public static StackLayout Panel(params Component[] below)
    {
        var panel = new PlayerStatPanelController();
        return Ui.Panel(
        [
            Ui.Header("Stats_Title", RankingScreen.OwnRank()),
            Ui.Row(panel.level = Ui.Heading().Grow(), panel.experienceProgress = Ui.Strong().Muted()),
            panel.levelProgress = Ui.Bar(Theme.Experience),
            Ui.Grid(
                3,
                Stat(panel, SkillPointType.MaxHp, Icons.Health),
                Stat(panel, SkillPointType.HpRegen, Icons.Medkit, "/s"),
                Stat(panel, SkillPointType.MovementSpeed, Icons.Run, "%")),
            Ui.Stat("Stats_SkillPoints", panel.availableSkillPoints = Ui.Strong().Colored(Theme.Accent), Icons.Skills),
            .. below,
        ]).Pad(20).Gap(12).Width(480).With(panel);
    }

    /// <summary>Says what it costs.</summary>
    private static Button Raise(SkillPointType type) => Ui.Pressable(
        new Button(),
        ButtonStyle.Normal,
        Ui.Icon(Icons.Plus, 14),
        Ui.Icon(Icons.Skills, 16).Colored(Theme.Accent),
        Ui.Strong(Ui.Literal("1")).Colored(Theme.Accent)).Named($"Raise{type}").Tooltip("Stats_Raise").Pad(9, 0).Gap(5).Height(34);

    /// <summary>
    /// Adds the stat to panel.stats as a side effect, so the list follows the order of the calls in
    /// the grid. The caption key comes from the enum name: MaxHp reads Stats_MaxHp.
    /// </summary>
    private static StackLayout Stat(PlayerStatPanelController panel, SkillPointType type, Sprite icon, string unit = "")
    {
        var stat = new StatController { statType = type, unit = unit, upgradeStrategy = PlayerBalance.Stats };
        panel.stats.Add(stat);
        return Ui.Card(
            Ui.Row(Ui.Icon(icon, 16).Colored(Theme.Muted), Ui.Small($"Stats_{type}").OneLine().Grow()).Gap(6),
            Ui.Row(Ui.Strong().Grow().As(out stat.statLevel), Raise(type).OnClick(stat.Raise).As(out stat.raiseButton))).Pad(10).Gap(4).With(stat);
    }
}
