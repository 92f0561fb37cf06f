/*
 * Changes regeneration by the value, fractions included, and undoes it by passing the same value
 * negated.
 */
namespace Verdane.Game.Player;

/// <summary>Adds to the player's regeneration.</summary>
public sealed class HpRegenFlatPlayerBuff() : ImprovementBuff<PlayerHealth>(BuffType.HpRegenFlat, DisplayValueType.Flat)
{
    protected override void Apply(float value, PlayerHealth health) => health.ChangeHpRegenByValue(value);

    protected override void Remove(float value, PlayerHealth health) => health.ChangeHpRegenByValue(-value);
}
