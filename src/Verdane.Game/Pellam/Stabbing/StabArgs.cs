namespace Verdane.Game.Pellam;

/// <summary>A blade has gone in.</summary>
public sealed record StabArgs(PLMStabber Stabber, PLMStabbable? Stabbable, Collider Collider, Vector3 Point, Vector3 Normal);
