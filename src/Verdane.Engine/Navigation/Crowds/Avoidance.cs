namespace Verdane.Engine.Navigation;

/// <summary>How members of a crowd give way: they step round what stands or comes at them, and queue behind what goes their way.</summary>
internal static class Avoidance
{
    private const float BrakingSeconds = 0.2f;
    private const float Berth = 1.15f;

    /// <summary>This near its destination, an agent waits behind those who have arrived instead of shoving them.</summary>
    private const float ArrivalRange = 4;

    /// <summary>How much of a shove goes to the less important of two agents.</summary>
    private const float LesserShare = 0.8f;

    /// <summary>Whatever stands in the way is walked round, also an agent that has arrived: its place is taken.</summary>
    public static void NoteObstacle(CrowdMember self, CrowdMember other)
    {
        if (other.IsStanding && !self.IsStanding && self.Avoids)
            self.Detour.Obstacles.Add(other);
    }

    public static void StepAside(CrowdMember self, CrowdMember other)
    {
        var offset = other.Spot.InPlan - self.Spot.InPlan;
        if (self.IsStanding || !self.Avoids || other.IsObstacle || self.GoesWith(other) || offset.Length() > self.DistanceLeft)
            return;

        var closing = self.Wish - other.Velocity;
        var heading = closing.Normalized;
        var berth = (self.Radius + other.Radius) * Berth;
        var ahead = Vector2.Dot(offset, heading);
        var toTheLeft = Plan.Cross(heading, offset);
        if (ahead <= 0 || MathF.Abs(toTheLeft) >= berth)
            return;

        var urgency = Scalar.Clamp01(1 - (ahead - berth) / closing.Length() / WalkWorld.LookAheadSeconds);
        var depth = Scalar.Clamp01(2 * (1 - MathF.Abs(toTheLeft) / berth));
        self.Desired += Plan.RightOf(heading) * Scalar.Sign(toTheLeft) * self.Wish.Length() * urgency * depth;
    }

    /// <summary>Whoever has less far to go goes first. That order has no circles, so a doorway cannot jam.</summary>
    public static void Queue(CrowdMember self, CrowdMember other)
    {
        var goesFirst = other.IsStanding ? other.IsObstacle || self.DistanceLeft < ArrivalRange : other.DistanceLeft < self.DistanceLeft;
        if (self.IsStanding || !self.Avoids || !goesFirst)
            return;

        var offset = other.Spot.InPlan - self.Spot.InPlan;
        var direction = offset.Normalized;
        var gap = MathF.Max(0, offset.Length() - self.Radius - other.Radius);
        var wishedRetreat = Vector2.Dot(other.Wish, direction);
        var needsMyPlace = wishedRetreat < 0 && self.GoesWith(other);
        var allowed = (needsMyPlace ? wishedRetreat : MathF.Max(0, Vector2.Dot(other.Velocity, direction))) + gap / BrakingSeconds;
        self.Desired -= direction * MathF.Max(0, Vector2.Dot(self.Desired, direction) - allowed);
    }

    /// <summary>Moves the targets of two members apart, by at most a given distance. True if they overlapped.</summary>
    public static bool Separate(CrowdMember first, CrowdMember second, float limit)
    {
        var offset = second.Target - first.Target;
        var reach = first.Radius + second.Radius;
        if (offset.LengthSquared() >= reach * reach * 0.99f || (!first.Avoids && !second.Avoids))
            return false;

        var direction = offset.Normalized is var normal && normal != Vector2.Zero ? normal : Vector2.UnitX;
        var push = direction * MathF.Min(limit, reach - offset.Length());
        var share = ShareOfFirst(first, second);
        first.Target -= push * share;
        second.Target += push * (1 - share);
        return true;
    }

    private static float ShareOfFirst(CrowdMember first, CrowdMember second)
    {
        if (first.Avoids != second.Avoids)
            return first.Avoids ? 1 : 0;

        // In a queue, rank must not let those behind hold back the one in front.
        if (first.GoesWith(second))
            return first.DistanceLeft > second.DistanceLeft ? LesserShare : 1 - LesserShare;

        return first.Priority == second.Priority ? 0.5f : first.Priority > second.Priority ? LesserShare : 1 - LesserShare;
    }
}
