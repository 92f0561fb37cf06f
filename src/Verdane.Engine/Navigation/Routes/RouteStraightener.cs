namespace Verdane.Engine.Navigation;

/// <summary>Turns a corridor of gates into the fewest corners.</summary>
internal static class RouteStraightener
{
    /// <summary>Keeps corners just off the mesh's edge, so that one is in plain sight of the next.</summary>
    private const float Inset = 0.05f;

    public static void Straighten(WalkMesh mesh, MeshSpot start, MeshSpot end, List<Gate> corridor, List<MeshSpot> corners)
    {
        corners.Add(start);
        for (var next = 0; NextBend(corners[^1].InPlan, end.InPlan, corridor, next) is var (gate, point); next = gate + 1)
            Append(mesh, corners, mesh.SpotAt(corridor[gate].To, point));

        Append(mesh, corners, end);
    }

    /// <summary>A corridor also bends round the corners of patches in open ground; those bends are dropped here.</summary>
    private static void Append(WalkMesh mesh, List<MeshSpot> corners, MeshSpot corner)
    {
        while (corners.Count > 1 && mesh.IsInSight(corners[^2], corner))
            corners.RemoveAt(corners.Count - 1);

        corners.Add(corner);
    }

    /// <summary>Narrows the view from a point, gate by gate, until one side crosses the other: there the way bends.</summary>
    private static (int Gate, Vector2 Point)? NextBend(Vector2 apex, Vector2 end, List<Gate> corridor, int first)
    {
        (int Gate, Vector2 Towards) left = (first, default), right = (first, default);
        for (var i = first; i <= corridor.Count; i++)
        {
            var (newLeft, newRight) = i < corridor.Count ? Narrowed(corridor[i]) : (end, end);
            if (Plan.Cross(left.Towards, newRight - apex) > 0)
                return (left.Gate, Narrowed(corridor[left.Gate]).Left);

            if (Plan.Cross(right.Towards, newLeft - apex) < 0)
                return (right.Gate, Narrowed(corridor[right.Gate]).Right);

            left = Plan.Cross(left.Towards, newLeft - apex) <= 0 ? (i, newLeft - apex) : left;
            right = Plan.Cross(right.Towards, newRight - apex) >= 0 ? (i, newRight - apex) : right;
        }

        return null;
    }

    private static (Vector2 Left, Vector2 Right) Narrowed(Gate gate)
    {
        var inwards = ((gate.Right - gate.Left) / 3).LimitedTo(Inset);
        return (gate.Left + inwards, gate.Right - inwards);
    }
}
