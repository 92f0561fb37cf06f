namespace Verdane.Game.Pellam;

/// <summary>A dial has turned: its angle, by how much that changed, and its share of the range.</summary>
public sealed class DialTurnedEvent : WiredEvent<float, float, float>;
