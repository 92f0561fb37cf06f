namespace Verdane.Engine.Animation;

/// <summary>Where a player is in a state.</summary>
/// <param name="State">The state.</param>
/// <param name="Layer">The index of its layer.</param>
/// <param name="Progress">0 at the start and 1 after one play; it keeps counting after that.</param>
/// <param name="Seconds">The length of one play at normal speed.</param>
public readonly record struct StateStatus(MotionState State, int Layer, float Progress, float Seconds);
