/*
 * Lays a grid over the triangles, lists for each tile those that may affect it, bakes the tiles in
 * parallel and joins them into one mesh. Each tile writes only its own slot, and the joining runs
 * on one thread in tile order, so it does not matter which tile finishes first.
 */
namespace Verdane.Engine.Navigation;

/// <summary>Turns geometry into a walk mesh on all cores. It may be called on any thread; equal input gives equal bytes.</summary>
public static class WalkMeshBaker
{
    public static WalkMesh Bake(WalkGeometry geometry, WalkSettings? settings = null)
    {
        settings ??= new WalkSettings();
        var grid = GridOver(geometry, settings);
        var triangles = SortIntoTiles(geometry, grid, settings);
        var tiles = new BakedTile[grid.Count];
        // Each worker gets a baker of its own, since a baker's buffers cannot be shared, and keeps
        // it for several tiles.
        Parallel.For(0, grid.Count, () => new TileBaker(grid, settings), BakeTile, _ => { });
        return Assemble(grid, tiles, settings);

        TileBaker BakeTile(int tile, ParallelLoopState loop, TileBaker baker)
        {
            tiles[tile] = triangles[tile].Count > 0 ? baker.Bake(tile, geometry.Triangles, triangles[tile]) : new BakedTile([], []);
            return baker;
        }
    }

    private static TileGrid GridOver(WalkGeometry geometry, WalkSettings settings)
    {
        // Starting at a real corner keeps the world's origin from stretching the grid.
        var min = geometry.Triangles.IsEmpty ? Vector3.Zero : geometry.Triangles[0].A;
        var max = min;
        foreach (var triangle in geometry.Triangles)
        {
            min = Vector3.Min(min, triangle.Min);
            max = Vector3.Max(max, triangle.Max);
        }

        return TileGrid.Covering(min.XZ, max.XZ, settings.CellSize);
    }

    private static List<int>[] SortIntoTiles(WalkGeometry geometry, TileGrid grid, WalkSettings settings)
    {
        List<int>[] tiles = [.. Enumerable.Range(0, grid.Count).Select(_ => new List<int>())];
        // One cell more than the baker's own margin, by default 4 cells or 0.6 metres, so that
        // nothing at its outer edge is missed.
        var margin = new Vector2((TileBaker.MarginFor(settings) + 1) * settings.CellSize);
        // Going through the triangles in order keeps each tile's list rising, so a solid's
        // triangles stay together as the rasteriser needs.
        for (var index = 0; index < geometry.Triangles.Length; index++)
        {
            var triangle = geometry.Triangles[index];
            var first = grid.TileAt(triangle.Min.XZ - margin);
            var last = grid.TileAt(triangle.Max.XZ + margin);
            for (var row = first.Row; row <= last.Row; row++)
            {
                for (var column = first.Column; column <= last.Column; column++)
                    tiles[row * grid.Columns + column].Add(index);
            }
        }

        return tiles;
    }

    private static WalkMesh Assemble(TileGrid grid, BakedTile[] tiles, WalkSettings settings)
    {
        // The extra entry closes the last tile: the patches of a tile run from its entry up to the
        // next one.
        var firstPatches = new int[grid.Count + 1];
        var patches = new Patch[tiles.Sum(tile => tile.Patches.Count)];
        var heights = new float[tiles.Sum(tile => tile.Heights.Count)];
        var (patchCount, heightCount) = (0, 0);
        for (var tile = 0; tile < tiles.Length; tile++)
        {
            foreach (var patch in tiles[tile].Patches)
                patches[patchCount++] = patch with { FirstHeight = patch.FirstHeight + heightCount };

            tiles[tile].Heights.CopyTo(heights, heightCount);
            heightCount += tiles[tile].Heights.Count;
            firstPatches[tile + 1] = patchCount;
        }

        // Linking also writes gate ranges and islands into the patches, so it comes before the
        // mesh is made.
        var gates = new PatchLinker(grid, patches, heights, firstPatches, settings).Link();
        return new WalkMesh(grid, firstPatches, patches, gates, heights);
    }
}
