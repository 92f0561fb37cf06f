namespace Verdane.Engine.Navigation;

/// <summary>Searches a mesh for routes. It keeps its working memory, so each thread needs its own.</summary>
public sealed class RouteFinder(WalkMesh mesh)
{
    /// <summary>How far from the mesh a start or destination may lie.</summary>
    public const float Reach = 10;

    /// <summary>Overrating the distance left costs a few per cent of length and spares most of the search.</summary>
    private const float Haste = 1.2f;

    private readonly Visit[] visits = new Visit[mesh.Patches.Length];
    private readonly PriorityQueue<int, float> frontier = new(1024);
    private readonly List<Gate> corridor = new(512);
    private int search;

    /// <summary>Patches looked at over all searches: a measure of work that is the same on every machine.</summary>
    internal long Effort { get; private set; }

    public RouteStatus Find(Vector3 from, Vector3 to, Route route) => Join(mesh.Locate(from, Reach), mesh.Locate(to, Reach), route);

    internal RouteStatus Join(MeshSpot? from, MeshSpot? to, Route route)
    {
        route.Spots.Clear();
        if (from is not { } start || to is not { } end)
            return route.Status = RouteStatus.Invalid;

        var island = mesh.Patches[start.Patch].Island;
        route.Status = mesh.Patches[end.Patch].Island == island ? RouteStatus.Complete : RouteStatus.Partial;
        if (route.Status == RouteStatus.Partial)
            end = mesh.Locate(end.Position, Vector3.Distance(start.Position, end.Position), island) ?? start;

        corridor.Clear();
        if (!mesh.IsInSight(start, end))
            Search(start, end);

        RouteStraightener.Straighten(mesh, start, end, corridor, route.Spots);
        return route.Status;
    }

    /// <summary>The point of a gate that makes the way from one point to another through it shortest.</summary>
    private static Vector2 Crossing(in Gate gate, Vector2 from, Vector2 to)
    {
        var along = gate.Left - gate.Right;
        var before = MathF.Abs(Plan.Cross(along, from - gate.Right));
        var after = MathF.Abs(Plan.Cross(along, to - gate.Right));
        return Plan.NearestOnSegment(before > 0 ? Vector2.Lerp(from, to, before / (before + after)) : from, gate.Right, gate.Left);
    }

    /// <summary>Both spots are on one island, so the end is always reached.</summary>
    private void Search(MeshSpot start, MeshSpot end)
    {
        search++;
        frontier.Clear();
        visits[start.Patch] = new Visit { Search = search, Entry = start.InPlan };
        for (var patch = start.Patch; patch != end.Patch; patch = frontier.Dequeue())
        {
            if (!visits[patch].IsDone)
                Expand(patch, end.InPlan);
        }

        for (var patch = end.Patch; patch != start.Patch; patch = visits[patch].From)
            corridor.Add(mesh.GatesOf(visits[patch].From)[visits[patch].Gate]);

        corridor.Reverse();
    }

    private void Expand(int patch, Vector2 goal)
    {
        Effort++;
        ref var here = ref visits[patch];
        here.IsDone = true;
        var gates = mesh.GatesOf(patch);
        for (var i = 0; i < gates.Length; i++)
        {
            ref var next = ref visits[gates[i].To];
            var isKnown = next.Search == search;
            if (isKnown && next.IsDone)
                continue;

            var entry = Crossing(gates[i], here.Entry, goal);
            var walked = here.Walked + Vector2.Distance(here.Entry, entry);
            var left = Vector2.Distance(entry, goal);
            if (!isKnown || walked + left < next.Walked + Vector2.Distance(next.Entry, goal))
            {
                next = new Visit { Search = search, From = patch, Gate = i, Entry = entry, Walked = walked };
                frontier.Enqueue(gates[i].To, walked + left * Haste);
            }
        }
    }

    private struct Visit
    {
        public int Search;
        public int From;
        public int Gate;
        public Vector2 Entry;
        public float Walked;
        public bool IsDone;
    }
}
