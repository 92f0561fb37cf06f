namespace Verdane.Game.Combat;

/// <summary>What a mark is about to land on.</summary>
public readonly record struct DecalCollisionInfo(Collider collider);
