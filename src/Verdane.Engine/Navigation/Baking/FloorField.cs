/*
 * Turns solid columns into a flat list of standing places, each knowing its four neighbours and
 * its distance from the nearest edge. Build must run before anything is read: it adds the floors
 * of a column, links them to the columns already done, and measures clearance once all links
 * exist. A later Build reuses the same arrays and overwrites the earlier result.
 */
namespace Verdane.Engine.Navigation;

/// <summary>The places to stand in a tile and its margin, linked to their neighbours and measured for clearance.</summary>
internal sealed class FloorField(int size, WalkSettings settings)
{
    /// <summary>
    /// Step costs in half cells: 3 to 2 approximates the true ratio of a diagonal to a straight
    /// step, 1.41, in whole numbers.
    /// </summary>
    private const int Straight = 2;
    private const int Diagonal = 3;

    /// <summary>
    /// The cells of column c run from entry c up to, not including, entry c + 1; the extra last
    /// entry closes the final column.
    /// </summary>
    private readonly int[] firstCells = new int[size * size + 1];
    private readonly int neededClearance = settings.RadiusInCells * Straight;
    private FloorCell[] cells = new FloorCell[size * size * 2];
    private int count;

    /// <summary>
    /// The reference points into the current array, which Build may replace when it grows, so do
    /// not hold it across a Build.
    /// </summary>
    public ref FloorCell this[int index] => ref cells[index];

    public (int First, int End) CellsAt(int x, int z) => (firstCells[z * size + x], firstCells[z * size + x + 1]);

    /// <summary>Whether there is such a cell and a walker fits on it.</summary>
    public bool IsClear(int index) => index != FloorCell.None && cells[index].Clearance >= neededClearance;

    public void Build(SolidColumns columns)
    {
        count = 0;
        // Row by row from the south, west to east, so the west and south neighbours of a column
        // are already stored when it is linked.
        for (var column = 0; column < size * size; column++)
        {
            AddFloors(columns, column);
            firstCells[column + 1] = count;
            for (var index = firstCells[column]; index < count; index++)
                LinkBack(index, column);
        }

        MeasureClearance();
    }

    private void AddFloors(SolidColumns columns, int column)
    {
        for (var index = columns.LowestIn(column); index != SolidColumns.None; index = columns[index].Above)
        {
            ref readonly var stretch = ref columns[index];
            // Nothing above the topmost stretch means unlimited headroom.
            var ceiling = stretch.Above == SolidColumns.None ? float.PositiveInfinity : columns[stretch.Above].Bottom;
            var hasFooting = stretch.Top - stretch.GentleTop <= settings.StepHeight && stretch.Top >= settings.LowestGround;
            if (hasFooting && ceiling - stretch.Top >= settings.Headroom)
            {
                if (count == cells.Length)
                    Array.Resize(ref cells, count * 2);

                cells[count++] = new FloorCell(stretch.Top, ceiling);
            }
        }
    }

    private void LinkBack(int index, int column)
    {
        ref var cell = ref cells[index];
        // The first column of a row has no western neighbour; without this test it would link to
        // the end of the row before.
        if (column % size > 0 && StepTarget(cell, column - 1) is not FloorCell.None and var west)
        {
            cell.West = west;
            cells[west].East = index;
        }

        if (column >= size && StepTarget(cell, column - size) is not FloorCell.None and var south)
        {
            cell.South = south;
            cells[south].North = index;
        }
    }

    private int StepTarget(in FloorCell cell, int column)
    {
        for (var index = firstCells[column]; index < firstCells[column + 1]; index++)
        {
            ref var other = ref cells[index];
            // The height shared by both spaces: floors at 0 and 0.3 under ceilings at 2 and 2.5
            // leave 2 - 0.3 = 1.7 to pass through.
            var opening = float.MinNative(cell.Ceiling, other.Ceiling) - float.MaxNative(cell.Height, other.Height);
            if (MathF.Abs(cell.Height - other.Height) <= settings.StepHeight && opening >= settings.Headroom)
                return index;
        }

        return FloorCell.None;
    }

    /// <summary>One sweep from the south-west and one back. Cells are stored in that order.</summary>
    private void MeasureClearance()
    {
        for (var index = 0; index < count; index++)
        {
            ref var cell = ref cells[index];
            // None is -1 and real indices are not negative, so the combined bits are negative
            // exactly when a link is missing. Cells on the field's border lack one too and count
            // as edges.
            var isAtEdge = (cell.West | cell.East | cell.South | cell.North) < 0;
            cell.Clearance = isAtEdge ? 0 : ClearanceVia(cell.West, cell.South);
        }

        for (var index = count - 1; index >= 0; index--)
        {
            ref var cell = ref cells[index];
            // Cells at 0 are skipped because they cannot get lower and may lack the links that
            // ClearanceVia follows.
            if (cell.Clearance > 0)
                cell.Clearance = Math.Min(cell.Clearance, ClearanceVia(cell.East, cell.North));
        }
    }

    private int ClearanceVia(int beside, int inOtherRow)
    {
        ref var other = ref cells[inOtherRow];
        var straight = Math.Min(cells[beside].Clearance, other.Clearance);
        // A clearance above 0 proves that the other cell has all its links; at 0 they may be None
        // and must not be used as indices. With both straight neighbours at 2 and a diagonal one
        // at 0, the result is min(4, 3) = 3.
        var diagonal = other.Clearance == 0 ? 0 : Math.Min(cells[other.West].Clearance, cells[other.East].Clearance);
        return Math.Min(straight + Straight, diagonal + Diagonal);
    }
}
