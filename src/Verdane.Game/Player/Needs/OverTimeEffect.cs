namespace Verdane.Game.Player;

/// <summary>A change to one of the player's stats, spread over a time or, without one, made at once.</summary>
public sealed record OverTimeEffect(float Value, float EffectDuration);
