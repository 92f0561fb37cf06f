namespace Verdane.Headset;

/// <summary>Leads the player round what stands between them and something that they walk up to, if that takes only a few steps more.</summary>
/// <param name="nearEnough">How far from there they may stop.</param>
internal sealed class WayRound(float nearEnough)
{
    private const float LongestDetour = 2.5f;

    /// <summary>From here on, the next corner counts.</summary>
    private const float AtCorner = 0.3f;

    private const float KneeHeight = 0.65f;
    private const float FeelerLength = 0.35f;
    private const float FeelerRadius = 0.15f;
    private const float SteepestGround = 0.6f;

    private static readonly Route Route = new();
    private static readonly float[] Turns = [30, 60, 90, 120];

    /// <summary>Where the player passes what is in the way: on its right (1) or on its left (-1).</summary>
    private int side;

    private static Vector3 Feet => PlaySpace.Player?.CharacterController.Transform.Position ?? default;

    public bool IsShort(Vector3 goal) =>
        IsStraight(goal)
        || (WalkWorld.FindRoute(Feet, goal, Route) == RouteStatus.Complete && Route.Length < Vector3.Distance(Feet, goal) + LongestDetour);

    /// <summary>Where to step next.</summary>
    public Vector3 FindNext(Vector3 goal)
    {
        var next = IsStraight(goal) || !IsShort(goal) ? goal : FindCorner(goal);
        var way = (next - Feet).Flat;
        if (way.Length() < nearEnough || IsFree(way))
        {
            side = 0;
            return next;
        }

        // Routes don't know what a quest has put there, such as a generator, so the player feels along it.
        if (side == 0)
            side = IsFree(Quaternion.FromYaw(90) * way) ? 1 : -1;
        foreach (var turn in Turns)
        {
            var aside = Quaternion.FromYaw(turn * side) * way.Normalized;
            if (IsFree(aside))
                return Feet + aside;
        }

        return next;
    }

    private static Vector3 FindCorner(Vector3 goal)
    {
        for (var corner = 1; corner < Route.CornerCount - 1; corner++)
        {
            if (Vector3.Distance(Route[corner].Flat, Feet.Flat) > AtCorner)
                return Route[corner];
        }

        return goal;
    }

    private static bool IsFree(Vector3 way) =>
        !Probe.CastSphere(
            Feet + Vector3.Up * KneeHeight,
            FeelerRadius,
            way.Normalized,
            out var hit,
            FeelerLength,
            LayersConverter.GetLayerMask(LayerType.WorldCollision, LayerType.Vehicle),
            triggers: false)
        || hit.Normal.Y > SteepestGround;

    private bool IsStraight(Vector3 goal)
    {
        var way = (goal - Feet).Flat;
        return WalkWorld.IsStraightWay(Feet, Feet + way.Normalized * MathF.Max(0, way.Length() - nearEnough));
    }
}
