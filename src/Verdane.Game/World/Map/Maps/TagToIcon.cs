namespace Verdane.Game.World;

/// <summary>The icon for objects with a tag, and how many idle ones are kept.</summary>
public sealed record TagToIcon(GameTags Tag, Template Icon, int AmountToPool)
{
    /// <summary>Icons that have a radius keep clear of each other. What moves about has none.</summary>
    public float Radius { get; init; }
}
