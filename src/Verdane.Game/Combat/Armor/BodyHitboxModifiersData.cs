namespace Verdane.Game.Combat;

/// <summary>A hit box with its factors, lowest priority first.</summary>
public sealed record BodyHitboxModifiersData(BodyPartHitbox PartHitbox, List<DamageModifierData> Modifiers);
