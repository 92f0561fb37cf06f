/*
 * Builds the Spending page around a DevGraphDisplay and supplies the template for its bars. The
 * layout calls fill the wired fields of the graph through out arguments, and With then attaches
 * the graph to the finished layout. The buttons only choose which of its three graphs to draw.
 */
namespace Verdane.Development;

/// <summary>A graph of where the character's money went.</summary>
internal static class SpendingPage
{
    /// <summary>
    /// Becomes the height of the bars' holder, to which DevGraphDisplay scales the largest amount.
    /// </summary>
    private const float BarHeight = 220;
    private const float ReadingWidth = 326;

    private static readonly Template Bar = new("Spending bar", root =>
    {
        var bar = new DevGraphBar();
        // Only the width is fixed here, since DisplayBar sets the height later. The labels are
        // docked to the bar and so move with its ends.
        root.Shows(Ui.Box(Theme.Accent).Width(58).Part(out bar.barRectTransform).Holding(
            Ui.Small().OneLine().Centered().Sized(58, 18).Docked(Dock.Top, -19).As(out bar.percentageText),
            Ui.Small().OneLine().Centered().Sized(58, 18).Docked(Dock.Bottom, -19).As(out bar.description)));
        // DevGraphDisplay asks each new bar for this component through Require.
        root.Add(bar);
    });

    public static void Add(DevPanel panel)
    {
        var graph = new DevGraphDisplay { singleBarPrefab = Bar };
        panel.Page("Spending", Icons.Chart, Ui.Tools(
            "Spent",
            Ui.Grid(3,
                Ui.Command("Gold", graph.DisplayCurrencyBasicSpendingGraph),
                Ui.Command("Gems", graph.DisplayCurrencyPremiumSpendingGraph),
                Ui.Command("Both", graph.DisplayCurrencyPremiumAndBasicSpendingGraph)).Gap(6),
            Ui.Readout(out graph.header),
            Ui.Row(Ui.Readout(out graph.maxValueText).Grow(), Ui.Readout(out graph.purchasedCurrencyPremiumText)),
            Ui.Well(Ui.Row().Named("Bars").Gap(6).Across(Align.End).Height(BarHeight).Part(out graph.barsHolder)
                .Holding(Ui.Box(Theme.Info).Named("Reading").Sized(ReadingWidth, 1).Docked(Dock.BottomLeft, 0)
                    .Part(out graph.selectedLineHolder)
                    .Holding(Ui.Small().Colored(Theme.Info).Docked(Dock.BottomRight, 2).As(out graph.selectedLineValueText))))
                .Pad(10, 22).With(graph)));
    }
}
