namespace Verdane.Content.Data;

/// <summary>An anchor, named before the island has been drawn.</summary>
public sealed record QuestSite(Place Place, AnchorKind Kind = AnchorKind.Spare, string? Name = null)
{
    public Anchor Anchor => Place.Anchor(Kind, Name);
    public Vector3 Position => Anchor.Position;

    /// <summary>Free ground nearby.</summary>
    public List<Vector3> Spots(int count, float radius, int seed = 0) =>
        [.. Island.ClearSpots(Position, MathF.Max(radius, Anchor.Radius), count, seed)];

    public static implicit operator QuestSite(Place place) => new(place);
}
