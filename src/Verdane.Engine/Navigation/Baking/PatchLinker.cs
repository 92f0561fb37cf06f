/*
 * Compares each patch with those of its own tile and of the next tiles north and east, and
 * collects gates for both directions in a list per patch. Link then packs these lists into one
 * array, writes each patch's slice of it into the shared patches array, and floods through the
 * gates to set the islands. A second Link on the same instance would add the gates again.
 */
namespace Verdane.Engine.Navigation;

/// <summary>
/// Opens a gate wherever two patches share a stretch of edge at about the same height, and numbers the islands.
/// Patches keep their distance from every wall and drop, so those that touch can always be walked between.
/// </summary>
internal sealed class PatchLinker(TileGrid grid, Patch[] patches, float[] heights, int[] firstPatches, WalkSettings settings)
{
    private readonly List<Gate>[] gatesOfPatches = [.. patches.Select(_ => new List<Gate>())];

    public Gate[] Link()
    {
        for (var tile = 0; tile < grid.Count; tile++)
        {
            for (var patch = firstPatches[tile]; patch < firstPatches[tile + 1]; patch++)
            {
                LinkNorth(patch, tile);
                LinkNorth(patch, tile + grid.Columns);
                // Inside a tile a run ends at an unclear cell, not at another run, so eastern
                // neighbours are looked for only across the tile's border.
                LinkEast(patch, tile + 1);
            }
        }

        var gates = new List<Gate>();
        for (var patch = 0; patch < patches.Length; patch++)
        {
            // Taken before the patch's own gates are added, so they lie from FirstGate up to
            // FirstGate + GateCount.
            patches[patch].FirstGate = gates.Count;
            patches[patch].GateCount = gatesOfPatches[patch].Count;
            gates.AddRange(gatesOfPatches[patch]);
        }

        NumberIslands();
        return [.. gates];
    }

    /// <summary>
    /// Tile numbers past the grid, as asked for north of the last row, give an empty range.
    /// </summary>
    private (int First, int End) PatchesOf(int tile) => tile < grid.Count ? (firstPatches[tile], firstPatches[tile + 1]) : (0, 0);

    private void LinkNorth(int index, int tile)
    {
        ref var patch = ref patches[index];
        for (var (next, end) = PatchesOf(tile); next < end; next++)
        {
            ref var other = ref patches[next];
            // The edges must overlap by more than a point: a north edge from 2 to 5 and a south
            // edge from 4 to 9 give a gate from 4 to 5, but one starting at 5 gives none.
            if (other.South == patch.North && other.SouthWest < patch.NorthEast && other.SouthEast > patch.NorthWest)
            {
                var west = MathF.Max(patch.NorthWest, other.SouthWest);
                var east = MathF.Min(patch.NorthEast, other.SouthEast);
                Join(index, next, new Vector2(west, patch.North), new Vector2(east, patch.North));
            }
        }
    }

    private void LinkEast(int index, int tile)
    {
        ref var patch = ref patches[index];
        var border = patch.SouthEast;
        // A slanted east side does not lie along the border, so it gets no gates.
        for (var (next, end) = PatchesOf(tile); next < end && patch.NorthEast == border; next++)
        {
            ref var other = ref patches[next];
            if (other.SouthWest == border && other.NorthWest == border && other.South < patch.North && other.North > patch.South)
            {
                var north = MathF.Min(patch.North, other.North);
                var south = MathF.Max(patch.South, other.South);
                Join(index, next, new Vector2(border, north), new Vector2(border, south));
            }
        }
    }

    private void Join(int from, int to, Vector2 left, Vector2 right)
    {
        var middle = (left + right) / 2;
        // With the default headroom of 1.8, the surfaces must be less than 0.9 apart at the gate's
        // middle, which keeps storeys above each other unconnected.
        if (MathF.Abs(patches[from].HeightAt(middle, heights) - patches[to].HeightAt(middle, heights)) < settings.Headroom / 2)
        {
            gatesOfPatches[from].Add(new Gate(to, left, right));
            // Left and right are as seen when walking through, so they swap for the way back.
            gatesOfPatches[to].Add(new Gate(from, right, left));
        }
    }

    private void NumberIslands()
    {
        var isReached = new bool[patches.Length];
        for (var seed = 0; seed < patches.Length; seed++)
        {
            if (isReached[seed])
                continue;

            var members = Flood(seed, isReached);
            // Seeds rise, so an island's number is its lowest patch index; -1 marks one that is
            // too small.
            var island = members.Sum(member => patches[member].Area) >= settings.SmallestIsland ? seed : -1;
            foreach (var member in members)
                patches[member].Island = island;
        }
    }

    private List<int> Flood(int seed, bool[] isReached)
    {
        List<int> members = [seed];
        isReached[seed] = true;
        // The list is also the queue: it grows while the loop runs, which a foreach would not
        // allow.
        for (var i = 0; i < members.Count; i++)
        {
            foreach (var gate in gatesOfPatches[members[i]])
            {
                if (!isReached[gate.To])
                {
                    isReached[gate.To] = true;
                    members.Add(gate.To);
                }
            }
        }

        return members;
    }
}
