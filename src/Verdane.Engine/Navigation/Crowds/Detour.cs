namespace Verdane.Engine.Navigation;

/// <summary>Leads one agent round obstacles. It keeps to the side it first chose, so a row of them is no trap.</summary>
internal sealed class Detour
{
    private const float Berth = 0.05f;
    private const float PatienceSeconds = 0.7f;

    /// <summary>1 for the left, -1 for the right, 0 while the way is clear.</summary>
    private int side;
    private float stalledSeconds;

    /// <summary>Filled anew each step.</summary>
    public List<CrowdMember> Obstacles { get; } = new(8);

    /// <summary>The member's wish, turned until it clears every obstacle nearby.</summary>
    public Vector2 Bend(CrowdMember self, float seconds)
    {
        var heading = self.Wish.Normalized;
        if (FindBlocker(self, heading) is null)
        {
            (side, stalledSeconds) = (0, 0);
            return self.Wish;
        }

        if (side == 0)
            side = Vector2.Dot(Sweep(self, heading, 1), heading) > Vector2.Dot(Sweep(self, heading, -1), heading) ? 1 : -1;

        // A wall may close the chosen side.
        stalledSeconds = self.Velocity.Length() < self.Wish.Length() * 0.2f ? stalledSeconds + seconds : 0;
        if (stalledSeconds > PatienceSeconds)
            (side, stalledSeconds) = (-side, 0);

        return Sweep(self, heading, side) * self.Wish.Length();
    }

    private Vector2 Sweep(CrowdMember self, Vector2 heading, int towards)
    {
        for (var turns = 0; turns < Obstacles.Count && FindBlocker(self, heading) is { } blocker; turns++)
        {
            var offset = blocker.Spot.InPlan - self.Spot.InPlan;
            var sine = MathF.Min(1, (self.Radius + blocker.Radius + Berth) / offset.Length());
            heading = offset.Normalized * MathF.Sqrt(1 - sine * sine) - Plan.RightOf(offset.Normalized) * sine * towards;
        }

        return heading;
    }

    private CrowdMember? FindBlocker(CrowdMember self, Vector2 heading)
    {
        foreach (var obstacle in Obstacles)
        {
            var offset = obstacle.Spot.InPlan - self.Spot.InPlan;
            var ahead = Vector2.Dot(offset, heading);
            if (ahead > 0.01f && ahead < self.DistanceLeft && MathF.Abs(Plan.Cross(heading, offset)) < self.Radius + obstacle.Radius)
                return obstacle;
        }

        return null;
    }
}
