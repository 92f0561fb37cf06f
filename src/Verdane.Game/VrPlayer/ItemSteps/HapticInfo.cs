namespace Verdane.Game.VrPlayer;

/// <summary>One buzz of a controller.</summary>
public sealed record HapticInfo(float Amplitude = 0.4f, float Duration = 0.1f);
