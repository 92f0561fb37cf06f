namespace Verdane.Game.Pellam;

/// <summary>A lever has moved: its angle, by how much that changed, and its share of the range.</summary>
public sealed class LeverMovedEvent : WiredEvent<float, float, float>;
