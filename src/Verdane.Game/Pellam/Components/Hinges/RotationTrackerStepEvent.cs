namespace Verdane.Game.Pellam;

/// <summary>The new step of what turns.</summary>
public sealed class RotationTrackerStepEvent : WiredEvent<int>;
