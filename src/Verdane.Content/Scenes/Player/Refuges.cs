namespace Verdane.Content.Scenes;

/// <summary>Where the dead come back to life: near a place, but out of sight of what haunts it, which would only kill them again.</summary>
internal static class Refuges
{
    private const float Reach = 32;
    private const float Sight = 20;

    private static List<Anchor> Haunts => field ??=
    [
        .. Island.Anchors(AnchorKind.Enemies), .. Island.Anchors(AnchorKind.Animals), .. Island.Anchors(AnchorKind.BossArena),
    ];

    /// <summary>The nearest spot that is safe enough, or else the safest.</summary>
    public static Vector3 Near(Vector3 arrival) => Island.ClearSpots(arrival, Reach, count: 100).Append(arrival)
        .MinBy(spot => (MathF.Max(Sight - DistanceToHaunt(spot), 0), Vector3.Distance(spot, arrival)));

    private static float DistanceToHaunt(Vector3 spot) => Haunts.Min(haunt => Vector3.Distance(haunt.Position, spot) - haunt.Radius);
}
