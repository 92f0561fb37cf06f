namespace Verdane.Game.VrPlayer;

/// <summary>How a player moved and turned in one frame.</summary>
internal readonly record struct MovementSnapshot(float Time, Vector3 Movement, float YAngularShift);
