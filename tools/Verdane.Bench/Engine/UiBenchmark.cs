/*
 * Measures the processor time, allocations and quads of a UI frame, first for a fixed grid of
 * mixed widgets and then for a scrolling list. Each part builds a canvas on a host of its own, and
 * its frames go through Frame, which steps the host and then reads the quads. The list runs once
 * short and once long, so that their ratio shows what the extra rows cost.
 */
namespace Verdane.Bench;

/// <summary>What a frame of UI costs the processor, up to the quads that the window would draw.</summary>
internal sealed class UiBenchmark : IBenchmark
{
    private const int Widgets = 500;

    /// <summary>
    /// The label caught as name goes to the NameCell, through which Names.SetCell later writes the
    /// row's text.
    /// </summary>
    private static readonly Template Row = new("BenchmarkRow", root =>
    {
        root.Shows(Ui.Choice(Ui.Icon(Icons.Person), Ui.Text().Grow().As(out var name),
            Ui.Amount(Icons.Coin, Theme.Gold, Ui.Literal("120"))));
        root.Add(new NameCell(name));
    });

    public string Name => "ui";

    public void Run()
    {
        MeasureFullScreen();
        var few = ScrollingMs(rows: 100);
        var many = ScrollingMs(rows: 10_000);
        Measure.Report("scroll_100_ms", few);
        Measure.Report("scroll_10000_ms", many);
        // The second list has 100 times the rows, so a ratio near 1 means that a frame's cost
        // hardly depends on them.
        Measure.Report("scroll_ratio", many / few);
    }

    private static void MeasureFullScreen()
    {
        using var host = Measure.NewHost();
        var canvas = new SceneObject("Screen").Screen(0, Ui.Grid(20, [.. Enumerable.Range(0, Widgets).Select(Widget)]).Gap(2));
        var bar = canvas.GetInChildren<Gauge>()!;
        Inputs.Mouse.MoveTo(new Vector2(5, 700));

        Measure.WarmUp(Unchanged);
        Measure.Report("ui_ms", Measure.MedianMs(Unchanged));
        Measure.Report("alloc_bytes_per_frame", Measure.BytesPerRun(Unchanged));
        Measure.Report("draw_calls", canvas.Quads.Batches.Length);
        Measure.Report("quads", canvas.Quads.Quads.Length);

        Measure.WarmUp(Changing);
        Measure.Report("changing_ms", Measure.MedianMs(Changing));
        Measure.Report("changing_alloc_bytes_per_frame", Measure.BytesPerRun(Changing));

        void Unchanged() => Frame(host, canvas);

        void Changing()
        {
            // Only this one gauge changes, stepping from 0 to 0.99 and starting again: frame 250
            // gives 50 / 100f, which is 0.5.
            bar.Value = Time.Frame % 100 / 100f;
            Frame(host, canvas);
        }
    }

    private static Component Widget(int index) => (index % 5) switch
    {
        0 => Ui.Button(Ui.Literal($"Go {index}")).Pad(2).Height(24),
        1 => Ui.Text(Ui.Literal($"No. {index}")),
        2 => Ui.Bar(Theme.Health),
        3 => Ui.Switch().Height(24),
        _ => Ui.IconButton(Icons.Star, size: 24),
    };

    private static double ScrollingMs(int rows)
    {
        using var host = Measure.NewHost();
        var canvas = new SceneObject("Screen").Screen(0, Ui.Page(Ui.List(Row).As(out var list)));
        list.Reload(new Names(rows));
        Measure.WarmUp(Scroll);
        Measure.Report($"scroll_{rows}_alloc_bytes_per_frame", Measure.BytesPerRun(Scroll));
        return Measure.MedianMs(Scroll, runs: 2000);

        void Scroll()
        {
            // The lower bound of 1 keeps the bounce's range above zero when the list has nowhere
            // to travel.
            list.Scroll = Scalar.Bounce(Time.Frame * 25, MathF.Max(1, list.Travel));
            Frame(host, canvas);
        }
    }

    private static void Frame(EngineHost host, UiCanvas canvas)
    {
        host.Step(Measure.Frame);
        // No window draws here, so reading the quads brings their making into the measured work.
        _ = canvas.Quads;
    }

    private sealed class NameCell(Label label) : Component, IListCell
    {
        public Label Label => label;

        public int Index { get; set; }
    }

    private sealed class Names(int count) : IListSource
    {
        /// <summary>
        /// Made up front, so that SetCell builds no string while scrolling is measured. Index 7
        /// gives "Survivor 00007".
        /// </summary>
        private readonly string[] names = [.. Enumerable.Range(0, count).Select(index => $"Survivor {index:00000}")];

        public int GetItemCount() => count;

        public void SetCell(IListCell cell, int index) => ((NameCell)cell).Label.Text = names[index];
    }
}
