namespace Verdane.Game.Pellam;

/// <summary>The new angle of what turns, and by how much it changed.</summary>
public sealed class RotationTrackerAngleEvent : WiredEvent<float, float>;
