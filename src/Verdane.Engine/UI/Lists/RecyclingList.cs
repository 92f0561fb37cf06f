namespace Verdane.Engine.UI;

/// <summary>A scrolling list or grid of any length that keeps only the cells in view, and reuses them as it moves.</summary>
public class RecyclingList : ScrollView
{
    private const float MostPreferredRows = 5;

    /// <summary>How much of a cell may be missing from a row that still takes it. The bar of a grid takes about that much.</summary>
    private const float MissingShare = 0.2f;

    private readonly List<Cell> cells = [];
    private readonly Stack<Cell> spare = [];
    private readonly List<IListCell> shown = [];
    private int count;
    private int columns = 1;
    private Vector2 cellSize;
    private int? reloadAskedOnFrame;
    private Action? afterReload;

    /// <summary>What a cell is made from. Its root has an <see cref="IListCell"/>, and the tallest in view sizes them all.</summary>
    public Template CellTemplate { get; set; } = null!;

    /// <summary>Puts as many cells in a row as fit, instead of one across the whole width.</summary>
    public bool IsGrid { get; set; }

    /// <summary>Gives each row its own height, for a short list of wrapping texts. Every row then has a cell, in view or not.</summary>
    public bool FitsEachRow { get; set; }

    public float Gap { get; set; }

    public IListSource? Source { get; private set; }

    /// <summary>The cells that show items now, in the order of their items.</summary>
    public IReadOnlyList<IListCell> Cells => shown;

    /// <summary>Counts and fills the items again on a later frame, and then calls back. A newer request replaces an older one.</summary>
    public void Reload(IListSource? source = null, Action? whenFilled = null) =>
        (Source, afterReload, reloadAskedOnFrame) = (source ?? Source, whenFilled, Time.Frame);

    /// <summary>Scrolls just far enough to show an item, in a list whose rows are equally high.</summary>
    public void Reveal(int index) => Reveal(CornerOf(index).Y, cellSize.Y);

    protected override float ContentWidth(List<UiRect> children) => IsGrid ? 4 * (cellSize.X + Gap) : 0;

    protected override float ContentHeight(List<UiRect> children, float width) =>
        FitsEachRow ? HeightOfRows(width) : MostPreferredRows * (cellSize.Y + Gap);

    protected override float FullHeight(Vector2 window)
    {
        var sample = cells.Count > 0 ? cells[0] : spare.TryPeek(out var idle) ? idle : null;
        if (sample is not null)
        {
            var natural = IsGrid ? MathF.Max(1, sample.Rect.PreferredWidth) : window.X;
            columns = Math.Max(1, (int)((window.X + Gap) / (natural + Gap) + (IsGrid ? MissingShare : 0)));

            // The cells of a grid swell or shrink a little, in proportion, to fill the row.
            var width = (window.X + Gap) / columns - Gap;
            var tallest = sample.Rect.PreferredHeight(natural);
            foreach (var cell in cells)
                tallest = MathF.Max(tallest, cell.Rect.PreferredHeight(natural));

            cellSize = new Vector2(width, MathF.Max(1, tallest * (IsGrid ? width / natural : 1)));
        }

        return FitsEachRow ? HeightOfRows(window.X) : (count + columns - 1) / columns * (cellSize.Y + Gap) - Gap;
    }

    protected override void Arrange(List<UiRect> children)
    {
        base.Arrange(children);
        if (reloadAskedOnFrame is null)
            ShowVisibleItems();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (reloadAskedOnFrame < Time.Frame)
            ReloadNow();
        else if (reloadAskedOnFrame is null)
            ShowVisibleItems();
    }

    private void ReloadNow()
    {
        var callback = afterReload;
        (reloadAskedOnFrame, afterReload, count) = (null, null, Source?.GetItemCount() ?? 0);
        foreach (var cell in cells)
            cell.Item = -1;

        if (cells.Count == 0 && spare.Count == 0)
            spare.Push(MakeCell());

        Rect.RequestLayout();
        Rect.LayOutNow();
        callback?.Invoke();
    }

    private void ShowVisibleItems()
    {
        if (Source is null || cellSize.Y <= 0)
            return;

        var (first, end) = WantedItems(Math.Min(count, Source.GetItemCount()));
        for (var i = cells.Count - 1; i >= 0; i--)
        {
            if (cells[i].Item < first || cells[i].Item >= end)
            {
                spare.Push(cells[i]);
                cells.RemoveAt(i);
            }
        }

        shown.Clear();
        for (var index = first; index < end; index++)
        {
            if (index - first == cells.Count || cells[index - first].Item != index)
            {
                // Listed before it is filled: one that cannot be filled would otherwise be made anew in each frame.
                var cell = TakeCell(index);
                cells.Insert(index - first, cell);
                Source.SetCell(cell.Face, index);
            }

            shown.Add(cells[index - first].Face);
        }

        foreach (var cell in spare)
            cell.Rect.Object.SetActive(false);

        PlaceCells();
    }

    private (int First, int End) WantedItems(int available)
    {
        // A row to spare on each side gives the focus somewhere to move to.
        var rowHeight = cellSize.Y + Gap;
        var first = Math.Max(0, (int)(Scroll / rowHeight) - 1) * columns;
        var end = ((int)((Scroll + Room.Y) / rowHeight) + 2) * columns;
        return FitsEachRow ? (0, available) : (first, Math.Min(available, end));
    }

    private void PlaceCells()
    {
        float top = 0;
        foreach (var cell in cells)
        {
            var height = IsGrid ? cellSize.Y : cell.Rect.PreferredHeight(cellSize.X);
            if (FitsEachRow ? height != cell.Rect.Height : height > cellSize.Y)
                Rect.RequestLayout();

            cell.Rect.Place(FitsEachRow ? new Vector2(0, top) : CornerOf(cell.Item), FitsEachRow ? cellSize with { Y = height } : cellSize);
            top += height + Gap;
        }
    }

    private float HeightOfRows(float width)
    {
        float total = 0;
        foreach (var cell in cells)
            total += cell.Rect.PreferredHeight(width) + Gap;

        return MathF.Max(0, total - Gap);
    }

    private Cell TakeCell(int index)
    {
        var cell = spare.Count > 0 ? spare.Pop() : MakeCell();
        cell.Item = cell.Face.Index = index;
        cell.Rect.Object.SetActive(true);
        return cell;
    }

    private Cell MakeCell()
    {
        var made = CellTemplate.Instantiate(Content.Object);
        var rect = UiRect.Of(made);
        rect.Sizing = rect.Sizing with { Floats = true, FitsWidth = false, FitsHeight = false };
        return new Cell(rect, made.Require<IListCell>());
    }

    private Vector2 CornerOf(int index) => new Vector2(index % columns, index / columns) * (cellSize + new Vector2(Gap));

    private sealed record Cell(UiRect Rect, IListCell Face)
    {
        public int Item { get; set; } = -1;
    }
}
