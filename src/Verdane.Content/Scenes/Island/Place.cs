using System.Collections.Concurrent;

namespace Verdane.Content.Scenes;

/// <summary>A named part of the island.</summary>
public sealed class Place
{
    /// <summary>Quests ask where their sites are every frame.</summary>
    private readonly ConcurrentDictionary<(AnchorKind Kind, string? Name), Anchor> found = [];

    internal Place(string name, float x, float z, float radius, Action<Site> dress)
    {
        Name = name;
        Spot = new Vector2(x, z);
        Radius = radius;
        Dress = dress;
    }

    public string Name { get; }

    public Vector3 Center => Island.OnGround(Spot.OnGround());

    public float Radius { get; }

    public Anchor Arrival => Anchor(AnchorKind.Arrival);

    internal Vector2 Spot { get; }

    /// <summary>The height that the ground is levelled to; without one it keeps its shape.</summary>
    internal float? Level { get; init; }

    /// <summary>The width of the slope between the levelled ground and the land around it.</summary>
    internal float Bank { get; init; } = 24;

    internal Action<Site> Dress { get; }

    public IReadOnlyList<Anchor> Anchors(AnchorKind kind) => [.. Island.Anchors(kind).Where(anchor => anchor.Place == this)];

    /// <summary>The first anchor of a kind, or the one of that name.</summary>
    public Anchor Anchor(AnchorKind kind, string? name = null) =>
        found.GetOrAdd((kind, name), static (key, place) => place.Find(key.Kind, key.Name), this);

    public override string ToString() => Name;

    private Anchor Find(AnchorKind kind, string? name) =>
        Anchors(kind).FirstOrDefault(anchor => name is null || anchor.Name == name)
        ?? throw new KeyNotFoundException($"{Name} has no anchor {kind} {name}.");
}
