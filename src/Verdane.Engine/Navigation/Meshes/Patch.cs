/*
 * Answers where a plan point lies relative to one trapezoid and how high the ground is there.
 * Contains and HeightAt turn the point's Y into a fraction of the way north, from which WestAt and
 * EastAt interpolate the sides, so North must exceed South. WalkMesh pairs Nearest with HeightAt
 * to place spots. WalkMeshCache stores the fields as raw bytes, so changing them changes the
 * cached layout.
 */
namespace Verdane.Engine.Navigation;

/// <summary>A piece of walkable ground: in plan, a trapezoid whose south and north edges run along X.</summary>
internal struct Patch
{
    public float South;
    public float North;
    public float SouthWest;
    public float SouthEast;
    public float NorthWest;
    public float NorthEast;

    /// <summary>Where its grid of heights, stretched over the trapezoid, starts in the mesh's list.</summary>
    public int FirstHeight;
    /// <summary>
    /// Both must be at least 2, since HeightAt blends two columns and two rows.
    /// </summary>
    public short HeightColumns;
    public short HeightRows;

    public int FirstGate;
    public int GateCount;

    /// <summary>Shared by all patches that can reach each other; -1 on an island too small to keep.</summary>
    public int Island;

    public readonly float Area => (SouthEast - SouthWest + NorthEast - NorthWest) / 2 * (North - South);

    public readonly bool Contains(Vector2 point)
    {
        var northwards = (point.Y - South) / (North - South);
        return northwards is >= 0 and <= 1 && point.X >= WestAt(northwards) && point.X <= EastAt(northwards);
    }

    public readonly Vector2 Nearest(Vector2 point)
    {
        // An inside point comes back unchanged, which WalkMesh.Slide relies on when it compares
        // the result with its target.
        if (Contains(point))
            return point;

        ReadOnlySpan<Vector2> corners = [new(SouthWest, South), new(SouthEast, South), new(NorthEast, North), new(NorthWest, North)];
        var nearest = corners[0];
        for (var i = 0; i < corners.Length; i++)
        {
            var candidate = Plan.NearestOnSegment(point, corners[i], corners[(i + 1) % corners.Length]);
            if (Vector2.DistanceSquared(candidate, point) < Vector2.DistanceSquared(nearest, point))
                nearest = candidate;
        }

        return nearest;
    }

    public readonly float HeightAt(Vector2 point, ReadOnlySpan<float> heights)
    {
        var northwards = Scalar.Clamp((point.Y - South) / (North - South), 0, 1);
        var west = WestAt(northwards);
        var x = Scalar.Clamp((point.X - west) / (EastAt(northwards) - west), 0, 1) * (HeightColumns - 1);
        var z = northwards * (HeightRows - 1);
        // Stops one short of the last column so that a neighbour exists to blend with: with 5
        // columns, the east edge gives x 4, column 3 and weight 1, hence exactly the last height.
        var column = Math.Min((int)x, HeightColumns - 2);
        var row = Math.Min((int)z, HeightRows - 2);
        var near = heights[(FirstHeight + row * HeightColumns + column)..];
        var far = near[HeightColumns..];
        return float.Lerp(float.Lerp(near[0], near[1], x - column), float.Lerp(far[0], far[1], x - column), z - row);
    }

    private readonly float WestAt(float northwards) => SouthWest + (NorthWest - SouthWest) * northwards;

    private readonly float EastAt(float northwards) => SouthEast + (NorthEast - SouthEast) * northwards;
}
