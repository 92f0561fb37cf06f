namespace Verdane.Engine.Navigation;

/// <summary>Keeps track of how far along its route an agent is, however it was pushed about.</summary>
internal sealed class RouteFollower
{
    private const float AtCorner = 0.03f;
    private const float NearCorner = 0.6f;
    private const float SecondsBetweenLooks = 0.2f;

    /// <summary>Pushed this much further from its corner than it has been, an agent likely has a better way.</summary>
    private const float LargestSetback = 0.5f;

    private int corner;
    private float closestToCorner;
    private float lengthBeyondCorner;
    private float untilLook;

    public Route Route { get; } = new() { Status = RouteStatus.Complete };

    public bool IsFollowing => Route.CornerCount > 0;

    public Vector3 Corner => Route[corner];

    public bool IsOnLastLeg => corner == Route.CornerCount - 1;

    public float DistanceLeft(Vector3 position) => IsFollowing ? Vector3.Distance(position, Corner) + lengthBeyondCorner : 0;

    public void Start(RouteFinder finder, MeshSpot from, MeshSpot? to)
    {
        finder.Join(from, to, Route);
        HeadFor(1);
    }

    public void Clear()
    {
        Route.Spots.Clear();
        Route.Status = RouteStatus.Complete;
    }

    /// <summary>Passes corners and ends the route on arrival. False when the agent needs a new route.</summary>
    public bool KeepUp(WalkMesh mesh, MeshSpot spot, float seconds)
    {
        untilLook -= seconds;
        while (!IsOnLastLeg)
        {
            var distance = Vector2.Distance(spot.InPlan, Corner.XZ);
            var shouldLook = distance < NearCorner || untilLook <= 0;
            if (distance > AtCorner && !(shouldLook && mesh.IsInSight(spot, Route.Spots[corner + 1])))
                break;

            HeadFor(corner + 1);
        }

        if (IsOnLastLeg && Vector2.Distance(spot.InPlan, Corner.XZ) <= AtCorner)
        {
            Route.Spots.Clear();
        }
        else if (untilLook <= 0)
        {
            untilLook = SecondsBetweenLooks;
            var distance = Vector2.Distance(spot.InPlan, Corner.XZ);
            closestToCorner = MathF.Min(closestToCorner, distance);
            return distance < closestToCorner + LargestSetback && mesh.IsInSight(spot, Route.Spots[corner]);
        }

        return true;
    }

    private void HeadFor(int index)
    {
        corner = index;
        closestToCorner = float.PositiveInfinity;
        lengthBeyondCorner = Route.LengthFrom(index);
        untilLook = SecondsBetweenLooks;
    }
}
