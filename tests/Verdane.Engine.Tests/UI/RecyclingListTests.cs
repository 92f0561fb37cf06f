/*
 * Checks a list that shows many items with few cells. The test class is itself the source: the
 * list asks it for count and has it fill each cell, with heights from heightOf and a click handler
 * that stores the index in clicked. A test sets these fields first, then calls MakeList and
 * Reload, and the cells appear in the next Step.
 */
namespace Verdane.Engine.Tests.UI;

public class RecyclingListTests : UiTest, IListSource
{
    private static readonly Template RowTemplate = new("Row", root => root.Add(new Row()).Rect.Size = new Vector2(90, 20));

    private int count = 10_000;
    private int clicked = -1;
    private Func<int, float> heightOf = _ => 20;

    int IListSource.GetItemCount() => count;

    void IListSource.SetCell(IListCell cell, int index)
    {
        var row = (Row)cell;
        row.Rect.Sizing = row.Rect.Sizing with { Height = heightOf(index) };
        // Cells are reused for other items. Without this, the handlers of earlier items would stay
        // and run as well.
        row.Clicked.Clear();
        row.Clicked.Add(() => clicked = index);
    }

    [Theory]
    [InlineData(false, 9_999)]
    [InlineData(true, 9_998)]
    public void AFewCellsShowAnyPartOfALongList(bool isGrid, int bottomLeftItem)
    {
        var list = MakeList(isGrid);
        var cellsWhenCalledBack = 0;
        list.Reload(this, () => cellsWhenCalledBack = list.Cells.Count);
        Assert.Empty(list.Cells);
        Step();
        // The view is 100 high and rows are 20, so 5 rows fill it, or 10 cells in a grid of two
        // columns. The upper bound leaves a few to spare.
        Assert.InRange(cellsWhenCalledBack, 5, 16);

        // Fraction 0 is the end of the list. Its last grid row holds 9,998 and 9,999, so the left
        // cell differs from that of a plain list.
        list.Fraction = 0;
        Stroke(list.Rect.ToScreen(new Vector2(0.1f, 0.05f)));
        Assert.Equal(bottomLeftItem, clicked);
        Assert.InRange(list.Content.Object.Children.Length, 5, 16);

        // Shrinks the list while it is scrolled to its end, so the scroll has to come back to 0.
        count = 2;
        list.Reload();
        Step();
        Assert.Equal([0, 1], list.Cells.Select(cell => cell.Index));
        Assert.Equal(0, list.Scroll);
    }

    /// <summary>The bar of a longer grid takes some of its width, which must not make its cells larger and fewer.</summary>
    [Fact]
    public void AGridKeepsItsColumnsWhenItsBarAppears()
    {
        var list = MakeList(isGrid: true);
        list.Rect.Size = new Vector2(170, 100);
        list.Reload(this);
        Step();
        // Two columns share 170 units. A single column would be wider.
        Assert.Equal(85, ((Row)list.Cells[0]).Rect.Width);
    }

    [Fact]
    public void DraggingScrollsWithoutClickingAndTheFocusScrollsToo()
    {
        var list = MakeList();
        list.Reload(this);
        Step();
        // Thirteen presses: the first shows the focus on row 0 and the other twelve move it to row
        // 12. That row ends at 13 * 20 = 260, so a view of 100 has to scroll by 160.
        for (var press = 0; press <= 12; press++)
            Hit(Key.Down);

        Assert.Equal(12, ((Row)Focus.Current!).Index);
        Assert.Equal(13 * 20 - 100, list.Scroll, 0.1f);

        Stroke(MiddleOf(list), MiddleOf(list) + new Vector2(0, 30), MiddleOf(list) + new Vector2(0, 70));
        // The drag covers 70 pixels, which is 35 units in this window. From 160 that gives at most
        // 195, and 180 allows for what is lost before the drag begins.
        Assert.True(list.Scroll >= 180);
        Assert.Equal(-1, clicked);
    }

    [Theory]
    [InlineData(false, new[] { 60f, 60, 60 })]
    [InlineData(true, new[] { 20f, 40, 60 })]
    public void RowsAreHighEnoughForWhatTheyAreFilledWith(bool fitsEachRow, float[] heights)
    {
        (count, heightOf) = (3, index => 20 * (index + 1));
        var list = MakeList();
        list.FitsEachRow = fitsEachRow;
        list.Reload(this);
        Step();
        Assert.Equal(heights, list.Cells.Select(cell => ((Row)cell).Rect.Height));
        Assert.Equal(heights.Sum() - 100, list.Travel);
    }

    [Fact]
    public void ARowThatCannotBeFilledCostsNeitherTheOthersNorMoreCells()
    {
        (count, heightOf) = (4, index => index == 1 ? throw new InvalidOperationException("Bad row") : 20);
        var list = MakeList();
        list.Reload(this);
        // Many steps, to show that the bad row is not tried and logged again in each frame, nor
        // given a new cell.
        Step(10);

        Assert.Equal([0, 1, 2, 3], list.Cells.Select(cell => cell.Index));
        Assert.Equal(4, list.Content.Object.Children.Length);
        Assert.Single(Logged.Take(LogLevel.Error, "Bad row"));
    }

    private RecyclingList MakeList(bool isGrid = false)
    {
        var list = Make(new RecyclingList { CellTemplate = RowTemplate, IsGrid = isGrid }, width: 200, height: 100);
        list.Object.Add(new UiMask());
        list.Content = list.Object.Child("Content").Add(new UiRect());
        return list;
    }

    private sealed class Row : Button, IListCell
    {
        public int Index { get; set; }
    }
}
