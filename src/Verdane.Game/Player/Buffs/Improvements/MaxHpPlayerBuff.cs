/*
 * Scales maximum health by 1 + value and undoes it with the reciprocal, so the value must not be
 * -1.
 */
namespace Verdane.Game.Player;

/// <summary>Multiplies the player's maximum health.</summary>
public sealed class MaxHpPlayerBuff() : ImprovementBuff<PlayerHealth>(BuffType.IncreaseMaxHpPercent, DisplayValueType.Percent)
{
    protected override void Apply(float value, PlayerHealth health) => health.ChangeMaxHpByPercentage(1 + value);

    protected override void Remove(float value, PlayerHealth health) => health.ChangeMaxHpByPercentage(1 / (1 + value));
}
