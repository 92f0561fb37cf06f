namespace Verdane.Game.Pellam;

/// <summary>The detent that a lever has clicked into.</summary>
public sealed class LeverSteppedEvent : WiredEvent<int>;
