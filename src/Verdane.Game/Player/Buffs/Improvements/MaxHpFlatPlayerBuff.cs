/*
 * Cuts the value to a whole number before negating it, so 10.7 adds 10 and later takes off 10.
 */
namespace Verdane.Game.Player;

/// <summary>Adds to the player's maximum health.</summary>
public sealed class MaxHpFlatPlayerBuff() : ImprovementBuff<PlayerHealth>(BuffType.IncreaseMaxHpFlat, DisplayValueType.Flat)
{
    protected override void Apply(float value, PlayerHealth health) => health.ChangeMaxHpByValue((int)value);

    protected override void Remove(float value, PlayerHealth health) => health.ChangeMaxHpByValue(-(int)value);
}
