namespace Verdane.Game.World;

/// <summary>Now and then calls a bird down to one of its perches, or sends one off again.</summary>
public sealed class LandingSpotGroup : Component
{
    private const float ChanceToLeave = 0.3f;

    internal FlierKind kind;
    internal List<LandingSpot> spots = [];
    internal MinMax<float> secondsBetweenVisits = (2, 7);

    /// <summary>Perches further than this from the flock stay empty.</summary>
    internal float callingDistance = 45;

    private float nextVisitTime;

    /// <summary>Whose birds may land; none while the group is out of use.</summary>
    public Flock? Flock { get; set; }

    protected override void OnFrame()
    {
        if (Flock is null || spots.Count == 0 || Time.Now < nextVisitTime)
            return;

        nextVisitTime = Time.Now + Rng.Range(secondsBetweenVisits.Min, secondsBetweenVisits.Max);
        var spot = Rng.Pick(spots);
        var isNear = Vector3.Distance(spot.Transform.Position, Flock.Transform.Position) < callingDistance;
        if (spot.IsFree && isNear && Flock.FindFreeBird() is { } bird)
            spot.Receive(bird);
        else if (!isNear || Rng.Chance(ChanceToLeave))
            spot.Release();
    }
}
