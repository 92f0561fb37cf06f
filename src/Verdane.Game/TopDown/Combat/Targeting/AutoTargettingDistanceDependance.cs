namespace Verdane.Game.TopDown;

/// <summary>How far away targets are sought while one aiming source is in charge.</summary>
public sealed record AutoTargettingDistanceDependance(IAimingController AimingController, float Distance);
