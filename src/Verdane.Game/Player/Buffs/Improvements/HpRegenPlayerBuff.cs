/*
 * Scales regeneration by 1 + value and undoes it with the reciprocal: 0.25 multiplies by 1.25,
 * then by 0.8.
 */
namespace Verdane.Game.Player;

/// <summary>Multiplies the player's regeneration.</summary>
public sealed class HpRegenPlayerBuff() : ImprovementBuff<PlayerHealth>(BuffType.HpRegenPercent, DisplayValueType.Percent)
{
    protected override void Apply(float value, PlayerHealth health) => health.ChangeHpRegenByPercentage(1 + value);

    protected override void Remove(float value, PlayerHealth health) => health.ChangeHpRegenByPercentage(1 / (1 + value));
}
