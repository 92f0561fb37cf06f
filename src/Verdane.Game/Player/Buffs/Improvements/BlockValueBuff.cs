/*
 * Passes whole numbers to DamageReductorPlayer, dropping the fraction alike on both sides: 7.9
 * adds 7 and later removes 7.
 */
namespace Verdane.Game.Player;

/// <summary>Makes the player's blocks stop more.</summary>
public sealed class BlockValueBuff() : ImprovementBuff<DamageReductorPlayer>(BuffType.BlockValue, DisplayValueType.Flat)
{
    protected override void Apply(float value, DamageReductorPlayer defence) => defence.AddBuffDamageToBlock((int)value);

    protected override void Remove(float value, DamageReductorPlayer defence) => defence.RemoveBuffDamageToBlock((int)value);
}
