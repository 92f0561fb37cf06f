namespace Verdane.Game.Network;

/// <summary>How many copies to make of each template that has the tag.</summary>
public sealed record PoolAmountPerTag(GameTags GameTags, int Amount);
