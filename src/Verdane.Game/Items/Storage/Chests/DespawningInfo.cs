namespace Verdane.Game.Items;

/// <summary>How long a chest stays, and how far away every player must be before it goes.</summary>
public readonly record struct DespawningInfo(float Seconds, float MinDistanceFromPlayers);
