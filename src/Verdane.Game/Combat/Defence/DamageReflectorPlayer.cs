/*
 * Adds running totals of buffs to the base values, which the base class reads through the two
 * getters at each hit. Each total is a plain sum, so a buff must be removed with the same amount
 * that was added.
 */
namespace Verdane.Game.Combat;

/// <summary>A player's reflection, raised by improvements.</summary>
public sealed class DamageReflectorPlayer : DamageReflector
{
    private float buffReflectionChance;
    private int buffReflectionDamage;

    /// <summary>
    /// The base clamps only its own property, so this sum can exceed 1.
    /// </summary>
    public override float GetDamageReflectChance() => DamageReflectChance + buffReflectionChance;

    public override int GetDamageReflectValue() => DamageReflectDamage + buffReflectionDamage;

    public void AddBuffReflectionChance(float chance) => buffReflectionChance += chance;

    public void RemoveBuffReflectionChance(float chance) => buffReflectionChance -= chance;

    public void AddBuffReflectionDamage(int damage) => buffReflectionDamage += damage;

    public void RemoveBuffReflectionDamage(int damage) => buffReflectionDamage -= damage;
}
