/*
 * New and updated lines both go through Drape, which cuts the route into short steps, lets the
 * detour bend them sideways, and then drops each point to the ground. The inner drawer gets a
 * fresh array, since the list is reused by the next call.
 */
namespace Verdane.Game.World;

/// <summary>
/// Lays a route on the ground before it is drawn, round what stands in its way: between its corners it would cut through hills and
/// bushes, and hang over dips.
/// </summary>
public sealed class DrapedLine(ILineEffect drawer, LayerMask ground, LineDetour detour, float reach) : ILineEffect
{
    private const float Spacing = 0.75f;

    private const float HighestStep = 0.8f;
    private const float DeepestDrop = 2;

    /// <summary>
    /// A reach of 30 gives 41 points: 40 spacings and the start.
    /// </summary>
    private readonly int mostPoints = (int)(reach / Spacing) + 1;
    private readonly List<Vector3> draped = [];

    public void RunEffect(Vector3[] points, Transform? target) => drawer.RunEffect(Drape(points), target);

    public void UpdatePoints(Vector3[] points) => drawer.UpdatePoints(Drape(points));

    public void ForceUpdateEffect() => drawer.ForceUpdateEffect();

    private Vector3[] Drape(Vector3[] corners)
    {
        if (corners.Length == 0)
            return corners;

        draped.Clear();
        draped.Add(corners[0]);
        for (var corner = 1; corner < corners.Length; corner++)
        {
            var (from, to) = (corners[corner - 1], corners[corner]);
            // A leg 2 long on the flat gets 3 steps. One that only rises gets none and adds no
            // point.
            var steps = (int)MathF.Ceiling((to - from).Flat.Length() / Spacing);
            for (var step = 1; step <= steps && draped.Count < mostPoints; step++)
                draped.Add(Vector3.Mix(from, to, (float)step / steps));
        }

        // Bending comes before grounding, because a point moved sideways may stand on other
        // ground.
        detour.Bend(draped);
        // Each point is probed from the height of the one before, already grounded, so the line
        // can climb a slope step by step. The first uses its own height.
        for (var index = 0; index < draped.Count; index++)
            draped[index] = OnGround(draped[index] with { Y = draped[Math.Max(0, index - 1)].Y });

        return [.. draped];
    }

    private Vector3 OnGround(Vector3 point)
    {
        var above = point + Vector3.Up * HighestStep;
        // The ray covers 0.8 above to 2 below the point; on a miss the height carries over.
        return Probe.CastRay(above, Vector3.Down, out var hit, HighestStep + DeepestDrop, ground, triggers: false) ? hit.Point : point;
    }
}
