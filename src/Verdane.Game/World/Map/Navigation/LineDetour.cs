namespace Verdane.Game.World;

/// <summary>
/// Bends a line round what walkers can pass but a line on the ground should not cross. Each point may step to either side, and the
/// steps that cost least in all are taken: passing through walls costs most, then being covered, then turning, then straying.
/// </summary>
public sealed class LineDetour(Func<Vector3, bool> isBlocked, Func<Vector3, bool> isCovered)
{
    private const int Reach = 8;
    private const int Lanes = 2 * Reach + 1;
    private const int WidestTurn = 2;
    private const float LaneWidth = 0.3f;
    private const float BlockedCost = 300;
    private const float CoveredCost = 20;
    private const float TurningCost = 0.6f;
    private const float StrayingCost = 0.2f;

    private readonly List<Vector3> sides = [];
    private readonly List<int> cheapestBefore = [];
    private readonly float[] costs = new float[Lanes];
    private readonly float[] previousCosts = new float[Lanes];

    /// <summary>The ends stay where they are.</summary>
    public void Bend(List<Vector3> points)
    {
        if (points.Count < 3)
            return;

        sides.Clear();
        cheapestBefore.Clear();
        Array.Fill(costs, float.PositiveInfinity);
        costs[Reach] = 0;
        for (var index = 1; index < points.Count - 1; index++)
        {
            sides.Add(Quaternion.FromYaw(90) * (points[index + 1] - points[index - 1]).Flat.Normalized * LaneWidth);
            costs.CopyTo(previousCosts, 0);
            for (var lane = 0; lane < Lanes; lane++)
                Enter(lane, points[index] + sides[^1] * (lane - Reach));
        }

        StepAside(points);
    }

    private void Enter(int lane, Vector3 point)
    {
        var best = lane;
        for (var before = Math.Max(0, lane - WidestTurn); before <= Math.Min(Lanes - 1, lane + WidestTurn); before++)
        {
            if (CostAfter(before, lane) < CostAfter(best, lane))
                best = before;
        }

        cheapestBefore.Add(best);
        costs[lane] = CostAfter(best, lane) + StrayingCost * Math.Abs(lane - Reach);
        if (float.IsFinite(costs[lane]))
            costs[lane] += isBlocked(point) ? BlockedCost : isCovered(point) ? CoveredCost : 0;
    }

    private float CostAfter(int before, int lane) => previousCosts[before] + TurningCost * (lane - before) * (lane - before);

    /// <summary>Follows the cheapest lanes back from the end.</summary>
    private void StepAside(List<Vector3> points)
    {
        var lane = Reach;
        for (var index = points.Count - 2; index > 0; index--)
        {
            points[index] += sides[index - 1] * (lane - Reach);
            lane = cheapestBefore[(index - 1) * Lanes + lane];
        }
    }
}
