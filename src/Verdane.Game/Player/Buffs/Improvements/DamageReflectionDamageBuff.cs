/*
 * Passes whole numbers to DamageReflectorPlayer, cutting the fraction alike on both sides, so 4.6
 * adds 4 and later removes 4.
 */
namespace Verdane.Game.Player;

/// <summary>Makes the player strike back harder.</summary>
public sealed class DamageReflectionDamageBuff() : ImprovementBuff<DamageReflectorPlayer>(BuffType.ReflectionDamage, DisplayValueType.Flat)
{
    protected override void Apply(float value, DamageReflectorPlayer reflector) => reflector.AddBuffReflectionDamage((int)value);

    protected override void Remove(float value, DamageReflectorPlayer reflector) => reflector.RemoveBuffReflectionDamage((int)value);
}
