namespace Verdane.Game.Pellam;

/// <summary>A shot has hit, with what takes the damage, if anything does.</summary>
public sealed class GunHitEvent : WiredEvent<PLMDamageHandlerBase?>;
