/*
 * Rasterises the chosen triangles into a tile with a margin around it, builds floor cells from the
 * columns, and gathers clear cells into west-to-east runs for PatchCutter. The columns, floors and
 * lists are reused from one Bake to the next, so a baker can serve only one thread at a time.
 */
namespace Verdane.Engine.Navigation;

/// <summary>Bakes one tile after another: triangles to columns, columns to floor cells, cells to runs, runs to patches.</summary>
internal sealed class TileBaker
{
    private readonly TileGrid grid;
    private readonly int margin;
    private readonly SolidColumns columns;
    private readonly TriangleRasteriser rasteriser;
    private readonly FloorField floors;
    private readonly List<CellRun> runs = [];
    private readonly List<float> cellHeights = [];

    public TileBaker(TileGrid grid, WalkSettings settings)
    {
        this.grid = grid;
        // By default 0.3 / 0.15 gives 2 cells of radius and so a margin of 3, which makes the grid
        // 6 cells wider than the tile.
        margin = MarginFor(settings);
        var size = TileGrid.CellsPerTile + 2 * margin;
        columns = new SolidColumns(size);
        rasteriser = new TriangleRasteriser(columns, size, settings);
        floors = new FloorField(size, settings);
    }

    /// <summary>How many cells beyond a tile must be looked at to know whether the first cell of its neighbour is clear.</summary>
    public static int MarginFor(WalkSettings settings) => settings.RadiusInCells + 1;

    public BakedTile Bake(int tile, ReadOnlySpan<SourceTriangle> triangles, List<int> chosen)
    {
        // The grid starts a margin before the tile's corner, which is why FindRuns adds the margin
        // to x and z.
        rasteriser.Rasterise(triangles, chosen, grid.Corner(tile, -margin, -margin));
        floors.Build(columns);
        runs.Clear();
        cellHeights.Clear();
        for (var z = 0; z < TileGrid.CellsPerTile; z++)
            FindRuns(z);

        return new PatchCutter(grid, tile, cellHeights).Cut(runs);
    }

    private void FindRuns(int z)
    {
        for (var x = 0; x < TileGrid.CellsPerTile; x++)
        {
            var (first, end) = floors.CellsAt(x + margin, z + margin);
            for (var cell = first; cell < end; cell++)
            {
                if (floors[cell].Run is null && floors.IsClear(cell))
                    runs.Add(FollowRun(cell, x, z));
            }
        }
    }

    private CellRun FollowRun(int index, int x, int z)
    {
        var run = new CellRun(z, x) { FirstHeight = cellHeights.Count, OpensWest = floors.IsClear(floors[index].West) };
        for (; x < TileGrid.CellsPerTile && floors.IsClear(index); x++)
        {
            ref var cell = ref floors[index];
            cell.Run = run;
            cellHeights.Add(cell.Height);
            // Comparing with the last run seen counts a southern run once while the cells stay
            // above it. A Count of 2 on either side tells that runs split or merge here.
            if (cell.South != FloorCell.None && floors[cell.South].Run is { } south && south != run.South.Run)
            {
                run.South = (south, run.South.Count + 1);
                south.North = (run, south.North.Count + 1);
            }

            index = cell.East;
        }

        run.East = x;
        // The loop ends at an unclear cell or at the tile's edge, so a clear cell here means that
        // the floor goes on in the next tile.
        run.OpensEast = floors.IsClear(index);
        return run;
    }
}
