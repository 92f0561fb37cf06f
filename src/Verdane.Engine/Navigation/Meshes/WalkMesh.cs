namespace Verdane.Engine.Navigation;

/// <summary>Where a walker can stand: patches of ground joined by gates. It never changes, so any thread may read it.</summary>
public sealed class WalkMesh
{
    /// <summary>Allows for rounding when a line runs through the very end of a gate.</summary>
    private const float Slack = 1e-3f;

    internal WalkMesh(TileGrid grid, int[] firstPatches, Patch[] patches, Gate[] gates, float[] heights)
    {
        Grid = grid;
        FirstPatches = firstPatches;
        Patches = patches;
        Gates = gates;
        Heights = heights;
    }

    internal TileGrid Grid { get; }

    /// <summary>Where each tile's patches start, and after those the number of patches.</summary>
    internal int[] FirstPatches { get; }

    internal Patch[] Patches { get; }

    internal Gate[] Gates { get; }

    internal float[] Heights { get; }

    /// <summary>Finds the nearest point of the mesh within a radius. Without one, gives the point back unchanged.</summary>
    public bool TryNearest(Vector3 point, float radius, out Vector3 nearest)
    {
        var spot = Locate(point, radius);
        nearest = spot?.Position ?? point;
        return spot is not null;
    }

    internal ReadOnlySpan<Gate> GatesOf(int patch) => Gates.AsSpan(Patches[patch].FirstGate, Patches[patch].GateCount);

    internal MeshSpot SpotAt(int patch, Vector2 point) => new(patch, point.OnGround(Patches[patch].HeightAt(point, Heights)));

    /// <summary>Searches tiles in growing rings until none can hold anything nearer.</summary>
    internal MeshSpot? Locate(Vector3 point, float radius, int? island = null)
    {
        if (!point.AllFinite)
            return null;

        MeshSpot? nearest = null;
        var centre = Grid.TileAt(point.XZ);
        for (var ring = 0; ring < Math.Max(Grid.Columns, Grid.Rows) && (ring - 1) * Grid.TileSize <= radius; ring++)
        {
            for (var row = centre.Row - ring; row <= centre.Row + ring; row++)
            {
                var stride = Math.Abs(row - centre.Row) == ring ? 1 : 2 * ring;
                for (var column = centre.Column - ring; column <= centre.Column + ring; column += stride)
                {
                    if ((uint)column < Grid.Columns && (uint)row < Grid.Rows)
                        SearchTile(row * Grid.Columns + column, point, island, ref radius, ref nearest);
                }
            }
        }

        return nearest;
    }

    /// <summary>Whether the straight line between two spots stays on the mesh and ends on the right floor.</summary>
    internal bool IsInSight(MeshSpot from, MeshSpot to)
    {
        var (start, end) = (from.InPlan, to.InPlan);
        var line = end - start;
        var slack = Slack * line.Length();
        for (var patch = from.Patch; patch != to.Patch;)
        {
            var next = -1;
            foreach (var gate in GatesOf(patch))
            {
                var leadsOut = Plan.Cross(line, gate.Left - gate.Right) > 0;
                if (leadsOut && Plan.Cross(line, gate.Left - start) >= -slack && Plan.Cross(line, gate.Right - start) <= slack)
                {
                    next = Plan.Cross(gate.Left - gate.Right, end - gate.Right) <= 0 ? gate.To : -1;
                    break;
                }
            }

            if (next < 0)
                return Patches[patch].Contains(end) && MathF.Abs(Patches[patch].HeightAt(end, Heights) - to.Position.Y) < 0.5f;

            patch = next;
        }

        return true;
    }

    /// <summary>Takes a short step over the mesh, sliding along its edge.</summary>
    internal MeshSpot Slide(MeshSpot from, Vector2 target)
    {
        var reach = Vector2.Distance(from.InPlan, target) + Slack;
        var (bestPatch, best) = (from.Patch, from.InPlan);
        Span<int> found = stackalloc int[32];
        found[0] = from.Patch;
        for (int next = 0, count = 1; next < count; next++)
        {
            var nearest = Patches[found[next]].Nearest(target);
            if (nearest == target)
                return SpotAt(found[next], target);

            if (Vector2.DistanceSquared(nearest, target) < Vector2.DistanceSquared(best, target))
                (bestPatch, best) = (found[next], nearest);

            foreach (var gate in GatesOf(found[next]))
            {
                var isNear = Vector2.Distance(Plan.NearestOnSegment(target, gate.Left, gate.Right), target) <= reach;
                if (isNear && count < found.Length && !found[..count].Contains(gate.To))
                    found[count++] = gate.To;
            }
        }

        return SpotAt(bestPatch, best);
    }

    private void SearchTile(int tile, Vector3 point, int? island, ref float radius, ref MeshSpot? nearest)
    {
        var inPlan = point.XZ;
        var corner = Grid.Corner(tile, 0, 0);
        if (Vector2.Distance(Vector2.Clamp(inPlan, corner, corner + new Vector2(Grid.TileSize)), inPlan) > radius)
            return;

        for (var index = FirstPatches[tile]; index < FirstPatches[tile + 1]; index++)
        {
            ref var patch = ref Patches[index];
            var isWanted = island is null ? patch.Island >= 0 : patch.Island == island;
            if (!isWanted || patch.South - point.Z > radius || point.Z - patch.North > radius)
                continue;

            var spot = SpotAt(index, patch.Nearest(inPlan));
            var distance = Vector3.Distance(spot.Position, point);
            if (distance <= radius)
                (radius, nearest) = (distance, spot);
        }
    }
}
