/*
 * Cut follows each chain of runs that meet only each other northwards and collects them on a
 * stack. When the next run would bend a side too far from its steps, or the chain ends, AddPatch
 * turns the stack into one patch with sampled heights and empties it. CanGrowTo and AddPatch take
 * their corners from EdgeOf alike, so the sides tested are the sides built. Patches and heights
 * gather in one result, so an instance serves a single Cut.
 */
namespace Verdane.Engine.Navigation;

/// <summary>Stacks a tile's runs into trapezoids, straightening their stepped ends into slanted sides.</summary>
internal sealed class PatchCutter(TileGrid grid, int tile, List<float> cellHeights)
{
    /// <summary>How far, in cells, a straightened side may stray into the margin kept from walls, and how far away from it.</summary>
    private const float OutwardTolerance = 0.75f;
    private const float InwardTolerance = 1.25f;

    private const float CellsPerHeightSample = 4;

    private readonly BakedTile baked = new([], []);
    private readonly List<CellRun> stack = [];

    public BakedTile Cut(List<CellRun> runs)
    {
        // A run with a Previous is reached from it through Next, so only the others start a chain.
        foreach (var first in runs.Where(run => run.Previous is null))
        {
            for (var run = first; run is not null; run = run.Next)
            {
                if (stack.Count > 0 && !CanGrowTo(run))
                    AddPatch();

                stack.Add(run);
            }

            AddPatch();
        }

        return baked;
    }

    /// <summary>A run's edge towards a neighbour in its stack: only what both cover, so that the sides of patches meet.</summary>
    private static (int West, int East) EdgeOf(CellRun run, CellRun? neighbour) => (
        neighbour is null || run.OpensWest ? run.West : Math.Max(run.West, neighbour.West),
        neighbour is null || run.OpensEast ? run.East : Math.Min(run.East, neighbour.East));

    /// <summary>How far east of the side from one corner to another, so many rows up, a point lies.</summary>
    private static float EastOfSide(int from, int to, int rows, int x, int row) =>
        ((x - from) * rows - (to - from) * row) / new Vector2(to - from, rows).Length();

    private bool CanGrowTo(CellRun last)
    {
        // One side of a patch must open into the next tile along its whole length or not at all.
        if (last.OpensWest != stack[0].OpensWest || last.OpensEast != stack[0].OpensEast)
            return false;

        var south = EdgeOf(stack[0], stack[0].Previous);
        var north = EdgeOf(last, last.Next);
        // Checks only the boundaries between rows, since the straight sides pass exactly through
        // the south and north corners. The candidate is not stacked yet, hence the one row more in
        // the height.
        for (var row = 1; row <= stack.Count; row++)
        {
            var (west, east) = EdgeOf(stack[row - 1], stack[row - 1].Next);
            // Positive means the clear cells begin inside the side, so it strays into the margin;
            // the east side is negated to match. For a west side going from 0 to 2 over two rows,
            // a step at 2 after the first gives (2 * 2 - 2 * 1) / 2.83 = 0.71, which is just
            // allowed.
            var westStray = EastOfSide(south.West, north.West, stack.Count + 1, west, row);
            var eastStray = -EastOfSide(south.East, north.East, stack.Count + 1, east, row);
            if (MathF.Max(westStray, eastStray) > OutwardTolerance || MathF.Min(westStray, eastStray) < -InwardTolerance)
                return false;
        }

        return true;
    }

    private void AddPatch()
    {
        var (first, last) = (stack[0], stack[^1]);
        var south = EdgeOf(first, first.Previous);
        var north = EdgeOf(last, last.Next);
        var southWest = grid.Corner(tile, south.West, first.Row);
        // Rows are counted at their southern edge, so the northern edge of the last run is one
        // further.
        var northWest = grid.Corner(tile, north.West, last.Row + 1);
        var patch = new Patch
        {
            South = southWest.Y,
            North = northWest.Y,
            SouthWest = southWest.X,
            SouthEast = grid.Corner(tile, south.East, 0).X,
            NorthWest = northWest.X,
            NorthEast = grid.Corner(tile, north.East, 0).X,
            FirstHeight = baked.Heights.Count,
            HeightColumns = SamplesOver(Math.Max(south.East - south.West, north.East - north.West)),
            HeightRows = SamplesOver(stack.Count),
        };
        // Samples are stored row by row from the south, each from west to east, starting at
        // FirstHeight.
        for (var row = 0; row < patch.HeightRows; row++)
        {
            var northwards = row / (patch.HeightRows - 1f);
            // Five runs give three sample rows at 0, 0.5 and 1, which read runs 0, 2 and 4; the
            // minimum keeps the last from reading run 5.
            var run = stack[Math.Min((int)(northwards * stack.Count), stack.Count - 1)];
            var west = float.Lerp(south.West, north.West, northwards);
            var east = float.Lerp(south.East, north.East, northwards);
            for (var column = 0; column < patch.HeightColumns; column++)
            {
                // A slanted side can lie beyond this run's own cells, so the sample is pulled back
                // to the nearest one. East is a corner, which makes East - 1 the last cell.
                var x = Math.Clamp((int)float.Lerp(west, east, column / (patch.HeightColumns - 1f)), run.West, run.East - 1);
                baked.Heights.Add(cellHeights[run.FirstHeight + x - run.West]);
            }
        }

        baked.Patches.Add(patch);
        stack.Clear();
    }

    /// <summary>
    /// One more sample than intervals, so both ends are covered: 8 cells give 3 and 9 give 4. Even
    /// one cell gives 2, which keeps the divisors in AddPatch above zero.
    /// </summary>
    private static short SamplesOver(int cells) => (short)(MathF.Ceiling(cells / CellsPerHeightSample) + 1);
}
