/*
 * Hands the value to the player's DamageReflectorPlayer as reflection chance, unrounded; Remove
 * needs the same value that Apply was given.
 */
namespace Verdane.Game.Player;

/// <summary>Makes the player strike back more often.</summary>
public sealed class DamageReflectionChanceBuff() : ImprovementBuff<DamageReflectorPlayer>(
    BuffType.ReflectionChance, DisplayValueType.Percent)
{
    protected override void Apply(float value, DamageReflectorPlayer reflector) => reflector.AddBuffReflectionChance(value);

    protected override void Remove(float value, DamageReflectorPlayer reflector) => reflector.RemoveBuffReflectionChance(value);
}
