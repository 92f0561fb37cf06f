/*
 * Places a column of metal rungs and a marker for the top edge at the wall's pose, and hands both
 * to the controller of the climbing route.
 */
using Verdane.Game.VrPlayer;

namespace Verdane.Content.FrontEnds.Vr;

/// <summary>Bolts rungs to a wall of the quarry, for hands to climb by.</summary>
internal static class ClimbedWalls
{
    private const int Rungs = 9;
    private const float Spacing = 0.6f;
    private const float BelowEdge = 0.1f;
    private const float Outward = 0.08f;

    public static void Add(ClimbingRoute route, Pose wall)
    {
        var root = route.Object.Child("Holds");
        root.Transform.Pose = wall;
        var height = IndustrialProps.ClimbingWall.Bounds.Size.Y;
        var edge = root.Child("Edge").At(0, height, 0);
        var rungs = Enumerable.Range(0, Rungs).Select(index =>
        {
            // Counted down from the top, so the holds are listed highest first. The first is 0.1
            // below the edge and the ninth 0.1 + 8 × 0.6 = 4.9 below it, which the wall's height
            // has to allow for.
            var rung = root.Child("Hold").At(0, height - BelowEdge - index * Spacing, Outward);
            return ClimbingHolds.AddStep(rung, ClimbingHolds.Rung, SurfaceType.Metal);
        });
        root.Add(new ClimbingHoldsController { route = route, edge = edge.Transform, holds = [.. rungs] });
    }
}
