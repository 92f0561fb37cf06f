/*
 * Adds a negative speed percentage on Apply and the same amount back on Remove, so the two cancel
 * out when given equal values.
 */
namespace Verdane.Game.Player;

/// <summary>Slows the player down.</summary>
public sealed class SlowPlayerBuff() : ImprovementBuff<PlayerController>(BuffType.SlowPercent, DisplayValueType.Percent)
{
    protected override void Apply(float value, PlayerController player) => player.AddSpeedPercent(-value);

    protected override void Remove(float value, PlayerController player) => player.AddSpeedPercent(value);
}
