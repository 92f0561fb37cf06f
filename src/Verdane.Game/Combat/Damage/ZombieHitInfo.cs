namespace Verdane.Game.Combat;

/// <summary>A hit on an enemy, as those who count hits and kills hear of it.</summary>
public readonly record struct ZombieHitInfo(
    UnitType ZombieType, NetObject NetworkObject, DamageInfo DamageInfo, bool KillingBlow, bool IsAnimal);
