namespace Verdane.Game.Pellam;

/// <summary>The detent that a dial has clicked into.</summary>
public sealed class DialSteppedEvent : WiredEvent<int>;
