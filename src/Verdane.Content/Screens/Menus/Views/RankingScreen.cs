/*
 * Lays out the ranking page and hands the pieces to the components that fill them at run time.
 * Build puts OwnRank in the header and stacks three lists, which List makes from a fixed number of
 * Entry rows. No rank or name is set here; the code only decides which parts start hidden and
 * which component holds which widget.
 */
namespace Verdane.Content.Screens;

/// <summary>The ranking of all players.</summary>
internal static class RankingScreen
{
    /// <summary>
    /// One gradient serves the level bars of all entries, from the info colour at 0 to the
    /// experience colour at 1.
    /// </summary>
    private static readonly Gradient Progress = new((0, Theme.Info), (1, Theme.Experience));

    /// <summary>
    /// Only the ten-row list starts visible. The hidden pair has 3 + 7 = 10 rows, and List passes
    /// its row count to Grow, so either arrangement asks for the same share of the panel.
    /// </summary>
    public static RankingManager Build() => Ui.Layers(Ui.Panel(
        Ui.Header("Menu_Ranking", OwnRank()),
        List(rows: 10).As(out var topOnly),
        List(rows: 3).Hidden().As(out var top),
        List(rows: 7).Hidden().As(out var around)).Pad(Theme.Wide).MaxWidth(820)).Named("Ranking")
        .Object.Add(new RankingManager
        {
            rankingControllerTopOnly = topOnly,
            rankingControllerTop = top,
            rankingControllerSurround = around,
        });

    /// <summary>
    /// The arrow and the change text start hidden, so the line shows just title and rank until the
    /// updater reveals them.
    /// </summary>
    public static RankInfoUpdater OwnRank() => Ui.Row(
        Ui.Text().Muted().OneLine().As(out var title),
        Ui.Strong().As(out var rank),
        Ui.Icon(Icons.ArrowUp, 14).Hidden().As(out var arrow),
        Ui.Small().OneLine().Hidden().As(out var change)).Gap(6).Object.Add(new RankInfoUpdater
        {
            rankTitle = title,
            positionInRanking = rank,
            arrow = arrow,
            positionChangeInRanking = change,
            rankLocalizationKey = "Ranking_YourRank",
            positiveRankChangeColor = Theme.Good,
            negativeRankChangeColor = Theme.Danger,
        });

    /// <summary>
    /// The rows are built up front, not on demand, so a list can't show more than its row count.
    /// Rows and empty note start hidden, which leaves the spinner as the first thing seen.
    /// </summary>
    private static RankingController List(int rows) => Ui.Layers(
        Ui.Column([.. Enumerable.Range(0, rows).Select(_ => Entry())]).Gap(4).Hidden().As(out var panel),
        Ui.EmptyNote(Icons.Trophy, "Ranking_Empty").Hidden().As(out var empty),
        Ui.Icon(Icons.Refresh, 36).Colored(Theme.Muted).Floating().As(out var spinner)).Grow(rows)
        .Object.Add(new RankingController { rankingPanel = panel.Object, emptyNote = empty.Object, loadingCircle = spinner });

    private static RankingEntry Entry() => Ui.Row(
        Ui.Strong().RightAligned().Width(56).As(out var position),
        Ui.Strong().Untrusted().Grow().As(out var nickname),
        Ui.Strong().As(out var level),
        Ui.Bar(Theme.Experience, 6).Width(140).As(out var bar)).Pad(12, 0).Height(38).Filled(Theme.Card).Object.Add(new RankingEntry
        {
            position = position,
            nickname = nickname,
            level = level,
            levelSlider = bar,
            levelSliderGradient = Progress,
            blue = new TextLook("OwnRank") { Face = Theme.Info },
        });
}
